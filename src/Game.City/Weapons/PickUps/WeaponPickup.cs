namespace Game.PickUps;

/// <summary>
/// Belongs to him from now on: in a free slot, or in place of what was in the slot of its type. It goes into his hand at once, unless he holds
/// another weapon. Whoever owns one already takes the rounds.
/// </summary>
public sealed class WeaponPickup : PickUp
{
    public int GameItemWeaponId;

    public override void TakePickUp()
    {
        if (ItemsManager.Instance.GetItem(GameItemWeaponId) is not GameItemWeapon item) return;
        var shop = ShopManager.Instance!;
        shop.GiveOrReload(item);
        shop.Equip(item, equipOnly: true);
        Draw(item);
        Tell(MessageType.Item, item.ShopVariables.Name);
        PointSoundManager.Instance?.PlayCustomClipAtPoint(Transform.Position, PickUpManager.Instance.WeaponItemPickupSound);
        CollectionPickUpsManager.Instance?.ElementWasTaken(Object);
        base.TakePickUp();
    }

    static void Draw(GameItemWeapon item)
    {
        var weapons = PlayerManager.Instance.DefaultWeaponController;
        int slot = Array.FindIndex(weapons.WeaponSet.Slots, slot => slot.WeaponPrefab == item.Weapon);
        if (slot < 0)
        {
            slot = weapons.WeaponSet.FirstSlotOfType(WeaponController.GetTargetSlot(item.Model));
            weapons.EquipWeapon(item, slot, temporary: false);
        }
        bool hasHandsFree = PlayerManager.Instance.PlayerIsDefault && !PlayerInteractionsManager.Instance.inVehicle
            && weapons.CurrentWeapon is null or { Type: WeaponTypes.None };
        if (hasHandsFree) weapons.ChooseSlot(slot);
    }
}
