namespace RooftopRedline.Content;

/// <summary>What the city needs so that one can drive in it.</summary>
static class VehicleServices
{
    /// <summary>By the machine at the quarry, which one may need then.</summary>
    static readonly Vector3 robotsGround = new(467, 31, 400);

    /// <summary>On the little square by the promenade, half a minute from where the hero begins.</summary>
    static readonly Vector3 garage = new(-172.07f, 2.53f, -224.6f);
    const float Out = 218;                              // degrees; to the street

    public static IEnumerable<SceneObject> Build() =>
    [
        new("Parked cars") { new ParkedCars() },
        HeroGarage.Build(garage, Out),
        new("Robots' ground", robotsGround, layer: Layers.Places) { new SphereCollider(28) { IsTrigger = true }, new FastSpawnArea() },
    ];
}
