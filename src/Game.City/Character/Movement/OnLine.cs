using RopeNamespace;

namespace Game.Character.CharacterController;

/// <summary>Throws the line at what its crosshair points at: a wall pulls him there, anything loose comes to him.</summary>
sealed class OnLine(AnimationController hero) : Movement(hero)
{
    const float ButtonDelay = 0.5f, ArrivalSteps = 10;
    const float Falls = 4;                              // metres per second
    const float Far = 40;                               // metres

    enum Stage { Thrown, Pulls, Flies, None }

    public float FirstPull = 1000, Pull = 800;
    public float FlightDelay = 0.4f, PullDelay = 0.5f;  // seconds
    public float ExpandTime = 0.2f, StraighteningTime = 0.2f;
    public float Lift = 5;                              // metres per second upwards, for what comes to him
    public float Cooldown = 1, Cost = 5;                // seconds; breath, and from the ground that of a leap
    public SceneObject[] Buttons = [];

    Stage stage = Stage.None;
    SceneObject? dragged, wall;
    Vector3 target, targetNormal, targetOffset, wallStood;
    double since, flownUntil = double.NegativeInfinity;
    float buttonTimer;
    bool stillCrouches, letsGo;             // the key for that, since before the throw
    bool isFar;

    public Rope? Rope;

    public LineTargets Targets { get; } = new(hero);
    public LineEnds Ends { get; } = new(hero);

    public double ThrownAt { get; private set; } = double.NegativeInfinity;

    public bool IsOn => stage != Stage.None;

    /// <summary>To a wall. The one that he strikes ends it, and is felt only then.</summary>
    public bool Carries => stage == Stage.Flies || Clock.GameTime < flownUntil + 0.1;

    /// <summary>So long that he can read how to get off before.</summary>
    public bool CarriesFar => Carries && isFar;

    public bool IsReady => HasCooledDown && HasBreath;

    /// <summary>Whoever leaps from the roofs out of breath saves his life with the last of it.</summary>
    public bool HasBreath => StatsManager.Instance!.stamina.Current >= Cost || SavesHim;

    /// <summary>He falls deep, or did a moment ago, and has just read that the line would catch him.</summary>
    bool SavesHim => FallsDeep || IsInTheAir && Hero.Lifeline.IsPromised;

    bool IsInTheAir => !Hero.AnimOnGround && !Hero.IsWallClimbing && !IsOn;

    Vector3 Target => dragged.IsAlive ? dragged.Transform.Position + targetOffset : target;
    Vector3 Way => (Target - Transform.Position).Normalized;
    float Distance => Vector3.Distance(Target, Transform.Position);
    bool HasCooledDown => Clock.GameTime > ThrownAt + Cooldown;

    public override void Step()
    {
        stillCrouches &= Input.crouch;
        letsGo |= Input.crouch && !stillCrouches;           // also before it pulls
        if (!Hero.AnimOnGround && !Hero.IsSwimming) Hero.Air.Fall();
    }

    /// <summary>The cabins of the fair's wheel go on while he is on his way.</summary>
    void FollowWall()
    {
        if (!wall.IsAlive) return;
        var way = wall.Transform.Position - wallStood;
        if (way == Vector3.Zero) return;
        (target, wallStood) = (target + way, wallStood + way);
        Rope?.Shift(way);
    }

    /// <summary>Whatever he does besides, he may throw it, or pull at it.</summary>
    public void Use()
    {
        FollowWall();
        if (!Hero.IsGliding) Hero.ResetModel();
        if (Hero.HasFlightCamera && !Hero.IsGliding && (Hero.AnimOnGround || Hero.IsWallClimbing))
        {
            CameraManager.Instance.ResetCameraMode();
            if (Hero.hasWall) CameraManager.Instance.GetCurrentCameraMode()?.SetCameraConfigMode("WallClimb");
            Hero.HasFlightCamera = false;
        }
        ShowButtons();
        switch (stage)
        {
            case Stage.Thrown: StartFlight(); break;
            case Stage.Pulls: Yank(); break;
            case Stage.Flies: Fly(); break;
            case Stage.None when Input.shootRope && HasCooledDown:
                if (Hero.IsWallClimbing && !Targets.HasWall)            // then he had better hold on
                {
                    Miss();
                    break;
                }
                if (Hero.IsWallClimbing) Hero.Wall.LeapOff();
                Throw();
                break;
        }
    }

