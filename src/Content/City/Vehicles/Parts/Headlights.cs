/*
 * Ten times a second, switches a vehicle's beam on or off with its driver and shortens it to the
 * nearest wall ahead. What Of builds must hang below a DrivableVehicle by the time Created looks
 * for one.
 */
namespace RooftopRedline.Content;

/// <summary>Throws light on the road while somebody drives, as far as the next wall. By day nobody sees it.</summary>
sealed class Headlights : Component
{
    const float LookEvery = 0.1f;           // seconds
    const float Farthest = 38, Nearest = 5; // metres

    static readonly int walls = Layers.Mask(Layers.SimpleStaticObject);

    Beam beam = null!;
    DrivableVehicle vehicle = null!;

    public static SceneObject Of(VehiclePlan plan) => new("Headlights", position: new(0, 0, plan.Size.Z / 2 - 0.1f))
    {
        new Beam { Width = 6 + plan.Size.X * 9, Length = Farthest, IsOn = false },
        new Headlights(),
    };

    protected override void Created() => (beam, vehicle) = (Object.Get<Beam>(), Object.FindAbove<DrivableVehicle>()!);

    protected override void Started() => Every(LookEvery, Look);

    void Look()
    {
        beam.IsOn = vehicle.CurrentDriver != null;
        if (!beam.IsOn || World.Graphics.Sky.Night == 0) return;
        var (eye, ahead) = (Transform.Position + Vector3.UnitY, Transform.Forward.Level.Normalized);
        // A cube around the middle of the full beam, 19 metres ahead and 19 to each side. If the
        // camera doesn't see it, the ray is saved and the beam keeps its last length.
        var (middle, half) = (eye + ahead * (Farthest / 2), new Vector3(Farthest / 2));
        if (World.Graphics.MainCamera?.Sees(new(middle - half, middle + half)) != true) return;
        bool isBlocked = World.Physics.Queries.Ray(eye, ahead, Farthest, out var wall, walls, withTriggers: false);
        // One metre more lets the light fall onto the wall: at 10 metres the beam is 11 long, at 2
        // metres it stays at 5.
        beam.Length = isBlocked ? MathF.Max(Nearest, Vector3.Distance(eye, wall.Point) + 1) : Farthest;
    }
}
