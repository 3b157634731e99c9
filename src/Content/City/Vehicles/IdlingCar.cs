/*
 * Keeps a looping engine sound and exhaust smoke at one fixed place, and lets them run only while
 * a driverless vehicle stands there. Every half second Look compares what should be with
 * engine.IsPlaying, which is the sole record of the current state, so sound and smoke must be
 * switched together.
 */
namespace RooftopRedline.Content;

/// <summary>
/// Where the hero begins a sports car waits with its engine running: whoever has read nothing hears and sees what he may do. It falls silent
/// as soon as somebody takes it.
/// </summary>
sealed class IdlingCar : Component
{
    /// <summary>
    /// ParkedCars takes this same tuple into its list, so the car itself comes from there and only
    /// its sound and smoke from here. A change moves both.
    /// </summary>
    public static readonly (Vector3 Place, float Heading, VehiclePlan Car) Place = (new(-192.4f, 2.36f, -245), 120, CityCars.HalyardGT);

    const float LookEvery = 0.5f, Near = 60, Moved = 1;             // seconds, metres
    const float ExhaustHeight = 0.35f;

    readonly Collider[] found = new Collider[4];
    SoundSource engine = null!;
    Particles exhaust = null!;

    public static SceneObject Build() => new("Idling car", Place.Place, new(0, Place.Heading, 0))
    {
        new SoundSource { Path = $"Sounds/engine_{Place.Car.Engine}_idle", Loops = true, Range = 30, Volume = 0.7f },
        new IdlingCar(),
        new SceneObject("Exhaust", new(0, ExhaustHeight, -Place.Car.Size.Z / 2), new(0, 180, 0))
        {
            new Particles
            {
                PlaysAtOnce = false, Spot = Spot.Smoke, Rate = 7, LifeTime = (0.7f, 1.3f), Speed = (0.5f, 1), Size = (0.12f, 0.2f), Growth = 3,
                Spread = 14, Pull = new(0, 0.5f, 0), Spin = 40, First = new(1, 1, 1, 0.4f),
            },
        },
    };

    protected override void Created() => (engine, exhaust) = (Object.Get<SoundSource>(), Object.FindBelow<Particles>()!);

    protected override void Started() => Every(LookEvery, Look);

    void Look()
    {
        // The distance is tested first, so that physics is queried only when the centre is within
        // 60 metres.
        bool idles = Vector3.Distance(SectorManager.Instance.DynamicWorldCenter, Transform.Position) < Near && IsThere();
        if (idles == engine.IsPlaying) return;
        if (idles)
        {
            engine.Play();
            exhaust.Play();
        }
        else
        {
            engine.Stop();
            exhaust.Stop();
        }
    }

    bool IsThere()
    {
        int count = World.Physics.Queries.Overlap(Transform.Position + Vector3.UnitY, 0.5f, found, Layers.Mask(Layers.BigDynamic));
        // A collider may sit below its vehicle, hence the search upwards. A long car pushed 1.5
        // metres along can still touch the probe, but its own position is then more than a metre
        // off and it counts as gone.
        for (int i = 0; i < count; i++)
            if (found[i].Object.FindAbove<DrivableVehicle>() is { CurrentDriver: null, controller: null } car
                && Vector3.Distance(car.Transform.Position, Transform.Position) < Moved) return true;
        return false;
    }
}
