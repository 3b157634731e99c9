namespace Game.Character.CharacterController;

/// <summary>Over what is low, and up what is high.</summary>
public sealed partial class AnimationController
{
    const float Reach = 3;                  // metres ahead and up
    const float TurnTime = 0.3f, CarryTime = 0.2f;          // seconds
    const float FightLasts = 3;             // seconds after the last shot
    const float MostTrail = 2.5f;           // metres
    const float RunUp = 0.25f, HopOntoWall = 4.5f;          // seconds, metres per second
    const float Patience = 0.7f, HopOntoCar = 6;            // seconds, metres per second
    const float Knee = 0.5f, Roof = 1.7f, ArmLength = 1;    // metres
    const float HandsToWall = 0.12f;        // metres that the clips need beyond his body
    const float LiftAhead = 2 / 3f;         // metres beyond the edge
    const float Bank = 4.5f;                // metres above a swimmer's soles: up quays and boats anybody can pull himself

    static readonly int vehicles = Layers.Mask(Layers.BigDynamic);

    readonly Collider[] around = new Collider[4];

    public bool EnableClimbOverObstacles = true, EnableClimbWalls;
    public int ObstaclesLayerMask = Layers.Mask(Layers.SimpleStaticObject, Layers.ComplexStaticObject);
    public float ClimbingForwardSpeed = 3;              // metres per second into the wall
    public float ClimbingSpeed = 2;                     // times the speed of the clips
    public float JumpOffTheWallForce = 500;
    public float climbDotParameter = 0.5f;              // steeper than 60 degrees is a wall

    ClimbingSensors? climbingSensors;
    Obstacle obstacle;
    int? climbTrigger;
    float climbVelocity;
    double foughtAt = double.NegativeInfinity;
    bool hasLetGo, stillPushes;             // of a wall; the stick, since then
    bool startClimbEvent, reverseTurn, touchesCorner, goesOverEdge;
    Vector3 obstacleVelocity, wallNormal, touched, carryStart, carryWay;
    float carried = CarryTime, pushed, leant, leantOnWall;
    DontGoThroughThings? dontGoThroughThings;

    public bool IsWallClimbing => animState == AnimState.WallClimb;

    /// <summary>He has a wall to hold on to, and doesn't want to go down into the water again.</summary>
    public bool LeavesWater => IsWallClimbing && forwardAmount >= 0;

    /// <summary>Over an edge, or the last bit to a wall.</summary>
    bool IsCarried => carried < CarryTime;

    /// <summary>A wall is in front. The camera knows, too.</summary>
    public bool hasWall
    {
        get;
        private set
        {
            if (field == value) return;
            field = value;
            CameraManager.Instance.GetCurrentCameraMode()?.SetCameraConfigMode(value ? "WallClimb" : "Default");
        }
    }

    public bool IsClimbAngle(Vector3 normal) => MathF.Abs(normal.Y) < climbDotParameter;

    // ---- over obstacles ------------------------------------------------------------------------------------------------

    void FindObstacle()
    {
        bool canClimb = EnableClimbOverObstacles && input.jump && !ropeIsActive && AnimOnGround
            && animState is AnimState.Move or AnimState.MoveAim or AnimState.GetInOutVehicle;
        if (!canClimb) return;
        obstacle = ObstacleHelper.FindObstacle(Transform.Position, Transform.Forward, Reach, Reach, ObstaclesLayerMask, rbody);
        if (obstacle.Type is not (ObstacleType.ObstacleLow or ObstacleType.ObstacleMedium)) return;
        bool isLow = obstacle.Type == ObstacleType.ObstacleLow;
        (climbTrigger, climbVelocity) = isLow ? (climbLow, advancedSettings.climbVelocityLow) : (climbMedium, advancedSettings.climbVelocityMedium);
        startClimbEvent = false;
        animState = AnimState.Obstacle;
        EndCharge();
        Transform.TurnTo(new(0, Angles.Heading(-obstacle.WallNormal), 0), TurnTime).Ease = Ease.Linear;
    }

    /// <summary>Something else may have taken the clip's place, and nothing would tell its end.</summary>
    bool IsClimbing => climbTrigger != null || MainAnimator[climbLow] != 0 || MainAnimator[climbMedium] != 0
        || MainAnimator.State() is "ClimbLow" or "ClimbMedium";

    /// <summary>Called by the clip: his hands have the edge.</summary>
    public void ClimbStart()
    {
        if (animState != AnimState.Obstacle) return;
        startClimbEvent = true;
        obstacleVelocity = Vector3.Zero;
        rbody.FeelsGravity = capsule.IsOn = false;
    }