    void ShowButtons()
    {
        bool canPay = HasBreath && State != AnimState.MoveAim;
        if (!canPay) buttonTimer = 0;
        foreach (var button in Buttons)
        {
            if (!canPay) button.IsOn = false;
            if (!canPay || button.IsOn || (buttonTimer += Clock.StepLength) < ButtonDelay && !FallsDeep) continue;
            button.IsOn = true;
            buttonTimer = 0;
        }
    }

    // ---- the throw -----------------------------------------------------------------------------------------------------

    public void Throw()
    {
        if (Animator.State() is not ("RopeDrag" or "Fail"))
        {
            if (!HasCooledDown) return;
            ThrownAt = Clock.GameTime;
            if (FindTarget()) return;
        }
        stage = Stage.None;
    }

    /// <summary>What a throw would take now, and whether it pulls him there. A sign shows it.</summary>
    public (Vector3 Place, bool Holds)? Next
        => stage is Stage.None or Stage.Flies && Finds(out var hit, out bool holds) && (holds || !IsOn) ? (hit.Point, holds) : null;

    bool Finds(out Hit hit, out bool holds)
    {
        var (from, way) = Targets.Aim;
        holds = true;
        // In a bad fall nothing loose is of any use.
        return IsInTheAir && SavesHim && Hero.Lifeline.Finds(out hit)
            || Targets.Finds(from, way, out hit, out holds) || IsInTheAir && Velocity.Y < -Falls && (holds = Hero.Lifeline.Finds(out hit));
    }

    bool FindTarget()
    {
        bool finds = Finds(out var hit, out bool holds);
        Transform.Rotation = Rotations.Looking(Targets.Aim.Way.Level) ?? Transform.Rotation;
        PointSoundManager.Instance?.PlaySoundAtPoint(Transform.Position, TypeOfSound.RopeShoot);
        if (finds) Take(hit, holds);
        else Miss();
        return finds;
    }

    void Miss()
    {
        var (from, way) = Targets.Aim;
        float length = Targets.LengthAlong(way);
        ThrownAt = Clock.GameTime;
        Rope?.ShootFail(way, length, ExpandTime, StraighteningTime);
        if (Hero.AnimOnGround || Hero.IsSuperFlying) Animator[AnimationController.ropeFail] = 1;
        Hero.RopeMissed.Raise(Targets.WhyItMissed(from, way, length));
    }

    void Take(in Hit hit, bool holds)
    {
        if (holds)
        {
            (dragged, target, targetNormal) = (null, Ends.FeetBelow(hit), hit.Normal);
            (wall, wallStood) = (hit.Object, hit.Object.Transform.Position);
            Rope?.ShootTarget(hit.Point, ExpandTime, StraighteningTime);
            CameraManager.Instance.AimLine();
            Hero.Begin(this);
            return;
        }
        (dragged, targetOffset) = (hit.Object, hit.Point - hit.Object.Transform.Position);
        Rope?.ShootMovingTarget(dragged.Transform, targetOffset, ExpandTime, StraighteningTime);
        Pay(Stage.Pulls, AnimationController.shootRopeDrag);
    }

    void Pay(Stage next, int trigger)
    {
        StatsManager.Instance!.stamina.SetAmount(-Cost);
        (stage, since) = (next, Clock.GameTime);
        Animator[trigger] = 1;
    }

    // ---- flying to a wall ----------------------------------------------------------------------------------------------

