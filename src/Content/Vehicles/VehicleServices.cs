namespace RooftopRedline.Content;

/// <summary>What the city needs so that one can drive in it.</summary>
static class VehicleServices
{
    public static IEnumerable<SceneObject> Build() => [new("Parked cars") { new ParkedCars() }];
}
