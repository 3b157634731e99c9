namespace Game.Shop;

/// <summary>Keeps a slot of the hero's row shut until the item beside it is bought.</summary>
public sealed class SlotLock : Component
{
    public required int Slot;

    protected override void Created() => PlayerManager.Instance.DefaultWeaponController.WeaponSet.Slots[Slot].BuyToUnlock = Object.Get<GameItem>();
}