    /// <summary>It holds; in a moment it pulls him.</summary>
    public override void Enter()
    {
        const float hop = 10;               // metres per second
        (stillCrouches, letsGo) = (true, false);
        Hero.Leap.Forget();
        if (State == AnimState.Jump) State = AnimState.Move;
        Body.FeelsGravity = false;
        Pay(Stage.Thrown, AnimationController.shootRopeFly);
        if (!Hero.AnimOnGround) return;
        Velocity.Y = hop;
        Hero.LeaveGround();
        Hero.JumpEvent.Raise();
    }

    void StartFlight()
    {
        if (Clock.GameTime <= since + FlightDelay)
        {
            const float slack = 0.85f;      // share of a fall that a step leaves: or he would strike the ground before it pulls
            if (Velocity.Y < 0) Velocity.Y *= slack;
            return;
        }
        if (Ends.FindLowRoof(target, targetNormal) is { } roof) (target, targetNormal) = (roof, Vector3.UnitY);
        else if (WallAhead is { } wall)
        {
            Animator[AnimationController.shootRopeFly] = 0;
            Meet(wall.Point, wall.Normal);
            return;
        }
        Velocity = Vector3.Zero;
        CameraManager.Instance.SetMode(Modes2.Type.Fly, fastTranslation: true)?.SetCameraConfigMode("Default");
        Hero.HasFlightCamera = true;
        Body.Add(Push.Impulse, Way * FirstPull);
        (stage, isFar) = (Stage.Flies, Distance > Far);
    }

    void Fly()
    {
        Transform.Rotation = Rotations.Looking(Way) ?? Transform.Rotation;
        Body.Add(Push.Force, Way * Pull);
        Hero.Weapons?.PutAway();
        if (MathF.Abs(Target.Y - Transform.Position.Y) < 0.5f) Velocity = Velocity.Level;
        if (letsGo) LetGo();
        else if (Hero.AnimOnGround || Input.jump && !ArrivesSoon) Cancel();
        else if (WallAhead is { } wall) Meet(wall.Point, wall.Normal);
        else if (Distance < Body.Velocity.Length() * Clock.FrameTime * ArrivalSteps) Finish();
        else if (Input.shootRope && HasCooledDown && Targets.HasWall) ThrowAnew();
        else SwingPastPosts();
    }

    /// <summary>As on a wall. He means what lies below him, and would be carried far past it.</summary>
    void LetGo()
    {
        const float fastest = 8;            // metres per second over the ground
        Cancel();
        var level = Body.Velocity.Level;
        Velocity = Body.Velocity = (level * MathF.Min(1, fastest / MathF.Max(level.Length(), fastest))) with { Y = Body.Velocity.Y };
    }

    /// <summary>
    /// The key for a leap lets go of the line, too, and he flies on. But whoever presses it just before the wall means to get up there, and would slide
    /// along it and past its corner.
    /// </summary>
    bool ArrivesSoon => Distance < Body.Velocity.Length() * 0.6f;       // seconds

    /// <summary>Close before him.</summary>
    Hit? WallAhead => Hero.hasWall && Hero.Wall.Sensors is { IsBeforePost: false, Wall: var wall } ? wall : null;

    /// <summary>A palm or a lamp stands in many a way, and whoever struck it would fall beside it.</summary>
    void SwingPastPosts()
    {
        const float soon = 0.5f, close = 0.1f, width = 0.45f, clear = 0.3f, fastest = 7;            // seconds; metres; metres per second
        var speed = Body.Velocity;
        var middle = Transform.Position + Vector3.UnitY * Capsule.Height / 2;
        if (!Queries.Sweep(middle, width, speed.Normalized, MathF.Min(speed.Length() * soon, Distance), out var post, Targets.Walls, Body, withTriggers: false)
            || !ClimbingSensors.IsPost(post.Collider)) return;
        var right = Vector3.Cross(Vector3.UnitY, speed.Level.Normalized);
        float aside = Vector3.Dot(right, middle - post.Collider.Bounds.Centre), side = aside < 0 ? -1 : 1;
        float way = post.Collider.Bounds.Size.Level.Length() / 2 + Capsule.Radius + clear - MathF.Abs(aside);
        float wanted = MathF.Min(way / MathF.Max(post.Distance / speed.Length(), close), fastest), has = Vector3.Dot(right, speed) * side;
        if (way > 0 && has < wanted) Body.Add(Push.VelocityChange, right * side * (wanted - has));
    }

