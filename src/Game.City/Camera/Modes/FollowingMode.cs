using Game.Character.Utils;

namespace Game.Character.Modes2;

/// <summary>
/// Orbits a target that moves. The target is followed in steps, as it moves, and the camera placed in every frame: at the point between
/// the last two steps at which the target is drawn. Anything else would tremble at speed.
/// </summary>
public abstract class FollowingMode : CameraMode
{
    public bool LerpFromLastPos = true;                 // begins at the target, not where the last ride ended

    const float SnapsAtFirst = 1, SnapsOnReset = 0.1f;  // seconds straight behind the target
    const float JustNow = 0.5f;                         // seconds
    const float ReturnSpeed = 1;                        // radians per second
    const int Samples = 10;
    const int Foresight = 12;                           // steps, so that it comes near before a wall is between them
    const int StepsOfAGlimpse = 4;                      // what passes between in less is no reason to come nearer

    protected bool rotationInput;
    protected float rotationInputTimeout, resetTimeout, activateTimeout;        // seconds
    protected float rotX, rotY;                         // radians: to the right, and up
    protected Vector3 targetPos;                        // the followed point
    protected AnimationController? hero;                // if it follows him
    protected readonly PositionFilter targetFilter = new(Samples, 1), velocityFilter = new(Samples, 1);

    readonly float[] lastDistances = new float[StepsOfAGlimpse];
    float collisionDistance, collisionTargetDist, collisionTargetVelocity;
    float turnsTo, turnsFor, turning;                   // radians, seconds, radians per second
    int step;
    bool beginsAnew;                                    // so it looks ahead at least once
    float currCollisionTargetDist = 1;
    Vector3 springVelocity, lastPlace;
    Vector3 ahead = Vector3.UnitZ;                      // without what shakes and tilts the picture
    Vector3 aheadBefore = Vector3.UnitZ;                // a step ago
    View before, now;

    protected Config Numbers => config!;

    /// <summary>The player is looking about. In a leap or fall that counts until he lands: he looks where, and no view turns away from that by itself.</summary>
    public bool IsTurned => rotationInputTimeout < JustNow;

    /// <summary>He has looked about since it was straight behind the target.</summary>
    public bool WasTurned { get; private set; }

    protected Vector3 LooksAlong => ahead;

    /// <summary>As it will be drawn.</summary>
    protected View Drawn => View.Between(before, now, Clock.ShareOfStep);

    internal override Vector3 SeenHead => Drawn.Head - Aside;

    internal override float UsualDistance => Distance;

    /// <summary>How far the camera wants to stand.</summary>
    protected virtual float Distance => Numbers.GetFloat("Distance");

    public override void Init()
    {
        base.Init();
        var place = Target!.Position;
        if (LerpFromLastPos) targetPos = place;
        CorvaneCamera.Transform.LookAt(cameraTarget);
        targetFilter.Reset(place);
        velocityFilter.Reset(Vector3.Zero);
        lastPlace = place;
        springVelocity = Vector3.Zero;
        resetTimeout = 0;
        ahead = CorvaneCamera.Transform.Forward;
        before = now = Look();
    }

    public override void OnActivate()
    {
        Numbers.SetCameraMode(DefaultConfiguration);
        Reset();
    }

    public override void Reset() => (activateTimeout, beginsAnew, WasTurned) = (SnapsAtFirst, true, false);

    /// <summary>The same target, seen as before.</summary>
    /// <param name="last">In which he may have looked about just now.</param>
    public virtual void GoOn(Quaternion view, FollowingMode? last = null)
    {
        rotationInputTimeout = last?.rotationInputTimeout ?? rotationInputTimeout;
        CorvaneCamera.Transform.Rotation = view;
        (activateTimeout, beginsAnew, WasTurned) = (0, false, true);
    }

    /// <summary>Another target is somewhere else; it hasn't flown there.</summary>
    public override void SetCameraTarget(Transform target)
    {
        var last = Target;
        base.SetCameraTarget(target);
        hero = target.Object.Find<AnimationController>();
        if (target == last || last == null || !Object.IsOn) return;
        Shift(target.Position - last.Position);
    }

    void Shift(Vector3 way)
    {
        targetPos += way;
        targetFilter.Shift(way);
        lastPlace = Target!.Position;
        before = now = Look();
    }

