/*
 * Throws a rope from the hero, then either carries him to a climbable wall or yanks a loose object
 * towards him. RopeStage is the entry for each step: it acts on ropeState, which carries a shot
 * from one call to the next. ShootRope lets FindTarget choose the goal and fill dragged,
 * targetPoint and targetNormal; the later stages read those fields, mostly through TargetPoint. A
 * wall leads through FlyStarting and Flying to RopeFlyFinish or RopeFlyCancel, while a loose
 * object leads through DragStarting to Yank. Both wait out a delay counted from startTime.
 */
using RopeNamespace;

namespace Game.Character.CharacterController;

/// <summary>Shoots the rope at what the crosshair of the rope points at: a wall pulls him there, anything loose comes to him.</summary>
public sealed partial class AnimationController
{
    /// <summary>
    /// ArrivalSteps is a number of frames: the flight ends once the goal is nearer than he travels
    /// in ten of them, so at 30 metres per second and 60 frames a second that is 5 metres. Hits no
    /// farther off than NearestTarget, in metres, are passed over.
    /// </summary>
    const float ButtonDelay = 0.5f, ArrivalSteps = 10, NearestTarget = 1;
    const float FarSight = 4;                           // times its length

    enum RopeShootState { FlyStarting, DragStarting, Flying, Default }

    public bool useRope, UseRopeWhileFlying;
    public int WallsLayerMask = Layers.Mask(Layers.SimpleStaticObject, Layers.ComplexStaticObject);
    public int DragLayerMask = Layers.Mask(Layers.Character, Layers.BigDynamic, Layers.SmallDynamic, Layers.ComplexStaticObject);
    public int DoNotShootThroughThisLayerMask = Layers.Mask(Layers.Terrain);
    /// <summary>
    /// Measured over the ground, not along the ray: FindTarget divides it by the level part of a
    /// direction of length one. Aimed 60 degrees up, the ray is 200 metres long; the floor of 0.1
    /// limits it to 1000.
    /// </summary>
    public float maxRopeXZDistance = 100;               // metres
    public float ropeStartForce = 1000, ropeForce = 800;
    public float flyStartDelay = 0.4f, dragDelay = 0.5f;            // seconds
    public float ropeExpandTime = 0.2f, ropeStraighteningTime = 0.2f;
    public float dragVerticalSpeedComponent = 5;
    public Vector3 targetOffset = new(0, 1, 0);
    public float cooldownTime = 1;
    public float StaminaCost = 10;
    public SceneObject[] ShootRopeButtons = [];
    public SceneObject? SprintButton;

    Rope? rope;
    RopeShootState ropeState = RopeShootState.Default;
    /// <summary>
    /// FindTarget takes the first hit that suits and gives up at terrain, so the order in which
    /// these are filled decides what he catches.
    /// </summary>
    readonly Hit[] hits = new Hit[24];
    SceneObject? dragged;
    Vector3 targetPoint, targetNormal, movingTargetOffset;
    /// <summary>
    /// Minus infinity lets the very first shot through without waiting for a cooldown.
    /// </summary>
    double cooldownStartTime = double.NegativeInfinity, startTime;
    float activateTimer;

    /// <summary>He has thrown it at nothing that it could hold, or at something too far away.</summary>
    public Action<bool>? RopeMissed;

    bool ropeIsActive => ropeState != RopeShootState.Default;

    public Rope? Rope => rope;
    public bool IsRopeFlying => ropeIsActive;
    public double RopeThrownAt => cooldownStartTime;    // seconds of game time

    /// <summary>
    /// A living dragged object is followed as it moves, with the offset kept in world axes; a
    /// flight sets dragged to null and so gets the fixed point.
    /// </summary>
    Vector3 TargetPoint => dragged.IsAlive ? dragged.Transform.Position + movingTargetOffset : targetPoint;
    Vector3 targetDirection => (TargetPoint - Transform.Position).Normalized;
    float targetDistance => Vector3.Distance(TargetPoint, Transform.Position);
    bool HasCooledDown => Clock.GameTime > cooldownStartTime + cooldownTime;

    void RopeStage()
    {
        if (!IsGliding) ResetModel();
        // StartRopeFlight sets the flag and this clears it, so the camera is put back once and
        // later modes are left alone.
        if (flyCameraEnabled && !IsGliding && (AnimOnGround || animState == AnimState.WallClimb))
        {
            CameraManager.Instance.ResetCameraMode();
            if (hasWall) CameraManager.Instance.GetCurrentCameraMode()?.SetCameraConfigMode("WallClimb");
            flyCameraEnabled = false;
        }
        ShowButtons();
        switch (ropeState)
        {
            case RopeShootState.FlyStarting: StartRopeFlight(); break;
            case RopeShootState.DragStarting: Yank(); break;
            case RopeShootState.Flying: FlyAlongRope(); break;
            case RopeShootState.Default when input.shootRope && HasCooledDown:
                if (animState == AnimState.WallClimb) JumpOffTheWall();
                ShootRope();
                break;
        }
    }

