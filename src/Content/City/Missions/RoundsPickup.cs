/*
 * Adds rounds once per slot, so two guns of the same AmmoType bring them twice; empty slots and
 * weapons without ammunition are passed over.
 */
namespace RooftopRedline.Content;

/// <summary>Some rounds for each gun that the hero carries.</summary>
sealed class RoundsPickup : PickUp
{
    public override void TakePickUp()
    {
        foreach (var slot in PlayerManager.Instance.WeaponController.WeaponSet.Slots)
            if (slot.WeaponPrefab?.Prototype.Find<RangedWeapon>() is { AmmoType: not AmmoTypes.None } gun)
                AmmoManager.Instance?.AddAmmo(gun.AmmoType);
        Tell(MessageType.Bullets, "A pocketful of");
        base.TakePickUp();
    }
}
