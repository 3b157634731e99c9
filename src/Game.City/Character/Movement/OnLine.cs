using RopeNamespace;

namespace Game.Character.CharacterController;

/// <summary>Throws the line at what its crosshair points at: a wall pulls him there, anything loose comes to him.</summary>
sealed class OnLine(AnimationController hero) : Movement(hero)
{
    const float ButtonDelay = 0.5f, ArrivalSteps = 10, NearestTarget = 1;
    const float Falls = 4;                              // metres per second
    const float FarSight = 4;                           // times its length
    const float Far = 40;                               // metres

    enum Stage { Thrown, Pulls, Flies, None }

    public int Walls = Layers.Mask(Layers.SimpleStaticObject, Layers.ComplexStaticObject, Layers.Terrain);
    public int Draggable = Layers.Mask(Layers.Character, Layers.BigDynamic, Layers.SmallDynamic, Layers.ComplexStaticObject);
    public int Stops = Layers.Mask(Layers.Terrain);
    public float Length = 100;                          // metres over the ground
    public float FirstPull = 1000, Pull = 800;
    public float FlightDelay = 0.4f, PullDelay = 0.5f;  // seconds
    public float ExpandTime = 0.2f, StraighteningTime = 0.2f;
    public float Lift = 5;                              // metres per second upwards, for what comes to him
    public Vector3 Below = new(0, 1, 0);                // the hook, where he arrives
    public float Cooldown = 1, Cost = 5;                // seconds; breath, and from the ground that of a leap
    public SceneObject[] Buttons = [];

    readonly Hit[] hits = new Hit[24];
    Stage stage = Stage.None;
    SceneObject? dragged, wall;
    Vector3 target, targetNormal, targetOffset, wallStood;
    double since, flownUntil = double.NegativeInfinity;
    float buttonTimer;
    bool stillCrouches, letsGo;             // the key for that, since before the throw
    bool isFar;

    public Rope? Rope;
    public double ThrownAt { get; private set; } = double.NegativeInfinity;

    public bool IsOn => stage != Stage.None;

    /// <summary>To a wall. The one that he strikes ends it, and is felt only then.</summary>
    public bool Carries => stage == Stage.Flies || Clock.GameTime < flownUntil + 0.1;

    /// <summary>So long that he can read how to get off before.</summary>
    public bool CarriesFar => Carries && isFar;

