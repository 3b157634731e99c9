namespace Game.PickUps;

public sealed class BulletsPickup : PickUp
{
    public AmmoTypes BulletType;

    public override void TakePickUp()
    {
        AmmoManager.Instance?.AddAmmo(BulletType);
        Tell(MessageType.Bullets, $"{BulletType}");
        Tell(MessageType.Collect, Gun is { } gun ? $"For your {gun.Name}" : "No gun of yours takes them");
        base.TakePickUp();
    }

    /// <summary>Nobody knows calibres by heart. While he is a robot his guns are at home, and theirs all the same.</summary>
    RangedWeapon? Gun
    {
        get
        {
            foreach (var slot in PlayerManager.Instance.DefaultWeaponController.WeaponSet.Slots)
                if (slot.WeaponPrefab?.Prototype.Find<RangedWeapon>() is { } gun && gun.AmmoType == BulletType) return gun;
            return null;
        }
    }
}
