using RooftopRedline.Engine.Ui;

namespace RooftopRedline.Content;

/// <summary>The map's middle, and what lies on it from the start.</summary>
static class CityMarks
{
    static readonly Colour calm = Palette.Charcoal;

    public static SceneObject Build(SceneObject hero)
    {
        var (own, player) = (
            new SceneObject("User mark") { new MarkForMiniMap { IconImage = "waypoint", ArrowImage = "waypoint", Color = Palette.Red, SortLayer = 2, highLight = true } },
            new SceneObject("Player mark") { new MarkForMiniMap { IconImage = "map", SortLayer = 3 } });
        var marks = new SceneObject("Marks") { own, player };
        foreach (var place in CityObjects.Map.Landmarks)
            if (SignOf(place.Kind) is { } sign)
                marks.Add(new SceneObject(place.Name, position: place.Foot) { new MarkForMiniMap { IconImage = sign, Color = calm } });
        return new("Map") { new SceneObject("MiniMap") { new MiniMap { Target = hero, UserMark = own, PlayerMark = player } }, marks };
    }

    /// <summary>Where a ride waits that one finds nowhere else, and where one wakes up.</summary>
    static string? SignOf(string kind) => kind switch
    {
        "hospital" or "police" or "tank" or "mech" => kind,
        "heliport" => "helicopter",
        _ => null,
    };
}
