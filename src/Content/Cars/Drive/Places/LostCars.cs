namespace RooftopRedline.Content;

/// <summary>Where no car gets out again by itself. The nearest road takes it back.</summary>
static class LostCars
{
    const float FromCamera = 20;            // metres: nobody is photographed who has just been fished out, nor stands below its words

    public static SceneObject Build(DrivePlace place, IEnumerable<Box> depths)
    {
        var roads = place.Restarts.Where(static road => !HasCamera(road.At)).Select(static (road, number) => new SceneObject($"Road {number}", road.At, new(0, road.Facing, 0))).ToArray();
        var zone = new SceneObject("Depths", layer: Layers.Places, tag: "restartZone")
        {
            new RestartCarPositions { restartPositions = [.. roads.Select(static road => road.Transform)] },
        };
        foreach (var road in roads) zone.Add(road);
        foreach (var box in depths)
            if (box.Size is { X: > 0, Y: > 0, Z: > 0 } size)
                zone.Add(new BoxCollider(size.X, size.Y, size.Z) { Centre = box.Centre, IsTrigger = true });
        return zone;
    }

    static bool HasCamera(Vector3 place)
        => CourseEvents.All.Any(it => it.eventType == EventTypes.SpeedCamera && Vector3.Distance(it.Start.At, place) < FromCamera);
}
