namespace Game.Shop;

/// <summary>
/// Lays out what the hero owns when a new game begins, before the shop looks. Once it has opened, he has it on.
/// </summary>
[Order(-10)]
public sealed class FirstStart : Component
{
    public required int[] Owned;                        // numbers of items
    public required int[] Skills;                       // those among them that fill a slot of his own, one after the other
    public Action? Began;

    bool isNew;

    protected override void Created()
    {
        isNew = !BaseProfile.HasKey("Loadout");
        if (!isNew) return;
        ShopManager.BoughtItemsCoins = Owned.ToDictionary(static id => id, static _ => 1);
        ShopManager.BoughtItemsGems = [];
        ShopManager.Instance!.SaveBI();
        PlayerStoreProfile.LoadLoadout();                   // there is none yet
        Skills.CopyTo(PlayerStoreProfile.CurrentLoadout.PasiveSuperpowers, 0);
        PlayerStoreProfile.SaveLoadout();
        Began.Raise();
    }

    protected override void Started()
    {
        if (!isNew) return;
        foreach (int id in Owned) StuffManager.Instance!.EquipSkin(ItemsManager.Instance.GetItem(id) as GameItemSkin, withoutUpdate: true);
    }
}
