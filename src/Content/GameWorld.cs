namespace RooftopRedline.Content;

/// <summary>What every world of this app has: all scenes, the files that come with it, and both games plugged into what they share.</summary>
public static class GameWorld
{
    /// <summary>A file of the same name in one of the other folders wins.</summary>
    public static Surroundings Surroundings(params ReadOnlySpan<string> moreAssets) => new()
    {
        Scenes = AllScenes.List,
        Assets = GameAssets.Open(moreAssets),
        Opened = Connect,
    };

    static void Connect()
    {
        CityGame.Connect();
        CarGame.Connect();
        QualityManager.UsualCounts = (Vehicles: 8, Pedestrians: 10);
        RoadCar.LoosenessOf = LooseGround.Of;
        foreach (var template in CarObjects.List) World.Current.Assets.Add(template.Name, template);
        World.Current.Assets.AddLater("Events/", EventTemplates.Build);
    }
}