    /// <summary>Called by the clip: he stands on top.</summary>
    public void ClimbEnd()
    {
        startClimbEvent = false;
        if (animState == AnimState.Obstacle) animState = defAnimState;
        rbody.FeelsGravity = capsule.IsOn = true;
    }

    void CarryOverObstacle()
    {
        const float above = 0.1f;
        rbody.Velocity = Vector3.Zero;
        if (!startClimbEvent) return;
        Transform.Position = Damp.Towards(Transform.Position, obstacle.WallPoint + Vector3.UnitY * above, ref obstacleVelocity,
            Clock.FrameTime * climbVelocity, Clock.FrameTime);
    }

    /// <summary>He has been put somewhere else: what he was climbing, or hung on, would pull him back there.</summary>
    public void LeaveBehind()
    {
        if (ropeIsActive) EndRope();
        if (animState == AnimState.Obstacle)
        {
            ClimbEnd();
            MainAnimator.Play("Grounded");
        }
        if (IsWallClimbing) animState = defAnimState;
        (climbTrigger, carried, hasWall) = (null, CarryTime, false);
        velocity = rbody.Velocity = Vector3.Zero;
    }

    // ---- up walls ------------------------------------------------------------------------------------------------------

    /// <summary>Whoever keeps running, or swimming, against a wall wants to go up. A swimmer may come at a slant.</summary>
    bool RunsAtAWall()
    {
        float longEnough = RunUp;
        bool wantsUp = IsSwimming ? input.jump || input.camMove.Length() > 0.7f : animState == AnimState.Move && PushesAWall(out longEnough);
        bool isBeforeWall = wantsUp && !IsFighting() && climbingSensors is { IsBeforeWall: true }
            && (EnableClimbWalls || IsSwimming && !climbingSensors.IsHigherThan(Bank)) && !(IsSwimming && IsUnderADeck());
        return HasPushed(isBeforeWall, longEnough, ref pushed);
    }

    /// <summary>Below a bridge or a pier he would hang from the wall for ever.</summary>
    bool IsUnderADeck()
        => World.Physics.Queries.Ray(Transform.Position + Vector3.UnitY, Vector3.UnitY, Bank, out _, Layers.Ground, rbody, withTriggers: false);

    /// <summary>
    /// Whoever brushes a house while he runs along it doesn't want to go up, least of all in a sprint, nor does he who backs away. But nobody
    /// rubs along a wall for long without wanting something of it.
    /// </summary>
    bool PushesAWall(out float longEnough)
    {
        const float heldUp = 0.5f, rubs = 0.6f, runs = 0.72f, sprints = 0.87f, straight = 0.8f, touch = 0.15f;         // cosines; metres
        var chest = Transform.Position + Vector3.UnitY;
        longEnough = RunUp;
        if (input.camMove.Length() <= 0.7f || input.inputMove.Y < -0.1f
            || !World.Physics.Queries.Ray(chest, input.camMove, 2 * ArmLength, out var wall, Layers.Ground, rbody, withTriggers: false)) return false;
        float into = -Vector3.Dot(input.camMove.Normalized, wall.Normal);
        bool isBrief = into > (IsHeldUp ? heldUp : input.sprint ? sprints : runs);
        longEnough = !isBrief ? 4 * RunUp : into < straight ? 2 * RunUp : RunUp;
        return (isBrief || into > rubs) && wall.Distance * into < capsule.Radius + touch;
    }

    /// <summary>His back to a wall, he wants to shoot, not to climb it with both hands.</summary>
    bool IsFighting()
    {
        if (input.AttackState is { Aim: true } or { RangedAttackState: RangedAttackState.Shoot }) foughtAt = Clock.GameTime;
        return Clock.GameTime - foughtAt < FightLasts;
    }

    /// <summary>Between two that are parked bumper to bumper there is no other way. Whoever wants to get in stops pushing sooner.</summary>
    bool RunsAtACar() => HasPushed(IsHeldUp && IsAhead(Knee, vehicles) && !IsAhead(Roof, vehicles), Patience, ref leant);

    /// <summary>A garden wall: too low to be climbed, too high to be stepped on. Over a parapet and off the roof goes only who sprints.</summary>
    bool RunsAtALowWall() => HasPushed(IsHeldUp && !IsFighting() && IsAhead(Knee, Layers.Ground) && !IsAhead(Roof, Layers.Ground)
        && (input.sprint || HasGroundBehindWall()), 2 * RunUp, ref leantOnWall);

    bool HasGroundBehindWall()
    {
        const float beyond = 1.4f, deep = 1.2f;             // metres ahead, and below his soles
        var over = Transform.Position + Transform.Forward * beyond + Vector3.UnitY * Roof;
        return World.Physics.Queries.Ray(over, -Vector3.UnitY, Roof + deep, out _, Layers.Ground, rbody, withTriggers: false);
    }

