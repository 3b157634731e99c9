namespace RooftopRedline.Content;

/// <summary>Signs where a road leads to a map of its own.</summary>
static class ClosedRoads
{
    public static SceneObject Build(string map, Vector3 at) => new("To " + map, at, layer: Layers.Places, tag: "lockedMap")
    {
        new BoxCollider(9, 4, 9) { IsTrigger = true, Centre = new(0, 2, 0) },
        new LockedMapKeeper { mapName = map },
        FloatingName.Build(map, above: 5, height: 0.7f),
    };
}
