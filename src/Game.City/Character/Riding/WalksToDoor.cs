namespace Game.Character;

/// <summary>The hero goes by himself to the door of the vehicle that he wants. A push of the stick to elsewhere ends that.</summary>
public sealed class WalksToDoor(Ride ride) : Stage(ride)
{
    public const float LongestWay = 10;             // seconds; then he sits in it at once
    public const float Haste = 1.5f;                // times his usual pace: E means the seat, not a walk
    const float HeldUp = 0.4f, Slow = 0.3f;         // seconds, metres per second: something is in his way, and he climbs in as well
    const float Beside = 1.5f, Round = 2.1f;        // metres from its outside; seconds there, after which something keeps him from the door
    const float OnRoof = 0.8f;                      // metres above its wheels
    const float DrivesOff = 7;                        // kilometres per hour
    const float RangeToStop = 15, Lost = 12;        // metres to a vehicle that stands, and to one that drives away
    const float Chase = 2;                          // seconds that he runs beside one that drives on
    const float Away = -0.3f;                       // cosine
    const float AtDoor = 0.5f;                      // square metres
    const float BesideDoor = 2, StepOver = 0.5f;    // metres

    InputFilter steps = null!;                      // of his way, so that he doesn't turn in jerks
    float heldUp, beside, chased;                   // seconds
    bool isStillPushed;                             // the stick, since before he set out, or since he was sent towards it

    public Transform? Door { get; private set; }
    public float Time { get; private set; }

    internal void To(int door)
    {
        Door = Vehicle.VehiclePoints.EnterFromPositions[door];
        Ride.Begin(this);
    }

    internal override void Enter()
    {
        (Time, heldUp, beside, chased, isStillPushed, steps) = (0, 0, 0, 0, true, new(10, 1));
        Ride.Offer.AddObstacle(Vehicle);
    }

    internal override void Exit(Stage next)
    {
        Hero.agent?.IsOn = false;
        Moves.MainAnimator.Speed = MathF.Max(1, Moves.animSpeedMultiplier);         // in time with the door
        Ride.Offer.RemoveObstacles();
    }

    /// <summary>Where to; nowhere if it has ended.</summary>
    /// <param name="push">Where the stick points.</param>
    internal Vector3 Steer(Vector3 push)
    {
        var vehicle = Vehicle;
        bool drives = vehicle.Speed() > DrivesOff;
        // Whoever runs up to a car, before he presses or after, wants to get in, not to run on.
        isStillPushed = push != Vector3.Zero && (isStillPushed || !LeadsAway(push));
        chased = drives ? chased + Clock.StepLength : 0;
        bool isLost = Vector3.Distance(Hero.Transform.Position, vehicle.Transform.Position) > (drives ? Lost : RangeToStop) || chased > Chase;
        if (!vehicle.IsActive || isLost || push != Vector3.Zero && !isStillPushed)     // crushed, or taken away; or he is sent elsewhere
        {
            Ride.Begin(Ride.Foot);
            return Vector3.Zero;
        }
        Time = drives ? 0 : Time + Clock.StepLength;
        heldUp = Offer.IsAllowed && Hero.rigidbody.Velocity.Level.Length() < Slow ? heldUp + Clock.StepLength : 0;
        bool isBeside = vehicle.DistanceFrom(Hero.Transform.Position) < Beside;
        if ((isBeside || beside > 0) && !drives) beside += Clock.StepLength;
        bool isOnRoof = isBeside && Hero.Transform.Position.Y > vehicle.Transform.Position.Y + OnRoof;
        bool hasTried = !drives && (heldUp > HeldUp || beside > Round || isOnRoof || Time >= LongestWay);
        if ((hasTried || IsAtDoor()) && Offer.IsAllowed && vehicle.IsAbleToEnter())
        {
            Ride.Seat.Take(vehicle, atOnce: hasTried);
            return Vector3.Zero;
        }
        return WayOn();
    }

    bool LeadsAway(Vector3 push) => Vector3.Dot(push.Normalized, (Vehicle.Transform.Position - Hero.Transform.Position).Normalized) < Away;

    bool IsAtDoor() => Vector3.DistanceSquared(Hero.Transform.Position, Door!.Position) <= AtDoor
        && !Vehicle.IsDoorBlockedOffset(Hero.BlockedLayerMask, Hero.Transform, out _, horizontalCheckOnly: true);

    Vector3 WayOn()
    {
        var (place, next) = (Hero.Transform.Position, Door!.Position);
        if (Hero.agent is { } agent)
        {
            agent.IsOn = true;
            agent.GoTo(next);
            // Where no way is known he goes straight there, not to where he went last.
            if (agent.HasRoute && !IsBesideDoor()) next = agent.NextCorner;
        }
        var way = (next - place).Normalized;
        steps.AddSample(new(way.X, way.Z));
        var smooth = steps.GetValue();
        return new Vector3(smooth.X, 0, smooth.Y).Normalized;
    }

    /// <summary>Then he just steps there. Between a motorbike and the wall that it hit there may be room for him, but no way.</summary>
    bool IsBesideDoor()
    {
        var (from, way) = (Hero.Transform.Position + Vector3.UnitY * StepOver, Door!.Position - Hero.Transform.Position);
        return way.Length() < BesideDoor && !Hero.World.Physics.Queries.Line(from, from + way, out _, Layers.Road, withTriggers: false);
    }
}
