namespace RooftopRedline.Content;

/// <summary>Lays out what the hero owns when a new game begins, before the shop looks: what he wears, and the way up any wall.</summary>
[Order(-10)]
sealed class FirstStart : Component
{
    static readonly int[] owned = [301, 321, 331, 341, Abilities.Climbing];

    protected override void Created()
    {
        if (BaseProfile.HasKey("Loadout")) return;
        ShopManager.BoughtItemsCoins = owned.ToDictionary(static id => id, static _ => 1);
        ShopManager.BoughtItemsGems = [];
        ShopManager.Instance!.SaveBI();
        PlayerStoreProfile.CurrentLoadout = new() { PasiveSuperpowers = [Abilities.Climbing, 0, 0, 0, 0] };
        PlayerStoreProfile.SaveLoadout();
        FirstSteps.Forget();
    }
}
