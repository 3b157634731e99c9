using RooftopRedline.Engine.Ui;

namespace RooftopRedline.Content;

/// <summary>Signs where a road leads to a map of its own. Whoever has bought that drives on there, as through a door of the garage.</summary>
static class ClosedRoads
{
    public const string Icon = "gate";          // on the map
    public static readonly Colour Mark = Palette.Plum;

    public static SceneObject Build(string name, DriveMap map, Vector3 at)
        => Saved.Int(SavedKeys.Map(map.ID)) == 1 ? Gate(map, map.Scene, "ShopTrigger", name, at) : Gate(map, "To " + name, "lockedMap", name, at);

    /// <summary>On the road by which he has come.</summary>
    public static SceneObject Back(Vector3 at) => Gate(DriveMap.Bay, DriveMap.Bay.Scene, "ShopTrigger", "MARISOL BAY", at);

    static SceneObject Gate(DriveMap to, string name, string tag, string words, Vector3 at)
    {
        var box = new ShopMapInfoButton();
        var told = new RoadInfo(to.ID, box);
        return new(name, at, layer: Layers.Places, tag: tag)
        {
            new BoxCollider(18, 4, 18) { IsTrigger = true, Centre = new(0, 2, 0) },
            new LockedMapKeeper { mapName = words },
            box, told, new ToldMark(told.Tell) { IconImage = Icon, Color = Mark, SortLayer = 1 },
            FloatingName.Build(words, above: 5, height: 0.7f),
        };
    }
}
