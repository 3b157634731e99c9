namespace Game.Weapons;

/// <summary>The row of weapons that somebody carries.</summary>
public sealed class WeaponSet
{
    public WeaponSlot[] Slots = [];
    public bool Locked;                         // nothing is drawn, taken or put away meanwhile

    public int FirstSlotOfType(WeaponSlotTypes type) => Array.FindIndex(Slots, slot => slot.WeaponSlotType == type);

    public WeaponSlot? GetFirstSlotOfType(WeaponSlotTypes type) => FirstSlotOfType(type) is var index and >= 0 ? Slots[index] : null;

    /// <summary>Where another weapon of a type finds room, -1 if nowhere.</summary>
    public int GetEmptySlotOfTypeInt(WeaponSlotTypes type)
        => Array.FindIndex(Slots, slot => (slot.WeaponSlotType == type || slot.WeaponSlotType == WeaponSlotTypes.Universal) && slot.Available && slot.WeaponPrefab == null);
}