    bool IsHeldUp => animState == AnimState.Move && input.camMove.Length() > 0.7f && rbody.Velocity.Level.Length() < 1;

    bool IsAhead(float height, int layers) => World.Physics.Queries.Ray(Transform.Position + Vector3.UnitY * height, Transform.Forward, ArmLength,
        out var wall, layers, rbody, withTriggers: false) && IsClimbAngle(wall.Normal) && wall.Collider.Object.Find<SmoothWalls>() == null;

    bool HasPushed(bool isHeldUp, float longEnough, ref float time)
    {
        time = isHeldUp ? time + Clock.FrameTime : 0;
        if (time < longEnough) return false;
        time = 0;
        return true;
    }

    void CheckWall()
    {
        if (IsCarried)
        {
            Carry();
            return;
        }
        if (IsSwimming)
        {
            if (hasWall = RunsAtAWall()) GrabWall();
            else if (SwimsAtALedge(out var ledge)) CarryTo(ledge, overEdge: true);
            return;
        }
        if (AnimOnGround || StaysOff()) hasWall = false;
        else CheckClimbSensors();
        if (animState != AnimState.WallClimb || IsCarried) return;
        (wallNormal, reverseTurn) = (touched.Normalized, touchesCorner);
        (touched, touchesCorner) = (Vector3.Zero, false);
        if (input.jump && wallNormal != Vector3.Zero) JumpOffTheWall();
        else if (input.crouch) (animState, hasLetGo, stillPushes) = (defAnimState, true, true);
        else if (AnimOnGround || !hasWall) animState = AnimState.Move;
    }

    /// <summary>Steps and rocks too low to be climbed, which would hold up his feet for ever.</summary>
    bool SwimsAtALedge(out Vector3 ledge)
    {
        const float stride = 0.7f, highest = 1.7f, sole = 0.05f;        // metres ahead, and above his soles
        ledge = default;
        if (input.camMove.Length() < 0.7f || rbody.Velocity.Level.Length() > 0.5f) return false;
        var (queries, above) = (World.Physics.Queries, Transform.Position + Transform.Forward * stride + Vector3.UnitY * highest);
        if (!queries.Ray(above, -Vector3.UnitY, highest - sole, out var top, Layers.Ground, rbody, withTriggers: false) || IsClimbAngle(top.Normal))
            return false;
        ledge = top.Point;
        float radius = capsule.Radius;
        return !queries.Sweep(ledge + Vector3.UnitY * (radius + sole), radius * 0.9f,
            Vector3.UnitY, capsule.Height - 2 * radius, out _, Layers.Ground,
            rbody, withTriggers: false);
    }

    void CheckClimbSensors()
    {
        if (climbingSensors == null) return;
        climbingSensors.CheckWall(out bool found, out bool shouldClimbToTop);
        hasWall = found;
        if (input.jump && hasWall && velocity.Y > 0 && animState != AnimState.WallClimb) weaponController?.PutAway();
        else if (animState == AnimState.WallClimb && FindTop(shouldClimbToTop, out var top))
        {
            CarryTo(top, overEdge: true);
            MainAnimator[overEdge] = 1;
        }
        else if (hasWall && animState != AnimState.WallClimb && !AnimOnGround && !SurfaceSensor.AboveGround && !input.jump
            && ropeState != RopeShootState.FlyStarting) GrabWall();
    }

    /// <summary>Where the wall ends, or on the roof whose eaves he has under his head.</summary>
    bool FindTop(bool wallEnds, out Vector3 top)
    {
        const float eaves = 0.2f, roofAbove = 1.6f;         // metres that his head may be away from them, and that they may be thick
        const float overhang = 1.2f;                        // metres that they may stand out
        top = climbingSensors!.TopPoint.Position + Transform.Forward * LiftAhead;
        if (wallEnds) return true;
        if (forwardAmount <= 0) return false;
        var (queries, solid) = (World.Physics.Queries, climbingSensors.HookLayerMask);
        var chest = Transform.Position + Vector3.UnitY * (capsule.Height - 2 * capsule.Radius);
        if (!queries.Sweep(chest, capsule.Radius * 0.9f, Vector3.UnitY, capsule.Radius + eaves, out _, solid, rbody, withTriggers: false)
            || !queries.Ray(top + Vector3.UnitY * roofAbove, -Vector3.UnitY, roofAbove, out var roof, solid, rbody, withTriggers: false)
            || IsClimbAngle(roof.Normal) || !HasRoom(roof.Point)) return false;
        var free = chest - Transform.Forward * overhang;
        if (queries.Ray(free, Vector3.UnitY, roof.Point.Y + eaves - free.Y, out _, solid, rbody, withTriggers: false)) return false;     // a ceiling
        top = roof.Point;
        return true;
    }