    void ShowButtons()
    {
        bool canPay = StatsManager.Instance!.stamina.Current >= StaminaCost && animState != AnimState.MoveAim;
        if (!canPay) activateTimer = 0;
        foreach (var button in ShootRopeButtons)
        {
            if (!canPay) button.IsOn = false;
            // All hidden buttons feed one timer, so they light up one after another, faster the
            // more are hidden. With three hidden, the first comes after about 0.17 seconds, the
            // next 0.25 later, the last another 0.5 later.
            if (!canPay || button.IsOn || (activateTimer += Clock.StepLength) < ButtonDelay) continue;
            button.IsOn = true;
            activateTimer = 0;
        }
    }

    // ---- the shot ------------------------------------------------------------------------------------------------------

    public void ShootRope()
    {
        if (MainAnimator.State() is not ("RopeDrag" or "Fail"))
        {
            if (!HasCooledDown) return;
            // Set before the search, so a miss costs the cooldown too, though stamina is taken
            // only for a hit.
            cooldownStartTime = Clock.GameTime;
            if (FindTarget()) return;
        }
        ropeState = RopeShootState.Default;
    }

    bool FindTarget()
    {
        var (from, way) = TargetManager.BeyondHero(
            CameraManager.Instance.Aim(TargetManager.Instance?.RopeAimPosition ?? World.Screen.Size / 2), Transform.Position);
        // A steep ray is longer, so that it reaches as far over the ground; straight up it still ends somewhere.
        float length = maxRopeXZDistance / MathF.Max(way.Level.Length(), 0.1f);
        int count = World.Physics.Queries.RayAll(from, way, length, hits, WallsLayerMask | DragLayerMask | DoNotShootThroughThisLayerMask, rbody);
        Transform.Rotation = Rotations.Looking(way.Level) ?? Transform.Rotation;
        PointSoundManager.Instance?.PlaySoundAtPoint(Transform.Position, TypeOfSound.RopeShoot);
        for (int i = 0; i < count; i++)
        {
            var hit = hits[i];
            if (hit.Collider.IsTrigger) continue;
            // Terrain hides whatever lies behind it, so the search ends here and counts as a miss.
            if (InMask(hit.Collider.Layer, DoNotShootThroughThisLayerMask)) break;
            if (hit.Object.Tag == "Player" || Vector3.Distance(hit.Point, Transform.Position) <= NearestTarget) continue;
            // A lamp post holds nobody; it comes along.
            bool isLoose = hit.Object.Find<PseudoDynamicObject>() is { m_Config.IsRooted: false };
            // Some layers are in both masks. What is loose or too flat to climb can therefore
            // still be dragged below; a hit that suits neither way is skipped and the next one is
            // tried.
            if (!IsSuperFlying && EnableClimbWalls && !isLoose && InMask(hit.Collider.Layer, WallsLayerMask) && IsClimbAngle(hit.Normal))
            {
                (dragged, targetPoint, targetNormal) = (null, hit.Point - targetOffset, hit.Normal);
                // The rope goes to the hit itself, while he steers for targetPoint, which the
                // default offset puts a metre lower.
                rope?.ShootTarget(hit.Point, ropeExpandTime, ropeStraighteningTime);
                BeginFlight();
                return true;
            }
            if (!InMask(hit.Collider.Layer, DragLayerMask) || animState == AnimState.WallClimb || IsGliding) continue;
            (dragged, movingTargetOffset) = (hit.Object, hit.Point - hit.Object.Transform.Position);
            rope?.ShootMovingTarget(dragged.Transform, movingTargetOffset, ropeExpandTime, ropeStraighteningTime);
            PayForRope(RopeShootState.DragStarting, shootRopeDrag);
            return true;
        }
        rope?.ShootFail(way, length, ropeExpandTime, ropeStraighteningTime);
        if (AnimOnGround || IsSuperFlying) MainAnimator[ropeFail] = 1;
        // True tells the listener that something was there but out of reach, false that there was
        // nothing to hold.
        RopeMissed.Raise(IsTooFar(from, way, length));
        return false;
    }

    /// <summary>Far away only the look of houses is there.</summary>
    bool IsTooFar(Vector3 from, Vector3 way, float length)
        => World.Physics.Queries.Ray(from, way, length * FarSight, out var end, WallsLayerMask | DoNotShootThroughThisLayerMask, rbody,
            withTriggers: false) ? end.Distance > length && InMask(end.Collider.Layer, WallsLayerMask)
            : World.Graphics.ShowsHouse(from + way * length, from + way * length * FarSight);

    /// <summary>
    /// Shifts the layer's bit down to the lowest place: layer 3 in mask 8 gives 1, layer 4 gives 0.
    /// </summary>
    static bool InMask(int layer, int mask) => (mask >> (layer & 31) & 1) != 0;