    public bool IsReady => HasCooledDown && StatsManager.Instance!.stamina.Current >= Cost;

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
                if (Hero.IsWallClimbing && !HasWall)            // then he had better hold on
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
        bool canPay = StatsManager.Instance!.stamina.Current >= Cost && State != AnimState.MoveAim;
        if (!canPay) buttonTimer = 0;
        foreach (var button in Buttons)
        {
            if (!canPay) button.IsOn = false;
            if (!canPay || button.IsOn || (buttonTimer += Clock.StepLength) < ButtonDelay) continue;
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

    bool FindTarget()
    {
        var (from, way) = Aim;
        var (lifeline, isInTheAir) = (Hero.Lifeline, !Hero.AnimOnGround);
        bool holds = true;
        // In a bad fall nothing loose is of any use.
        bool finds = isInTheAir && (Hero.Player is { FallsDeep: true } || lifeline.IsPromised) && lifeline.Finds(out var hit)
            || Finds(from, way, out hit, out holds) || isInTheAir && Velocity.Y < -Falls && (holds = lifeline.Finds(out hit));
        Transform.Rotation = Rotations.Looking(way.Level) ?? Transform.Rotation;
        PointSoundManager.Instance?.PlaySoundAtPoint(Transform.Position, TypeOfSound.RopeShoot);
        if (finds) Take(hit, holds);
        else Miss();
        return finds;
    }

    void Miss()
    {
        var (from, way) = Aim;
        float length = LengthAlong(way);
        ThrownAt = Clock.GameTime;
        Rope?.ShootFail(way, length, ExpandTime, StraighteningTime);
        if (Hero.AnimOnGround || Hero.IsSuperFlying) Animator[AnimationController.ropeFail] = 1;
        Hero.RopeMissed.Raise(WhyItMissed(from, way, length));
    }

    /// <summary>A steep ray is longer, so that it reaches as far over the ground; straight up it still ends somewhere.</summary>
    float LengthAlong(Vector3 way) => Length / MathF.Max(way.Level.Length(), 0.1f);

    internal (Vector3 From, Vector3 Way) Aim
        => TargetManager.BeyondHero(CameraManager.Instance.Aim(TargetManager.Instance?.RopeAimPosition ?? World.Screen.Size / 2), Transform.Position);

    /// <summary>Whether a throw would find something now; the crosshair shows it.</summary>
    public bool HasTarget => Aim is var (from, way) && Finds(from, way, out _, out _);

    /// <summary>Where he looks. An awning, a cornice or the air beside a house holds nobody, but the wall next to it does.</summary>
    internal bool Finds(Vector3 from, Vector3 way, out Hit hit, out bool holds, bool wallsOnly = false)
    {
        const float beside = 0.05f;         // of its length
        if (Finds(from, way, LengthAlong(way), wallsOnly, out hit, out holds)) return true;
        Vector3 right = Vector3.Cross(Vector3.UnitY, way).Normalized * beside, up = Vector3.Cross(way, right);
        foreach (var aside in (ReadOnlySpan<Vector3>)[-up, right, -right, up])
        {
            var near = (way + aside).Normalized;
            if (Finds(from, near, LengthAlong(near), wallsOnly: true, out hit, out holds)) return true;
        }
        return false;
    }

    /// <param name="holds">It pulls him there, or comes to him.</param>
    internal bool Finds(Vector3 from, Vector3 way, float length, bool wallsOnly, out Hit hit, out bool holds)
    {
        (hit, holds) = (default, false);
        int count = Queries.RayAll(from, way, length, hits, Walls | Draggable | Stops, Body);
        for (int i = 0; i < count; i++)
        {
            hit = hits[i];
            if (hit.Collider.IsTrigger) continue;
            if (IsGround(hit)) return false;
            if (hit.Object.Tag == "Player" || Vector3.Distance(hit.Point, Transform.Position) <= NearestTarget) continue;
            // A lamp post holds nobody; it comes along. Whoever held on to a tree would slip off its tip.
            bool isLoose = hit.Object.Find<PseudoDynamicObject>() is { m_Config.IsRooted: false };
            if (!isLoose && ClimbingSensors.IsPost(hit.Collider) || ClimbingSensors.IsUnderBeam(hit)) continue;
            holds = !Hero.IsSuperFlying && Hero.EnableClimbWalls && !isLoose
                && IsIn(hit.Collider.Layer, Walls) && Hero.IsClimbAngle(hit.Normal) && IsBare(hit);
            if (holds || !wallsOnly && IsIn(hit.Collider.Layer, Draggable) && RopePull.Moves(hit.Object) && !Hero.IsWallClimbing && !Hero.IsGliding) return true;
        }
        return false;
    }

    /// <summary>An awning ends before the wall behind it. A ceiling doesn't, and within it nobody can hold on.</summary>
    bool IsBare(in Hit wall)
    {
        const float before = 0.05f, hook = 0.02f;           // metres
        return Hero.Wall.IsFree(wall.Point + wall.Normal * before, hook);
    }

    void Take(in Hit hit, bool holds)
    {
        if (holds)
        {
            (dragged, target, targetNormal) = (null, FeetBelow(hit), hit.Normal);
            (wall, wallStood) = (hit.Object, hit.Object.Transform.Position);
            Rope?.ShootTarget(hit.Point, ExpandTime, StraighteningTime);
            Hero.Begin(this);
            return;
        }
        (dragged, targetOffset) = (hit.Object, hit.Point - hit.Object.Transform.Position);
        Rope?.ShootMovingTarget(dragged.Transform, targetOffset, ExpandTime, StraighteningTime);
        Pay(Stage.Pulls, AnimationController.shootRopeDrag);
    }

    /// <summary>On the wall itself, which may lean.</summary>
    Vector3 FeetBelow(in Hit hands)
    {
        var down = hands.Normal * hands.Normal.Y - Vector3.UnitY;
        return hands.Point + down / -down.Y * Below.Y;
    }

    /// <summary>Far away only the look of houses is there.</summary>
    RopeMiss WhyItMissed(Vector3 from, Vector3 way, float length)
    {
        if (!Queries.Ray(from, way, length * FarSight, out var end, Walls | Stops, Body, withTriggers: false))
            return World.Graphics.DistanceToHouse(from + way * length, from + way * length * FarSight) is { } more ? new(MissReason.TooFar, more) : default;
        if (end.Distance > length) return IsIn(end.Collider.Layer, Walls) && !IsGround(end) ? new(MissReason.TooFar, end.Distance - length) : default;
        return new(IsIn(end.Collider.Layer, Stops) ? MissReason.Ground : MissReason.Flat);
    }

    /// <summary>Quays and cliffs are walls, kerbs are not.</summary>
    bool IsGround(in Hit hit) => IsIn(hit.Collider.Layer, Stops) && (!Hero.IsClimbAngle(hit.Normal) || IsKerb(hit));

    bool IsKerb(in Hit hit)
    {
        const float high = 0.5f, aside = 0.1f;              // metres
        var before = hit.Point + hit.Normal * aside;
        return Queries.Ray(before, -Vector3.UnitY, high, out _, Stops, Body, withTriggers: false)
            && !Queries.Ray(before + Vector3.UnitY * high, -hit.Normal, 2 * aside, out _, Stops, Body, withTriggers: false);
    }

    static bool IsIn(int layer, int mask) => (mask >> (layer & 31) & 1) != 0;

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
        if (FindLowRoof() is { } roof) (target, targetNormal) = (roof, Vector3.UnitY);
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

    /// <summary>The hop has taken him above the hut or crate close before him: he lands on it, and doesn't dive to the foot of its wall.</summary>
    Vector3? FindLowRoof()
    {
        const float near = 8, high = 3, inside = 0.9f, clears = 0.4f;       // metres; the second one above the hook
        var hook = target + Below;
        if ((hook - Transform.Position).Level.Length() > near) return null;
        var above = (hook - targetNormal.Level.Normalized * inside) with { Y = Transform.Position.Y };
        return Queries.Ray(above, -Vector3.UnitY, above.Y - hook.Y, out var roof, Walls, Body, withTriggers: false) && roof.Point.Y < hook.Y + high
            && !Hero.IsClimbAngle(roof.Normal) && Hero.Wall.IsFree(roof.Point + Vector3.UnitY, Capsule.Radius)
            && !Queries.Line(Transform.Position, above, out _, Walls, Body, withTriggers: false) ? roof.Point + Vector3.UnitY * clears : null;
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
        else if (Input.shootRope && HasCooledDown && HasWall) ThrowAnew();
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
        if (!Queries.Sweep(middle, width, speed.Normalized, MathF.Min(speed.Length() * soon, Distance), out var post, Walls, Body, withTriggers: false)
            || !ClimbingSensors.IsPost(post.Collider)) return;
        var right = Vector3.Cross(Vector3.UnitY, speed.Level.Normalized);
        float aside = Vector3.Dot(right, middle - post.Collider.Bounds.Centre), side = aside < 0 ? -1 : 1;
        float way = post.Collider.Bounds.Size.Level.Length() / 2 + Capsule.Radius + clear - MathF.Abs(aside);
        float wanted = MathF.Min(way / MathF.Max(post.Distance / speed.Length(), close), fastest), has = Vector3.Dot(right, speed) * side;
        if (way > 0 && has < wanted) Body.Add(Push.VelocityChange, right * side * (wanted - has));
    }

    /// <summary>Whoever falls presses twice: the line that holds him isn't given up for nothing.</summary>
    bool HasWall => Aim is var (from, way) && Finds(from, way, out _, out bool holds) && holds;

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
            Cancel();
            Hero.Lift.To(target, overEdge: false);
            return;
        }
        var place = target + targetNormal * fromWall;
        if (FindFloor(place) is { } floor)
        {
            Cancel();
            Hero.Lift.To(floor, overEdge: false);
            return;
        }
        if (!HasHold(place))
        {
            if (FindHold(target + Below, targetNormal)) place = target + targetNormal * fromWall;
            else if (HangsInTheAir() && FindRoof(target + Below) is { } roof)
            {
                Cancel();
                Hero.Lift.To(roof, overEdge: true);
                return;
            }
        }
        Hero.Begin(Hero.Wall);
        Hero.Wall.Sensors?.EnableSensors();         // he may have pushed himself off the last wall just now
        Hero.Lift.To(place, overEdge: false);
        Transform.Rotation = Rotations.Looking(-targetNormal) ?? Transform.Rotation;
    }

    /// <summary>
    /// At the foot of a wall he stands: below the hook there is no room for him. And before a parapet: whoever took it for a wall would climb over it,
    /// and off the roof.
    /// </summary>
    Vector3? FindFloor(Vector3 place)
    {
        const float knee = 0.5f, deepest = 0.8f;                // metres; the last one below the place
        if (!Queries.Ray(place + Below + Vector3.UnitY * knee, -Vector3.UnitY, Below.Y + knee + deepest, out var floor, Layers.Ground, Body, withTriggers: false)
            || Hero.IsClimbAngle(floor.Normal)) return null;
        return (floor.Point.Y > place.Y || !HasHold(place)) && IsOnThisSide(floor.Point) ? floor.Point : null;
    }

    /// <summary>Rock that hangs over has a top, too, but behind the wall of its hall.</summary>
    bool IsOnThisSide(Vector3 floor)
    {
        var chest = floor + Vector3.UnitY;
        return !Queries.Line(Transform.Position with { Y = chest.Y }, chest, out _, Walls, Body, withTriggers: false);
    }

    bool HasHold(Vector3 feet)
    {
        const float reach = 2;              // metres
        return Hero.Wall.Sensors?.FindHold(feet, -targetNormal, reach) != null;
    }

    public void Cancel()
    {
        Transform.Rotation = Rotations.Looking(Transform.Forward.Level) ?? Transform.Rotation;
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
        if (stage == Stage.Flies && IsIn(contact.Other.Layer, Walls) && !ClimbingSensors.IsPost(contact.Other)) Meet(contact.Point, contact.Normal);
    }

    /// <summary>Something came between him and his goal. At whatever slant he flies, a wall holds him.</summary>
    void Meet(Vector3 point, Vector3 normal)
    {
        if (!FindHold(point, normal))
        {
            (target, targetNormal) = (point, normal);
            if (HangsInTheAir() && FindRoof(point) is { } roof)
            {
                Cancel();
                Hero.Lift.To(roof, overEdge: true);
                return;
            }
        }
        if (Hero.IsClimbAngle(targetNormal))
        {
            Finish();
            return;
        }
        Velocity = Body.Velocity = Vector3.Zero;            // or he would slide over the roof and off it
        Cancel();
    }

    bool HangsInTheAir()
    {
        const float step = 1.5f;            // metres
        return !Queries.Ray(Transform.Position + Vector3.UnitY, -Vector3.UnitY, 1 + step, out _, Layers.Ground, Body, withTriggers: false);
    }

    /// <summary>
    /// Whoever only brushes a parapet, or eaves, pulls himself up there, or he would fall down beside it: before him, beside him, or on the roof that he
    /// has just crossed.
    /// </summary>
    Vector3? FindRoof(Vector3 edge)
    {
        const float arm = 0.9f, lower = 1.2f;               // metres
        Transform.Rotation = Rotations.Looking(Transform.Forward.Level) ?? Transform.Rotation;
        var (ahead, right) = (Transform.Forward, Transform.Right);
        foreach (float below in (ReadOnlySpan<float>)[lower, 0])
            foreach (var way in (ReadOnlySpan<Vector3>)[ahead, right, -right, -ahead])
            {
                var place = edge + way * arm - Vector3.UnitY * below;
                if (Hero.Wall.FindFloorAbove(ref place)) return place;
            }
        return null;
    }

    /// <summary>Whoever strikes a corner, a sill or the top of a wall holds on beside it or below: at the edge itself his hands would miss it.</summary>
    bool FindHold(Vector3 point, Vector3 normal)
    {
        const float reach = 1, aside = 0.4f, lower = 0.7f;             // metres
        var into = (Hero.IsClimbAngle(normal) ? -normal : Way).Level.Normalized;
        var across = Vector3.Cross(Vector3.UnitY, into) * aside;
        for (int step = 0; step <= 2; step++)
            foreach (int side in (ReadOnlySpan<int>)[0, 1, -1])
            {
                var feet = (point - into * reach + across * side) with { Y = Transform.Position.Y - step * lower };
                if (Hero.Wall.Sensors?.FindHold(feet, into, 2 * reach) is not { } wall || !Hero.IsClimbAngle(wall.Normal)) continue;
                (target, targetNormal) = (FeetBelow(wall), wall.Normal);
                return true;
            }
        return false;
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
