namespace RooftopRedline.Content;

/// <summary>
/// Lays out what the hero owns when a new game begins, before the shop looks: what he wears, and the way up any wall.
/// Once it has opened, he has them on.
/// </summary>
[Order(-10)]
sealed class FirstStart : Component
{
    static readonly int[] owned = [301, 321, 331, 341, Abilities.Climbing];

    bool isNew;

    protected override void Created()
    {
        isNew = !BaseProfile.HasKey("Loadout");
        if (!isNew) return;
        ShopManager.BoughtItemsCoins = owned.ToDictionary(static id => id, static _ => 1);
        ShopManager.BoughtItemsGems = [];
        ShopManager.Instance!.SaveBI();
        PlayerStoreProfile.CurrentLoadout = new() { PasiveSuperpowers = [Abilities.Climbing, 0, 0, 0, 0] };
        PlayerStoreProfile.SaveLoadout();
        FirstSteps.Forget();
    }

    protected override void Started()
    {
        if (!isNew) return;
        foreach (int id in owned) StuffManager.Instance!.EquipSkin(ItemsManager.Instance.GetItem(id) as GameItemSkin, withoutUpdate: true);
    }
}
