using RooftopRedline.Engine.Ui;

namespace RooftopRedline.Content;

/// <summary>Signs where a road leads to a map of its own.</summary>
static class ClosedRoads
{
    public static SceneObject Build(string map, Vector3 at) => new("To " + map, at, layer: Layers.Places, tag: "lockedMap")
    {
        new BoxCollider(9, 4, 9) { IsTrigger = true, Centre = new(0, 2, 0) },
        new LockedMapKeeper { mapName = map },
        new SceneObject("Icon")
        {
            new EventIconRotator(),
            new SceneObject("Words", new(0, 5, 0)) { new WorldText { Height = 0.7f, Colour = Palette.Pure, Text = map, Plate = Palette.Black.Fade(0.6f) } },
        },
    };
}