    /// <summary>Whoever has been put elsewhere is seen there at once, or the eye would dive through the ground on its way.</summary>
    public bool GoesWithHim()
    {
        const float carried = 5;            // metres since the last step: nobody has gone there
        var way = Target!.Position - lastPlace;
        if (way.Length() < carried) return false;
        Shift(way);
        return true;
    }

    // ---- in steps ------------------------------------------------------------------------------------------------------

    public override void FixedStepUpdate()
    {
        GoesWithHim();
        var place = Target!.Position;
        targetFilter.AddSample(place);
        var moved = place - lastPlace;
        velocityFilter.AddSample(moved / Clock.FrameTime);
        lastPlace = place;
        KeepOutOfWalls(moved * Foresight);
        Follow();
        (before, now) = (now, Look());
    }

    void KeepOutOfWalls(Vector3 goesOn)
    {
        if (collision is not { } walls) return;
        var (head, distance) = (GetTargetHeadPos(), Distance);
        walls.ProcessCollision(targetPos + Offset(), head, ahead, distance, ref collisionTargetDist, ref collisionDistance);
        lastDistances[step++ % StepsOfAGlimpse] = collisionDistance;
        collisionDistance = MathF.Min(lastDistances.Max(), walls.FreeWay(head + Vector3.UnitY * Rise, goesOn, AheadSoon(), distance));
        collisionTargetDist = MathF.Min(collisionTargetDist, collisionDistance / distance);
        float share = targetDistance > collisionDistance ? walls.GetClipSpeed() : walls.GetReturnSpeed();
        targetDistance = Interpolation.Lerp(targetDistance, collisionDistance, share);
        float time = currCollisionTargetDist > collisionTargetDist ? walls.GetTargetClipSpeed() : walls.GetReturnTargetSpeed();
        currCollisionTargetDist = Damp.Towards(currCollisionTargetDist, collisionTargetDist, ref collisionTargetVelocity, time, Clock.FrameTime);
    }

    /// <summary>Where it will look if it goes on to turn like that. Whoever turns quickly won't go on for long.</summary>
    Vector3 AheadSoon()
    {
        const float most = 25;              // degrees
        float turn = MathF.Min(Angles.Between(aheadBefore, ahead) * Foresight, most);
        var soon = Vector3.Transform(ahead, Rotations.About(Vector3.Cross(aheadBefore, ahead), turn));
        aheadBefore = ahead;
        return soon;
    }

    /// <summary>Metres to the next walls on both sides of the way from a head to the eye.</summary>
    protected (float Right, float Left) RoomBeside(CameraCollision walls, Vector3 head, float most)
    {
        var (right, left) = (most, most);
        foreach (float behind in (ReadOnlySpan<float>)[0.3f, 0.8f])         // shares of that way
        {
            var place = head - CorvaneCamera.Transform.Forward * (behind * targetDistance);
            (right, left) = (MathF.Min(right, walls.RoomBeside(place, right)), MathF.Min(left, walls.RoomBeside(place, -left)));
        }
        return (right, left);
    }

    /// <summary>What the point follows while no dead zone holds it back.</summary>
    protected abstract Vector3 Goal { get; }

    void Follow()
    {
        var zone = Numbers.GetVector2("DeadZone");
        var goal = zone == Vector2.Zero ? Goal : targetPos + Beyond(zone, targetFilter.GetValue() - targetPos);
        targetPos = Damp.Towards(targetPos, goal, ref springVelocity, Numbers.GetFloat("Spring"), Clock.FrameTime);
    }

    /// <summary>The part of a way that leaves an ellipse, given by its half widths to the side and along the view.</summary>
    Vector3 Beyond(Vector2 zone, Vector3 way)
    {
        float length = way.Length();
        if (length <= zone.X && length <= zone.Y) return Vector3.Zero;
        var eye = CorvaneCamera.Transform;
        var seen = Vector2.Normalize(new(Vector3.Dot(way, eye.Right), Vector3.Dot(way, eye.Forward)));
        float edge = (seen * zone).Length();
        return length <= edge ? Vector3.Zero : way / length * (length - edge);
    }

    /// <summary>The head belongs to the followed point: the target itself is ahead of that when it runs.</summary>
    View Look() => new(targetPos, targetPos + GetTargetHeadPos() - Target!.Position, Target.Forward, velocityFilter.GetValue(), targetDistance,
        currCollisionTargetDist);

    // ---- in frames -----------------------------------------------------------------------------------------------------

