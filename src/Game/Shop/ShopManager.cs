namespace Game.Shop;

/// <summary>Puts what the hero owns to use when the city begins, one thing after the other.</summary>
public sealed class ShopManager : Component
{
    protected override void Created()
    {
        ItemsManager.Instance.Init();
        PlayerStoreProfile.LoadLoadout();
        HandOutWeapons();
        PlayerAbilityManager.LoadAbilities();
        PlayerAbilityManager.EnableEbilities();
    }

    /// <summary>A number that no item has any more stays in the saved game.</summary>
    static void HandOutWeapons()
    {
        foreach (var (slot, item) in PlayerStoreProfile.CurrentLoadout.Weapons.ToArray())     // equipping writes there
            if (ItemsManager.Instance.GetItem(item) is GameItemWeapon weapon)
                PlayerManager.Instance.DefaultWeaponController.EquipWeapon(weapon, Loadout.WeaponSlotFromKey(slot), temporary: false);
    }
}
