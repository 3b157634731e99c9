namespace RooftopRedline.Content;

/// <summary>
/// Everything that the player can own, shelf by shelf, in the order in which the shop shows it.
/// Saved games know things by their numbers: never give one to another thing.
/// </summary>
static class Goods
{
    public static SceneObject Build()
    {
        var goods = new SceneObject("Items")
        {
            new ItemsManager(),
            Arms.Build(),
            Ammunition.Build(),
            Clothes.Build(),
            Accessories.Build(),
            Abilities.Build(),
            OtherHeroes.Build(),
            Vehicles.Build(),
        };
        goods.Add(Gifts.Build(goods));
        goods.Add(Holsters.Build());
        goods.Add(Memberships.Build());
        goods.Add(Homes.Build());
        return goods;
    }

    /// <summary>What lies below it stands on it.</summary>
    public static SceneObject Shelf(int id, ItemsTypes type, string icon, string name) => new(name)
    {
        new GameItem { ID = id, Type = type, ShopVariables = new() { Name = name, ItemIcon = icon, isDivision = true } },
    };

    /// <summary>It costs money or gems. Level and VIP level are needed for the first one.</summary>
    public static SceneObject Item(GameItem item, int id, ItemsTypes type, string icon, string name, string description,
        int price = 0, int gems = 0, int level = 1, int vip = 0)
    {
        var terms = item.ShopVariables;
        (item.ID, item.Type) = (id, type);
        (terms.ItemIcon, terms.Name, terms.Description) = (icon, name, description);
        (terms.price, terms.gemPrice, terms.playerLvl, terms.VipLvl) = (price + gems, gems > 0, level, vip);
        return new(name) { item };
    }

    /// <summary>How small things are shown.</summary>
    public static PreviewVariables OnCounter(string look) => new()
    {
        PreviewModel = ShownModel.Of(look),
        CameraPosition = PreviewCameraPositions.Сounter, ItemPosition = PreviewItemPositions.Сounter, DummyPosition = PreviewDummyPositions.None,
    };
}