    /// <summary>Turns the camera by what the player wants. Whatever else has turned it meanwhile counts.</summary>
    protected void Rotate(Vector2 turn)
    {
        rotationInput = turn != Vector2.Zero;
        WasTurned |= rotationInput;
        bool looksWhereHeLands = IsTurned && hero?.Now is InAir or Gliding or OnLine;
        rotationInputTimeout = rotationInput || looksWhereHeLands ? 0 : rotationInputTimeout + Clock.FrameTime;
        Utils.Math.ToSpherical(CorvaneCamera.Transform.Forward, ref rotX, ref rotY);
        // Another mode may have looked up or down farther than this one does: it comes back softly.
        float back = ReturnSpeed * Clock.FrameTime, most = MathF.Min(Elevation(Numbers.GetFloat("RotationYMin")), CameraManager.Instance.Highest);
        float highest = MathF.Max(most, rotY - back);
        float lowest = MathF.Min(Elevation(Numbers.GetFloat("RotationYMax")), rotY + back);
        rotY = float.Clamp(rotY + Numbers.GetFloat("RotationSpeedY") * turn.Y, lowest, highest);
        rotX += Numbers.GetFloat("RotationSpeedX") * turn.X;
        if (turnsFor > 0) BeTurned();
    }

    internal void TurnTo(Vector3 way, float seconds)
    {
        if (turnsFor <= 0) turning = 0;
        (turnsTo, turnsFor) = (MathF.Atan2(way.X, way.Z), seconds);
    }

    void BeTurned()
    {
        const float softly = 0.9f;          // seconds
        turnsFor -= Clock.FrameTime;
        rotX = Damp.Towards(rotX, rotX + MathF.IEEERemainder(turnsTo - rotX, MathF.Tau), ref turning, softly, Clock.FrameTime);
    }

    /// <summary>True while the camera has to stay straight behind the target. Whoever turns it has it at once.</summary>
    protected bool IsSnapped()
    {
        if (InputManager.GetInput(InputType.Reset, false)) activateTimeout = SnapsOnReset;
        bool isFirst = beginsAnew;
        beginsAnew = false;
        bool tumbles = CameraManager.Instance.HeadHeight != null;           // nobody wants to look where his hips do
        activateTimeout = rotationInput || tumbles ? 0 : activateTimeout - Clock.FrameTime;
        return isFirst && !tumbles || activateTimeout > 0;
    }

    protected void Place(in View view, Vector3 forward)
    {
        ahead = forward;
        // Close to a wall it looks at the head, which is never inside one.
        cameraTarget = Vector3.Lerp(view.Head, view.Point + Offset(), float.Clamp(view.Pull, 0, 1));
        var eye = cameraTarget - forward * view.Distance + BesideHead(forward, view.Distance);
        var free = collision?.KeepOutside(view.Head, eye) ?? eye;
        if (free != eye) targetDistance = MathF.Min(targetDistance, Vector3.Distance(cameraTarget, free));      // it comes back slowly
        CorvaneCamera.Transform.Place(OutOfTarget(free), Rotations.Looking(forward) ?? CorvaneCamera.Transform.Rotation);
    }

    protected virtual Vector3 OutOfTarget(Vector3 eye) => eye;

    /// <summary>With a wall at his back one looks over his shoulder, or his hair would fill the picture.</summary>
    protected virtual Vector3 BesideHead(Vector3 forward, float distance) => Vector3.Zero;

    /// <summary>From the target to where one looks: to the right, up and ahead.</summary>
    protected virtual Vector3 TargetOffset => Numbers.GetVector3("TargetOffset");

    /// <summary>Metres by which it looks from higher up for now.</summary>
    internal virtual float Rise => 0;

    Vector3 Offset() => Offset(TargetOffset) + Aside;

    protected static float Elevation(float pitch) => -pitch * Angles.ToRadians;

    /// <summary>What is known of the target after a step.</summary>
    protected readonly record struct View(Vector3 Point, Vector3 Head, Vector3 Forward, Vector3 Velocity, float Distance, float Pull)
    {
        public static View Between(in View a, in View b, float share) => new(
            Vector3.Lerp(a.Point, b.Point, share), Vector3.Lerp(a.Head, b.Head, share), Vector3.Lerp(a.Forward, b.Forward, share),
            Vector3.Lerp(a.Velocity, b.Velocity, share), float.Lerp(a.Distance, b.Distance, share), float.Lerp(a.Pull, b.Pull, share));
    }
}
