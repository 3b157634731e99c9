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
        World.Current.Audio.Place = SoundKit.Place;
        var (assets, materials) = (World.Current.Assets, World.Current.Graphics.Materials);
        assets.Read(".city", (file, _) => CityMap.Read(file, materials));
        foreach (var template in CarObjects.List) assets.Add(template.Name, template);
        foreach (var (folder, build) in CarObjects.Later) assets.AddLater(folder, build);
        assets.AddLater("Events/", EventTemplates.Build);
    }
}
