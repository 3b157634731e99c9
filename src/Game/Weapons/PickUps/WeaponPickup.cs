namespace Game.PickUps;

/// <summary>
/// Goes into his hand at once: into a free slot, or in place of what was in the slot of its type. Whoever carries the same already takes the rounds.
/// </summary>
public sealed class WeaponPickup : PickUp
{
    public int GameItemWeaponId;

    public override void TakePickUp()
    {
        if (PlayerInteractionsManager.Instance.inVehicle) return;       // his hands are full
        if (ItemsManager.Instance.GetItem(GameItemWeaponId) is not GameItemWeapon item) return;
        var weapons = PlayerManager.Instance.WeaponController;
        int slot = Array.FindIndex(weapons.WeaponSet.Slots, slot => slot.WeaponPrefab == item.Weapon);
        if (slot >= 0) AmmoManager.Instance?.AddAmmo(weapons.WeaponSet.Slots[slot].WeaponInstance!.AmmoType);
        else weapons.EquipWeapon(item, slot = RoomFor(item, weapons.WeaponSet), temporary: false);
        weapons.ChooseSlot(slot);
        Tell(MessageType.Item, weapons.CurrentWeapon!.Name);
        base.TakePickUp();
    }

    static int RoomFor(GameItemWeapon item, WeaponSet carried)
    {
        var type = WeaponController.GetTargetSlot(item.Weapon.Prototype.Get<Weapon>());
        return carried.GetEmptySlotOfTypeInt(type) is var free and >= 0 ? free : carried.FirstSlotOfType(type);
    }
}