    void PayForRope(RopeShootState state, int trigger)
    {
        StatsManager.Instance!.stamina.SetAmount(-StaminaCost);
        (ropeState, startTime) = (state, Clock.GameTime);
        MainAnimator[trigger] = 1;
    }

    // ---- flying to a wall ----------------------------------------------------------------------------------------------

    void BeginFlight()
    {
        const float hop = 10;               // metres per second
        // With no gravity to slow it, the hop can lift him about 4 metres in the 0.4 seconds
        // before the rope pulls.
        rbody.FeelsGravity = false;
        PayForRope(RopeShootState.FlyStarting, shootRopeFly);
        if (!AnimOnGround) return;
        velocity.Y = hop;
        AnimOnGround = false;
        walker?.IsOn = false;
        JumpEvent.Raise();
    }

    void StartRopeFlight()
    {
        if (Clock.GameTime <= startTime + flyStartDelay) return;
        // He met a wall while waiting, so he climbs that one. The trigger is cleared, or the
        // flying clip could still start on the wall.
        if (hasWall)
        {
            MainAnimator[shootRopeFly] = 0;
            animState = AnimState.WallClimb;
            ForgetLastWall();
            EndRope();
            return;
        }
        velocity = Vector3.Zero;
        CameraManager.Instance.SetMode(Modes2.Type.Fly, fastTranslation: true)?.SetCameraConfigMode("Default");
        flyCameraEnabled = true;
        // One impulse gets him going; FlyAlongRope then adds ropeForce in each call.
        rbody.Add(Push.Impulse, targetDirection * ropeStartForce);
        ropeState = RopeShootState.Flying;
    }

    void FlyAlongRope()
    {
        Transform.Rotation = Rotations.Looking(targetDirection) ?? Transform.Rotation;
        rbody.Add(Push.Force, targetDirection * ropeForce);
        weaponController?.PutAway();
        // Within half a metre of the goal's height he drops his vertical speed, so that he doesn't
        // shoot past it.
        if (MathF.Abs(TargetPoint.Y - Transform.Position.Y) < 0.5f) velocity = velocity.Level;
        if (AnimOnGround || hasWall || input.jump) RopeFlyCancel();
        else if (targetDistance < rbody.Velocity.Length() * Clock.FrameTime * ArrivalSteps) RopeFlyFinish();
        else if (input.shootRope && HasCooledDown) RopeFlyReshoot();
    }

    public void RopeFlyReshoot()
    {
        // ShootRope leaves the state alone when it returns for the cooldown, so the old flight has
        // to be ended here first.
        ropeState = RopeShootState.Default;
        ShootRope();
    }

    public void RopeFlyFinish()
    {
        const float fromWall = 0.5f;        // metres
        velocity = rbody.Velocity = Vector3.Zero;
        animState = AnimState.WallClimb;
        climbingSensors?.EnableSensors();           // he may have pushed himself off the last wall just now
        ForgetLastWall();
        // The normal points away from the wall: he is set half a metre in front of it and then
        // turned to face it.
        CarryTo(targetPoint + targetNormal * fromWall, overEdge: false);
        Transform.Rotation = Rotations.Looking(-targetNormal) ?? Transform.Rotation;
        EndRope();
    }

    public void RopeFlyCancel()
    {
        // In flight he is tilted along the rope; this keeps his heading and sets him level again.
        Transform.Rotation = Rotations.Looking(Transform.Forward.Level) ?? Transform.Rotation;
        EndRope();
    }

    void EndRope()
    {
        ropeState = RopeShootState.Default;
        rope?.Disable();
    }

    /// <summary>Something came between him and his goal.</summary>
    void ArriveOn(Contact contact)
    {
        // Other contacts don't disturb the flight. A wall's contact replaces the goal, so he
        // clings where he touched it, not where he aimed. Whether he is flying at all is for the
        // caller to check.
        if (!InMask(contact.Other.Layer, WallsLayerMask)) return;
        (targetPoint, targetNormal) = (contact.Point, contact.Normal);
        if (IsClimbAngle(contact.Normal)) RopeFlyFinish();
        else RopeFlyCancel();
    }

    // ---- pulling something here ----------------------------------------------------------------------------------------

    void Yank()
    {
        if (Clock.GameTime <= startTime + dragDelay) return;
        rope?.Decrease();
        ropeState = RopeShootState.Default;
        // The object may have gone during the delay; then the rope comes back empty.
        if (dragged.IsAlive)
            new RopePull(player!) { dragVerticalSpeedComponent = dragVerticalSpeedComponent }.Drag(dragged, movingTargetOffset, targetDirection,
                targetDistance);
        // Cleared only after the pull, because targetDirection and targetDistance read it through
        // TargetPoint.
        dragged = null;
    }
}
