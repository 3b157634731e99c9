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

    /// <summary>A place on the road ahead, where somebody knows it: the view turns into bends before the car does.</summary>
    public Func<Vector3>? Road;

    /// <summary>The tag of what a car leaves behind in a moment, however wide it is: a looping, off which it may fall on the far side.</summary>
    public const string Passing = "passing";

    /// <summary>Layers of boards and fences that stand beside a track. At speed one looks over them, but they would hide a car that stands.</summary>
    public int Boards;

    const float RoadShare = 0.35f, MostAhead = 8;       // of the way from the car's heading to there; degrees: with more it would seem to steer the other way
    const float EyeBehind = 3;              // metres from the rig to the eye
    const float SlideShare = 0.55f;         // of a slide by which it looks where the car goes instead of where it points
    const float Swings = 65, Slowly = 9;    // degrees per second by which it goes round the car to where there is room, and metres per second up to which it does
    const float Foresight = 0.7f;           // seconds: who backs towards a house is seen from aside before he is there
    const float Tight = 1.4f, Roomy = 3.4f; // metres behind the car: with less than the latter the eye begins to rise
    const float Steep = 62;                 // degrees from which it looks down where it has no room at all
    const float Above = 3.2f;               // metres that it is away then
    const float MostTurn = 115, MostRise = 80;          // degrees per second: whatever happens, the view glides
    const float Slim = 1.5f;                // metres: what is no wider hides a car for a moment only
    const float Room = 0.3f;                // metres that the eye keeps from walls
    const float Return = 4;                 // metres per second, once nothing is in the way any more
    const float StretchPerPull = 0.045f, StretchTime = 0.35f, MostStretch = 0.9f;        // seconds squared, seconds, metres

    static readonly Vector3 Size = new(1.8f, 1.8f, 3.6f);          // metres from the car's middle to each side, with the eye's own room

    ChaseCamera? chase;
    LooksAround? look;
    Body? body;
    Vector3 lastVelocity;
    float yaw, swing, aside, rise, level, reach = float.MaxValue, stretch, stretchSpeed;
    bool isPlaced, isSlow;
    readonly Hit[] between = new Hit[8];

    /// <summary>Degrees by which a photographer goes round the car until he sees it.</summary>
    static readonly float[] photographs = [0, 25, -25, 50, -50, 80, -80, 115, -115, 150, -150, 180];

    /// <summary>Degrees aside from behind the car at which it looks for room. Only then it rises.</summary>
    static readonly float[] places = [35, 65, 95];

    protected override void Created() => (chase, look) = (Object.Find<ChaseCamera>(), Object.Find<LooksAround>());

    protected override void Started()
    {
        target ??= chase?.playerCar ?? World.Find<CarCollision>()?.Transform;
        body = target?.Object.FindAbove<Body>();
    }

    protected override void Enabled() => BeginAnew();

    /// <summary>The car has been put elsewhere: it stands behind it at once, instead of gliding there.</summary>
    public void BeginAnew() => isPlaced = false;

    /// <summary>In steps, as the car, or that would tremble.</summary>
    protected override void Step() => Follow(Clock.StepLength);

    /// <summary>While time stands still it obeys whoever turns it. In slow motion the next step is some pictures away.</summary>
    protected override void Late()
    {
        if (Clock.Scale == 0 || !isPlaced) Follow(0);
    }

    /// <summary>The heading nearest to this one from which nothing hides the car. In the tightest place it is the roomiest.</summary>
    /// <param name="shift">Of the eye from where it usually is, as it looks.</param>
    internal float ClearView(float heading, Vector3 shift)
    {
        var (back, up, _) = Usual;
        float steep = MathF.Max(rise, MathF.Atan2(up, back) * Angles.ToDegrees), far = new Vector2(back, up).Length(), best = heading, most = 0;
        foreach (float aside in photographs)
        {
            var way = Vector3.Transform(shift - Vector3.UnitZ * far, Rotations.FromAngles(new(steep, heading + aside, 0)));
            if (!World.Physics.Queries.Sweep(target!.Position, Room, way, way.Length(), out var hides, Layers.Solids, body, withTriggers: false))
                return heading + aside;
            if (hides.Distance > most) (best, most) = (heading + aside, hides.Distance);
        }
        return best;
    }

    /// <summary>Metres behind the car and above it, and from the eye to the rig.</summary>
    (float Back, float Up, float Ahead) Usual => chase == null ? (distance, height, 0)
        : (chase.distance + distance - NearDistance, chase.height + height - NearHeight, EyeBehind);

    void Follow(float time)
    {
        if (!target?.Object.IsAlive ?? true) return;
        var velocity = body?.Velocity ?? Vector3.Zero;
        bool isNew = !isPlaced;
        if (isNew) (yaw, swing, level, lastVelocity, reach, isPlaced) = (target!.Angles.Y, 0, target.Position.Y, velocity, float.MaxValue, true);
        else if (time == 0) yaw = Transform.Angles.Y - swing - aside;
        aside = look?.Way.X ?? 0;
        float before = yaw;
        yaw = Angles.Towards(yaw, Angles.Blend(yaw, Heading(velocity), rotationDamping * time), MostTurn * time);
        level = Blend.Linear(level, target!.Position.Y, heightDamping * time);
        if (time > 0) Stretch(velocity, time);

        var (back, up, ahead) = Usual;
        back += stretch;
        up += level - target.Position.Y;
        float usual = MathF.Atan2(up, back) * Angles.ToDegrees, far = new Vector2(back, up).Length();
        float backing = -Vector3.Dot(velocity, target!.Forward);
        isSlow = velocity.Length() < Slowly || backing > 0;
        swing = Blend.Towards(swing, isSlow ? RoomAside(usual, far, MathF.Max(0, backing) * Foresight) : 0,
            MathF.Max(0, Swings * time - MathF.Abs(Angles.Between(before, yaw))));
        float lacks = 1 - Blend.ShareOf(FreeWay(target.Position, Way(usual), far), Tight, Roomy);
        float wanted = Blend.Linear(usual, MathF.Max(usual, Steep), lacks);
        rise = isNew ? wanted : Blend.Towards(rise, wanted, MostRise * time);
        var way = Way(rise);
        // It comes nearer at once where a wall stands, and goes back softly.
        // Whoever tips over an edge holds up his tail to it, and behind him is the road that he leaves: it would sit among his seats.
        float outside = Outside(way);
        far = MathF.Max(outside, Blend.Linear(far, MathF.Min(far, Above), Blend.ShareOf(rise, usual, Steep)));
        reach = MathF.Min(FreeWay(target.Position, way, far), MathF.Max(outside, reach + Return * time));
        var eye = target.Position + way * reach;
        if (reach < outside) eye.Y += FreeWay(eye, Vector3.UnitY, outside - reach);
        Transform.Place(eye - way * ahead, Rotations.Looking(-way) ?? Transform.Rotation);
    }

    /// <summary>Metres in this direction up to where the car ends.</summary>
    float Outside(Vector3 way) => 1 / new Vector3(Vector3.Dot(way, target!.Right) / Size.X, Vector3.Dot(way, target.Up) / Size.Y, Vector3.Dot(way, target.Forward) / Size.Z).Length();

    Vector3 Way(float rise) => Way(rise, swing + aside);
    Vector3 Way(float rise, float aside) => Vector3.Transform(-Vector3.UnitZ, Rotations.FromAngles(new(rise, yaw + aside, 0)));

    /// <summary>Where a house stands behind a car that parks or backs out.</summary>
    float RoomAside(float rise, float far, float backs)
    {
        if (IsRoomy(0, backs)) return 0;
        float side = swing < 0 ? -1 : 1;
        foreach (float place in places)
        {
            if (IsRoomy(place * side)) return place * side;
            if (IsRoomy(-place * side)) return -place * side;
        }
        return 0;

        bool IsRoomy(float aside, float more = 0) => FreeWay(target!.Position, Way(rise, aside), far + more) >= Roomy + more;
    }

    float Heading(Vector3 velocity)
    {
        float nose = target!.Angles.Y;
        if (velocity.Level.Length() < 4 || Vector3.Dot(velocity, target.Forward) < 0) return nose;
        float heading = Angles.Blend(nose, Angles.Heading(velocity), SlideShare);
        if (Road == null) return heading;
        var ahead = Road() - target.Position;
        return Vector3.Dot(ahead, velocity) < 0 ? heading
            : heading + Math.Clamp(Angles.Between(heading, Angles.Heading(ahead)) * RoadShare, -MostAhead, MostAhead);
    }

    /// <summary>A car that leaps forward gets away from the eye for a moment.</summary>
    void Stretch(Vector3 velocity, float time)
    {
        float pull = Vector3.Dot(velocity - lastVelocity, target!.Forward) / time;
        lastVelocity = velocity;
        stretch = Damp.Towards(stretch, Math.Clamp(pull * StretchPerPull * 2, -MostStretch, MostStretch), ref stretchSpeed, StretchTime, time);
    }

    /// <summary>
    /// Metres up to the next wall. Trunks, posts and whatever was knocked over pass before the car; the eye stays where it is. What is there from the
    /// beginning is a hammer that strikes the car.
    /// </summary>
    internal float FreeWay(Vector3 from, Vector3 way, float wanted)
    {
        int count = World.Physics.Queries.SweepAll(from, Room, way, wanted, between, isSlow ? Layers.Ground | Boards : Layers.Ground);
        foreach (ref readonly var hit in between.AsSpan(0, count))
            if (hit.Distance > 0 && !hit.Collider.IsTrigger && hit.Body == null && hit.Collider.Object.Tag != Passing && !IsSlim(hit.Collider.Bounds.Size)) return MathF.Max(Room, hit.Distance);
        return wanted;
    }

    static bool IsSlim(Vector3 size) => size.X < Slim && size.Z < Slim;
}
