/*
 * Builds all the goods and checks that their IDs are distinct and not zero, and that each has a
 * name and an icon, inactive ones included.
 */
using RooftopRedline.Content;

namespace Game.Tests;

public sealed class GoodsTests
{
    [Fact]
    public void EveryThingKeepsItsNumberAndCanBeShown()
    {
        using var play = PlaySession.Open();
        var goods = Goods.Build();
        List<GameItem> things = [];
        goods.FindAllBelow(things, alsoInactive: true);
        Assert.Equal(things.Count, things.Select(static thing => thing.ID).Distinct().Count());
        Assert.All(things, static thing => Assert.False(thing.ID == 0 || thing.ShopVariables.Name == "" || thing.ShopVariables.ItemIcon == ""));
    }
}
