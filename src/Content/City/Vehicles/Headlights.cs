namespace RooftopRedline.Content;

/// <summary>Throws light on the road while somebody drives. By day nobody sees it.</summary>
sealed class Headlights : Component
{
    const float LookEvery = 0.5f;           // seconds

    Beam beam = null!;
    DrivableVehicle vehicle = null!;

    public static SceneObject Of(VehiclePlan plan) => new("Headlights", position: new(0, 0, plan.Size.Z / 2 - 0.1f))
    {
        new Beam { Width = 6 + plan.Size.X * 9, Length = 38, IsOn = false },
        new Headlights(),
    };

    protected override void Created() => (beam, vehicle) = (Object.Get<Beam>(), Object.FindAbove<DrivableVehicle>()!);

    protected override void Started() => Every(LookEvery, Look);

    void Look() => beam.IsOn = vehicle.CurrentDriver != null;
}
