namespace Game.Shop;

/// <summary>
/// Lays out what the hero owns when a new game begins, before the shop looks. Once it has opened, he has it on. Whoever has only lost what he wore
/// keeps what he has bought, and begins with the same clothes.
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
        isNew = BaseProfile.ResolveValueWitoutDefault<Loadout>("Loadout") == null;
        if (!isNew) return;
        ShopManager.Instance!.LoadBI();                     // another game may have ended in this run
        bool isFirst = ShopManager.BoughtItemsCoins.Count + ShopManager.BoughtItemsGems.Count == 0;
        foreach (int id in Owned) ShopManager.BoughtItemsCoins.TryAdd(id, 1);
        ShopManager.Instance.SaveBI();
        PlayerStoreProfile.CurrentLoadout = new();
        Skills.CopyTo(PlayerStoreProfile.CurrentLoadout.PasiveSuperpowers, 0);
        PlayerStoreProfile.SaveLoadout();
        if (isFirst) Began.Raise();
    }

    protected override void Started()
    {
        if (!isNew) return;
        foreach (int id in Owned) StuffManager.Instance!.EquipSkin(ItemsManager.Instance.GetItem(id) as GameItemSkin, withoutUpdate: true);
    }
}
