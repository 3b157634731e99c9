/*
 * Builds the minimap with its first marks, and lists the signs for a legend. The table of places
 * feeds both, so a new row shows up in the legend and, for each landmark of that kind, on the map.
 */
using RooftopRedline.Engine.Ui;

namespace RooftopRedline.Content;

/// <summary>The map's middle, and what lies on it from the start.</summary>
static class CityMarks
{
    /// <summary>Places that one looks for: where rides wait, and where one wakes up.</summary>
    static readonly (string Place, string Sign, string Words)[] places =
    [
        ("heliport", "helicopter", "Helicopter"), ("tank", "tank", "Tank"), ("mech", "mech", "Walking machine"), ("hospital", "hospital", "Hospital"), ("police", "police", "Police"),
    ];

    public static IEnumerable<(string Sign, string Words, Colour Colour)> Legend =>
    [
        ("waypoint", "Your mark", Palette.Red), ("garage", "Your garage", Palette.Teal), .. from place in places select (place.Sign, place.Words, Palette.Charcoal),
    ];

    public static SceneObject Build(SceneObject hero)
    {
        // MiniMap is handed these two objects while they also hang among the other marks, so both
        // uses have to share one instance.
        var (own, player) = (
            new SceneObject("User mark") { new MarkForMiniMap { IconImage = "waypoint", ArrowImage = "waypoint", Color = Palette.Red, SortLayer = 2, highLight = true } },
            new SceneObject("Player mark") { new MarkForMiniMap { IconImage = "map", SortLayer = 3 } });
        var marks = new SceneObject("Marks") { own, player };
        // A kind with two landmarks gets two marks; one with none gets no mark, though the legend
        // still names it.
        foreach (var (kind, sign, _) in places)
            foreach (var place in CityObjects.Map.Landmarks)
                if (place.Kind == kind) marks.Add(new SceneObject(place.Name, position: place.Foot) { new MarkForMiniMap { IconImage = sign, Color = Palette.Charcoal } });
        return new("Map") { new SceneObject("MiniMap") { new MiniMap { Target = hero, UserMark = own, PlayerMark = player } }, marks };
    }
}
