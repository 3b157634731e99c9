namespace RooftopRedline.Content;

/// <summary>What the city needs so that one can drive in it.</summary>
static class VehicleServices
{
    /// <summary>By the machine at the quarry, which one may need then.</summary>
    static readonly Vector3 robotsGround = new(467, 31, 400);

    public static IEnumerable<SceneObject> Build() =>
    [
        new("Parked cars") { new ParkedCars() },
        new("Robots' ground", robotsGround, layer: Layers.Places) { new SphereCollider(28) { IsTrigger = true }, new FastSpawnArea() },
    ];
}
