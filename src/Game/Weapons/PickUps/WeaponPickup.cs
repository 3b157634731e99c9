namespace Game.PickUps;

/// <summary>Goes into his hand at once, in place of what was in its slot. Whoever carries the same already takes the rounds.</summary>
public sealed class WeaponPickup : PickUp
{
    public required Template Weapon;
    public WeaponSlotTypes Slot;

    protected override void TakePickUp()
    {
        if (PlayerInteractionsManager.Instance.inVehicle) return;       // his hands are full
        var weapons = PlayerManager.Instance.WeaponController;
        int slot = weapons.WeaponSet.FirstSlotOfType(Slot);
        if (weapons.WeaponSet.Slots[slot].WeaponPrefab == Weapon) AmmoManager.Instance?.AddAmmo(weapons.WeaponSet.Slots[slot].WeaponInstance!.AmmoType);
        else weapons.EquipWeapon(Weapon, slot);
        weapons.ChooseSlot(slot);
        Tell(MessageType.Item, weapons.CurrentWeapon!.Name);
        base.TakePickUp();
    }
}
