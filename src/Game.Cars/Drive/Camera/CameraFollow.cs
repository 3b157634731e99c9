namespace Game.Cars;

/// <summary>
/// Carries a camera behind a car. With a <see cref="ChaseCamera"/> its numbers are those of the rig: the eye hangs three metres behind that,
/// so that it can be hung into a car as well, and each car has a distance of its own.
/// </summary>
public sealed class CameraFollow : Component
{
    public const float NearDistance = 1.31f, NearHeight = 0.47f, FarDistance = 2.8f, FarHeight = 1.2f;      // metres

    public Transform? target;
    public float distance = NearDistance, height = NearHeight;
    public float heightDamping = 5, rotationDamping = 3.6f;         // share of what is missing, per second

    const float EyeBehind = 3;              // metres from the rig to the eye
    const float SlideShare = 0.55f;         // of a slide by which it looks where the car goes instead of where it points
    const float Nearest = 2.6f;             // metres
    const float Room = 0.3f;                // metres that the eye keeps from walls
    const float Return = 4;                 // metres per second, once nothing is in the way any more
    const float StretchPerPull = 0.045f, StretchTime = 0.35f, MostStretch = 0.9f;        // seconds squared, seconds, metres

    ChaseCamera? chase;
    Body? body;
    Vector3 lastVelocity;
    float yaw, level, reach = float.MaxValue, stretch, stretchSpeed;
    bool isPlaced;

    protected override void Created() => chase = Object.Find<ChaseCamera>();

    protected override void Started()
    {
        target ??= chase?.playerCar ?? World.Find<CarCollision>()?.Transform;
        body = target?.Object.FindAbove<Body>();
    }

    protected override void Enabled() => isPlaced = false;

    /// <summary>In steps, as the car, or that would tremble.</summary>
    protected override void Step() => Follow(Clock.StepLength);

    /// <summary>While time stands still it obeys whoever turns it.</summary>
    protected override void Late()
    {
        if (Clock.Scale == 0) Follow(0);
    }

    void Follow(float time)
    {
        if (!target?.Object.IsAlive ?? true) return;
        var velocity = body?.Velocity ?? Vector3.Zero;
        if (!isPlaced) (yaw, level, lastVelocity, isPlaced) = (target!.Angles.Y, target.Position.Y, velocity, true);
        else if (time == 0) yaw = Transform.Angles.Y;
        yaw = Angles.Blend(yaw, Heading(velocity), rotationDamping * time);
        level = Blend.Linear(level, target!.Position.Y, heightDamping * time);
        if (time > 0) Stretch(velocity, time);

        var (back, up, ahead) = chase == null ? (distance, height, 0)
            : (chase.distance + distance - NearDistance, chase.height + height - NearHeight, EyeBehind);
        var behind = Vector3.Transform(-Vector3.UnitZ, Rotations.About(Vector3.UnitY, yaw));
        var eye = target.Position with { Y = level } + behind * (back + stretch) + Vector3.UnitY * up;
        var way = eye - target.Position;
        float free = FreeWay(way, time);
        if (free < Nearest)
        {
            // No room behind the car: it looks down from above, or it would end up inside.
            way = behind * Nearest * 0.6f + Vector3.UnitY * Nearest;
            free = way.Length();
        }
        Transform.Place(target.Position + way.Normalized * (free - ahead), Rotations.Looking(-way) ?? Transform.Rotation);
    }

    float Heading(Vector3 velocity)
    {
        float nose = target!.Angles.Y;
        if (velocity.Level.Length() < 4 || Vector3.Dot(velocity, target.Forward) < 0) return nose;
        return Angles.Blend(nose, Angles.Heading(velocity), SlideShare);
    }

    /// <summary>A car that leaps forward gets away from the eye for a moment.</summary>
    void Stretch(Vector3 velocity, float time)
    {
        float pull = Vector3.Dot(velocity - lastVelocity, target!.Forward) / time;
        lastVelocity = velocity;
        stretch = Damp.Towards(stretch, Math.Clamp(pull * StretchPerPull * 2, -MostStretch, MostStretch), ref stretchSpeed, StretchTime, time);
    }

    /// <summary>It comes nearer at once where a wall stands, and goes back softly.</summary>
    float FreeWay(Vector3 way, float time)
    {
        float wanted = way.Length(), free = wanted;
        if (World.Physics.Queries.Sweep(target!.Position, Room, way, wanted, out var hit, Layers.Ground, withTriggers: false))
            free = MathF.Max(Room, hit.Distance);
        reach = MathF.Min(free, reach + Return * time);
        return MathF.Min(wanted, reach);
    }
}
