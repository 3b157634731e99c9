namespace RooftopRedline.Content;

/// <summary>What there is to say about a slot of the hero's row.</summary>
static class SlotWords
{
    /// <summary>Of a slot that is still for sale.</summary>
    public const string Shut = "Not sewn yet";

    const string AboutFists = "Always loaded. You never leave home without them.";
    const string AboutNothing = "The city leaves a lot lying about. The shop leaves nothing.";
    const string AboutLeft = "Your weapons wait until you are yourself again.";

    /// <summary>What goes in.</summary>
    public static string Taking(WeaponSlotTypes type) => type switch
    {
        WeaponSlotTypes.Melee => "Blades and clubs",
        WeaponSlotTypes.Additional => "Pistols",
        WeaponSlotTypes.Main => "Rifles, shotguns",
        WeaponSlotTypes.Heavy => "Heavy weapons",
        _ => "Takes anything",
    };

    public static string Title(WeaponSlot slot)
        => slot.WeaponInstance?.Name ?? (!slot.Available ? slot.BuyToUnlock!.ShopVariables.Name : IsHimself ? "Nothing yet" : "Left at home");

    public static string About(WeaponSlot slot)
        => (slot.Available ? Carried(slot) : slot.BuyToUnlock)?.ShopVariables.Description
            ?? (slot.WeaponInstance != null ? AboutFists : IsHimself ? AboutNothing : AboutLeft);

    /// <summary>Whoever he is for some minutes has none of his weapons.</summary>
    static bool IsHimself => PlayerManager.Instance.IsOriginalPlayer;

    /// <summary>Fists are no item.</summary>
    static GameItem? Carried(WeaponSlot slot) => ItemsManager.Instance.Items.Values.OfType<GameItemWeapon>()
        .FirstOrDefault(item => item.Weapon == slot.WeaponPrefab);

    /// <summary>All that he has for a gun: what he doesn't hold is unloaded.</summary>
    public static int Rounds(RangedWeapon gun)
        => gun.ammoInCartridgeCount + (AmmoManager.Instance?.GetContainer(gun.AmmoType)?.AmmoCount ?? gun.AmmoOutOfCartridgeCount);
}
