namespace Game.Character.CharacterController;

public sealed partial class Player
{
    public const float MoveToCarTimeout = 10;       // seconds; then he sits in it at once
    const float HeldUp = 1, Slow = 0.3f;            // seconds, metres per second: something is in his way, and he climbs in as well
    const float BlocketMoveToCarSpeed = 7;          // kilometres per hour
    const float RangeToStop = 15, Lost = 6;         // metres to a vehicle that stands, and to one that drives away
    const float Chase = 2;                          // seconds that he runs beside one that drives on
    const float DistanceForDoor = 0.5f;             // square metres
    const float BesideDoor = 2, StepOver = 0.5f;    // metres

    public bool MoveToCar;                  // he walks to a vehicle's door
    public Transform? CarToMove;            // that door
    public float MoveToCarTimer;            // seconds
    float heldUp, chased;                   // likewise

    bool isStillPushed;                     // the stick, since before he set out

    public void WalkToDoor(Transform door)
    {
        (MoveToCar, CarToMove, isStillPushed) = (true, door, true);
        PlayerInteractionsManager.Instance.Ride.Begin(PlayerInteractionsManager.Instance.Ride.Walk);
    }

    /// <summary>Where he wants to go: where the stick points as the camera sees it, or to a vehicle's door.</summary>
    void MoveToCarFunction(Vector2 moveInput)
    {
        if (MoveToCar)
        {
            WalkToCar(moveInput);
            return;
        }
        var look = CameraManager.Instance.Look;
        var (ahead, right) = (Vector3.Transform(Vector3.UnitZ, look), Vector3.Transform(Vector3.UnitX, look));
        camForward = IsFlying ? ahead : ahead.Level.Normalized;
        move = camForward * moveInput.Y + right * moveInput.X;
        MoveToCarTimer = heldUp = chased = 0;
        agent?.IsOn = false;
    }

    void WalkToCar(Vector2 moveInput)
    {
        var riding = playerInteractionsManager;
        if (riding.LastDrivableVehicle is not { IsActive: true } vehicle)       // crushed, or taken away
        {
            StopWalk();
            return;
        }
        bool drives = vehicle.Speed() > BlocketMoveToCarSpeed;
        MoveToCarTimer += Clock.StepLength;
        heldUp = riding.InteractionsAllowed && rigidbody.Velocity.Level.Length() < Slow ? heldUp + Clock.StepLength : 0;
        if (heldUp > HeldUp) MoveToCarTimer = MoveToCarTimeout;
        chased = drives ? chased + Clock.StepLength : 0;
        if (drives) MoveToCarTimer = 0;
        else if (MoveToCarTimer >= MoveToCarTimeout && riding.IsAbleToInteractWithVehicle())
        {
            StopWalk();
            riding.InteractionWithVehicle();
            return;
        }
        if (Vector3.Distance(Transform.Position, vehicle.Transform.Position) > (drives ? Lost : RangeToStop) || chased > Chase) StopWalk();
        isStillPushed &= moveInput != Vector2.Zero;         // whoever runs up to a car wants to get in, not to run on
        if (moveInput != Vector2.Zero && !isStillPushed)
        {
            StopWalk();
            return;
        }
        if (agent == null || !MoveToCar) return;
        agent.IsOn = true;
        agent.GoTo(CarToMove!.Position);
        bool isThere = Vector3.DistanceSquared(Transform.Position, CarToMove.Position) <= DistanceForDoor;
        if (isThere && riding.IsAbleToInteractWithVehicle()
            && !vehicle.IsDoorBlockedOffset(BlockedLayerMask, Transform, out _, horizontalCheckOnly: true))
        {
            StopWalk();
            riding.InteractionWithVehicle();
        }
        var next = IsBesideDoor(CarToMove.Position) ? CarToMove.Position : agent.NextCorner;
        move = SmoothVelocityVector((next - Transform.Position).Normalized);
    }

    /// <summary>Then he just steps there. Between a motorbike and the wall that it hit there may be room for him, but no way.</summary>
    bool IsBesideDoor(Vector3 door)
    {
        var (from, way) = (Transform.Position + Vector3.UnitY * StepOver, door - Transform.Position);
        return way.Length() < BesideDoor && !World.Physics.Queries.Line(from, from + way, out _, Layers.Road, withTriggers: false);
    }

    public void StopWalk()
    {
        var ride = PlayerInteractionsManager.Instance.Ride;
        if (ride.Walk.IsNow) ride.Begin(ride.Foot);
        MoveToCar = false;
        agent?.IsOn = false;
        PlayerInteractionsManager.Instance.RemoveObstacles();
    }

    Vector3 SmoothVelocityVector(Vector3 v)
    {
        velocityFilter.AddSample(new(v.X, v.Z));
        var smooth = velocityFilter.GetValue();
        return new Vector3(smooth.X, 0, smooth.Y).Normalized;
    }
}