    public void ThrowAnew()
    {
        Hero.Begin(Hero.Air);
        Throw();
    }

    public void Finish()
    {
        const float fromWall = 0.5f;        // metres
        Velocity = Body.Velocity = Vector3.Zero;
        if (!Hero.IsClimbAngle(targetNormal))
        {
            Land(target);
            return;
        }
        var place = target + targetNormal * fromWall;
        if (Ends.FindFloor(place, targetNormal) is { } floor)
        {
            Land(floor);
            return;
        }
        if (!Ends.HasHold(place, targetNormal))
        {
            var hook = target + Ends.Below;
            if (TakesHold(hook, targetNormal)) place = target + targetNormal * fromWall;
            else if (LandsOnRoof(hook)) return;
        }
        if (!Ends.IsOnThisSide(place))                      // in a corner of rock
        {
            Cancel();
            return;
        }
        Hero.Begin(Hero.Wall);
        Hero.Wall.Sensors?.EnableSensors();         // he may have pushed himself off the last wall just now
        Hero.Lift.To(place, overEdge: false);
        Transform.Rotation = Rotations.Looking(-targetNormal) ?? Transform.Rotation;
    }

    void Land(Vector3 place, bool overEdge = false)
    {
        Cancel();
        Hero.Lift.To(place, overEdge);
    }

    bool LandsOnRoof(Vector3 edge)
    {
        StandUpright();
        if (Ends.FindRoof(edge) is not { } roof) return false;
        Land(roof, overEdge: true);
        return true;
    }

    bool TakesHold(Vector3 point, Vector3 normal)
    {
        if (Ends.FindHold(point, normal, Way) is not { } hold) return false;
        (target, targetNormal) = hold;
        return true;
    }

    void StandUpright() => Transform.Rotation = Rotations.Looking(Transform.Forward.Level) ?? Transform.Rotation;

    public void Cancel()
    {
        StandUpright();
        if (IsNow) Hero.Begin(Hero.Air);
        else Drop();
    }

    public override void Exit() => Drop();

    public void Drop()
    {
        if (stage == Stage.Flies) flownUntil = Clock.GameTime;
        stage = Stage.None;
        Rope?.Disable();
    }

    public void Touch(Contact contact)
    {
        if (stage == Stage.Flies && Targets.IsWall(contact.Other.Layer) && !ClimbingSensors.IsPost(contact.Other)) Meet(contact.Point, contact.Normal);
    }

    /// <summary>Something came between him and his goal. At whatever slant he flies, a wall holds him.</summary>
    void Meet(Vector3 point, Vector3 normal)
    {
        if (!TakesHold(point, normal))
        {
            (target, targetNormal) = (point, normal);
            if (LandsOnRoof(point)) return;
        }
        if (Hero.IsClimbAngle(targetNormal))
        {
            Finish();
            return;
        }
        Velocity = Body.Velocity = Vector3.Zero;            // or he would slide over the roof and off it
        Cancel();
    }

    // ---- pulling something here ----------------------------------------------------------------------------------------

    void Yank()
    {
        if (Clock.GameTime <= since + PullDelay) return;
        Rope?.Decrease();
        stage = Stage.None;
        if (dragged.IsAlive)
            new RopePull(Hero.Player!) { dragVerticalSpeedComponent = Lift }.Drag(dragged, targetOffset, Way, Distance);
        dragged = null;
    }
}
