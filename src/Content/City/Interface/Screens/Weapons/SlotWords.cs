namespace RooftopRedline.Content;

static class SlotWords
{
    /// <summary>What goes into a slot of the hero's row.</summary>
    public static string Taking(WeaponSlotTypes type) => type switch
    {
        WeaponSlotTypes.Melee => "Blades and clubs",
        WeaponSlotTypes.Additional => "Pistols",
        WeaponSlotTypes.Main => "Rifles, shotguns",
        WeaponSlotTypes.Heavy => "Heavy weapons",
        _ => "Takes anything",
    };
}
