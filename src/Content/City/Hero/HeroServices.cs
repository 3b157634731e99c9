namespace RooftopRedline.Content;

/// <summary>What the open world knows about its hero.</summary>
public static class HeroServices
{
    public static IEnumerable<SceneObject> Build() =>
    [
        new("Player") { new PlayerManager(), new PlayerInteractionsManager(), new RidingButtons() },
        SpeedLines.Build(),
        new("Progress") { new LevelManager(), new LevelNews() },
        Goods.Build(),
        new("Shop")
        {
            new FirstStart(),
            new PlayerStoreProfile(),
            new StuffManager(),
            new SalesManager(),
            new ShopManager { PreviewRoom = ShopRoom.Scene },
        },
    ];
}