    /// <summary>A ray that begins within one storey of a leaning tower meets the top of the storey below.</summary>
    bool HasRoom(Vector3 place)
    {
        int count = World.Physics.Queries.Overlap(place + Vector3.UnitY, capsule.Radius / 2, around, climbingSensors!.HookLayerMask);
        foreach (var thing in around.AsSpan(0, count))
            if (!thing.IsTrigger) return false;
        return true;
    }

    void CarryTo(Vector3 place, bool overEdge)
    {
        (carryStart, carryWay, carried, goesOverEdge) = (Transform.Position, place - Transform.Position, 0, overEdge);
        hasWall = !overEdge;
    }

    void Carry()
    {
        carried += Clock.FrameTime;
        float share = Math.Min(1, carried / CarryTime), up = share, ahead = share;
        if (goesOverEdge) (up, ahead) = (Math.Min(1, share * 1.5f), Math.Max(0, share * 3 - 2));       // the edge would be in his way
        var place = carryStart + carryWay * new Vector3(ahead, up, ahead);
        if (goesOverEdge) trail = Blend.Towards(Vector3.Zero, trail + Transform.Position - place, MostTrail);     // he is seen to follow
        Transform.Position = place;
        dontGoThroughThings?.SetPrevPostion(place);
        velocity = Vector3.Zero;
        if (!IsCarried && goesOverEdge) animState = defAnimState;
    }

    void GrabWall()
    {
        EndRope();
        animState = AnimState.WallClimb;
        ForgetLastWall();
        MainAnimator[pushOff] = 0;
        rbody.FeelsGravity = false;
        weaponController?.PutAway();
        (strafeAmount, forwardAmount) = (input.inputMove.X, input.inputMove.Y);
    }

    /// <summary>Or he would turn to where that one was, and fall off this one.</summary>
    void ForgetLastWall() => (wallNormal, touched, touchesCorner, hasLetGo) = (Vector3.Zero, Vector3.Zero, false, false);

    /// <summary>Whoever has let go falls until he lands, or pushes towards a wall anew.</summary>
    bool StaysOff()
    {
        const float pushed = 0.5f;
        float towards = Vector3.Dot(input.camMove, Transform.Forward);
        stillPushes &= towards > pushed;
        return hasLetGo &= stillPushes || towards <= pushed;
    }

    /// <summary>To where he looks, if that leads away from it.</summary>
    public void JumpOffTheWall()
    {
        const float away = 0.35f, lift = 0.4f;
        var look = CameraManager.Instance.Aim(World.Screen.Size / 2).Way.Level.Normalized;
        bool leadsAway = Vector3.Dot(look, wallNormal) > away;
        if (leadsAway) Transform.Rotation = Rotations.Looking(look) ?? Transform.Rotation;
        animState = defAnimState;
        climbingSensors?.DisableSensorsForJumpOffTheWall();
        MainAnimator[pushOff] = 1;
        rbody.Add(Push.Impulse, (leadsAway ? look + Vector3.UnitY * lift : wallNormal) * JumpOffTheWallForce);
    }

    /// <summary>The clips climb; he is pressed to the wall, but not into an inner corner.</summary>
    void ClimbByAnimation(Vector3 way)
    {
        if (IsCarried) return;
        const float braking = 40;           // metres per second squared: a leap carries him on for a moment
        if (input.inputMove == Vector3.Zero && wallNormal != Vector3.Zero && rbody.Velocity.Y <= 0)
        {
            rbody.Velocity = Vector3.Zero;  // pressed to a bent wall he would slide along it
            return;
        }
        var speed = ToOwnAxes(way / Clock.FrameTime);
        speed.Y = Math.Max(speed.Y, rbody.Velocity.Y - braking * Clock.FrameTime);
        rbody.Velocity = FromOwnAxes(new(speed.X, speed.Y, reverseTurn ? 0 : ClimbingForwardSpeed));
        if (wallNormal != Vector3.Zero && hasWall) Transform.Rotation = Rotations.Looking(-wallNormal) ?? Transform.Rotation;
    }

    /// <summary>Gathers the walls that he touches in a step; the next one acts by them.</summary>
    void FeelWall(Contact contact)
    {
        if (animState != AnimState.WallClimb || !IsClimbAngle(contact.Normal)) return;
        touchesCorner |= touched != Vector3.Zero && Vector3.Dot(touched, contact.Normal) < 0.8f;
        touched += contact.Normal;
    }
}
