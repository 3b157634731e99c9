namespace Game.Weapons;

/// <summary>The row of weapons that somebody carries. Searches go from the first slot to the last.</summary>
public sealed class WeaponSet
{
    public WeaponSlot[] Slots = [];
    public bool Locked;                         // nothing is drawn, taken or put away meanwhile

    public Template? WeaponInSlot(int index) => index >= 0 && index < Slots.Length ? Slots[index].WeaponPrefab : null;
    public bool SlotIsEmpty(int index) => WeaponInSlot(index) == null;

    public int FirstSlotOfType(WeaponSlotTypes type) => Array.FindIndex(Slots, slot => slot.WeaponSlotType == type);
    public WeaponSlot? GetFirstSlotOfType(WeaponSlotTypes type) => Array.Find(Slots, slot => slot.WeaponSlotType == type);
    public WeaponSlot? GetEmptySlotOfType(WeaponSlotTypes type)
        => Array.Find(Slots, slot => slot.WeaponSlotType == type && slot.WeaponPrefab == null);

    /// <summary>Where another weapon of a type finds room, -1 if nowhere. Slots for everything count, those that he hasn't bought don't.</summary>
    public int GetEmptySlotOfTypeInt(WeaponSlotTypes type)
        => Array.FindIndex(Slots, slot => (slot.WeaponSlotType == type || slot.WeaponSlotType == WeaponSlotTypes.Universal)
            && slot.Available && slot.WeaponPrefab == null);
}
