namespace Game.Character;

/// <summary>Keeps the camera out of walls and in front of them. Its numbers stand in the `CollisionConfig` beside it.</summary>
public sealed class CameraCollision : Component
{
    public const float DistanceToSwitchNearClipPlanes = 2, LowDistanceNearClipPlanes = 0.07f;       // metres

    internal static readonly int Breachable = Layers.Mask(Layers.ComplexStaticObject);

    const float Relief = 0.7f;              // metres that pillars and sills stand out, which have no body
    const float LeastShare = 0.75f;         // of its usual distance
    const float Shoulder = 1.2f;            // metres behind whoever takes aim with his back to a wall, as far as that gives way
    const float FromHead = 1.6f;            // the same, and aside

    static readonly PerWorld<CameraCollision?> instance = new();

    public CollisionConfig config = null!;

    Camera corvaneCamera = null!;
    TargetCollision targetCollision = null!;
    SimpleCollision simpleCollision = null!;
    SphericalCollision sphericalCollision = null!;
    VolumetricCollision volumetricCollision = null!;
    CarryingHouse hold = null!;
    float standartNeapClipPlane;
    bool isEnabled = true, isCloseToTarget;

    public static CameraCollision? Instance => instance.Living;

    internal EyeWalls Walls { get; private set; } = null!;
    internal Openings Openings { get; private set; } = null!;

    protected override void Created()
    {
        instance.Value = this;
        config = Object.Get<CollisionConfig>();
        hold = new(World);
        Walls = new(World, this, hold);
        var queries = World.Physics.Queries;
        targetCollision = new(config, queries);
        simpleCollision = new(config, queries);
        sphericalCollision = new(config, queries);
        volumetricCollision = new(config, queries);
    }

    protected override void Started()
    {
        corvaneCamera = CameraManager.Instance.CorvaneCamera!;
        corvaneCamera.Near = standartNeapClipPlane = config.GetFloat("NearClipPlane");
        Openings = new(World, corvaneCamera, Walls, hold);
    }

    internal static Body? Followed => CameraManager.Instance.CameraTarget?.Object.FindAbove<Body>();

    public void Enable(bool status) => isEnabled = status;
    public void SetCollisionConfig(string modeName) => config.SetCameraMode(modeName);

    /// <summary>
    /// Asked in every step: the free share of the way from the target's head to the point that the camera looks at, and how far from
    /// there the camera may stand.
    /// </summary>
    public void ProcessCollision(Vector3 cameraTarget, Vector3 targetHead, Vector3 dir, float distance, ref float collisionTarget,
        ref float collisionDistance)
    {
        if (!isEnabled)
        {
            (collisionTarget, collisionDistance) = (1, distance);
            return;
        }
        hold.Find();
        collisionTarget = targetCollision.CalculateTarget(targetHead, cameraTarget);
        var from = Vector3.Lerp(targetHead, cameraTarget, collisionTarget);
        collisionDistance = GetCollisionAlgorithm(config.GetSelection("CollisionAlgorithm"))!.Process(from, dir, distance);
        float seen = FreeShare(from, from - dir * collisionDistance);
        if (seen < 1) collisionDistance = MathF.Max(collisionDistance * seen - EyeWalls.Eye, config.GetFloat("MinDistance"));
        if (collisionDistance < LeastRoom) collisionDistance = MathF.Max(collisionDistance, PastHouses(from, -dir, MathF.Min(distance, LeastRoom)));
        // So close, the usual plane would cut into the hero's back.
        isCloseToTarget = collisionDistance < DistanceToSwitchNearClipPlanes;
        FitNearPlane();
    }

    /// <summary>
    /// Metres to the next wall beside a place, up to as many to the right of the picture or, below 0, to the left. What he has got out of counts as one:
    /// it would be all that he sees. So does a parapet for an eye that is lower: whoever looks up has it there.
    /// </summary>
    public float RoomBeside(Vector3 place, float most)
    {
        var way = corvaneCamera.Transform.Right.Level.Normalized * MathF.Sign(most);
        bool meets = Walls.MeetsRay(place, way, MathF.Abs(most), out var wall, Layers.Ground, isHouseWall: true, isParapet: true);
        float free = meets ? wall.Distance : MathF.Abs(most);
        return PlayerInteractionsManager.Instance?.LeftBehind is { } vehicle ? Walls.RoomBefore(vehicle.MainRigidbody, place, way, free) : free;
    }

    /// <summary>Metres to the next ceiling above a place, up to as many.</summary>
    public float RoomAbove(Vector3 place, float most)
        => Walls.MeetsRay(place, Vector3.UnitY, most, out var ceiling, Layers.Ground, isHouseWall: true) ? ceiling.Distance : most;

    /// <summary>How far the eye may stand behind him when he has gone on.</summary>
    public float FreeWay(Vector3 head, Vector3 goesOn, Vector3 dir, float distance)
    {
        if (!isEnabled) return distance;
        var from = FreePoint(head);
        from = StopAtWalls(from, from + goesOn);
        if (!Walls.Meets(from, -dir * distance, out var wall, isHouseWall: true)) return distance;
        return wall.Distance >= LeastRoom ? wall.Distance : MathF.Max(wall.Distance, PastHouses(from, -dir, MathF.Min(distance, LeastRoom)));
    }

    /// <summary>How far the eye may stand from there if houses give way.</summary>
    float PastHouses(Vector3 from, Vector3 way, float length)
    {
        if (Walls.Meets(from, way * length, out var wall)) length = wall.Distance;
        length = PastBreach(from, way, length, Shoulder);
        float seen = FreeShare(from, from + way * length, hold.Number);
        return seen < 1 ? MathF.Max(0, length * seen - EyeWalls.Eye) : length;
    }

    /// <summary>
    /// Whoever takes aim with his back to a wall that is no house, or looks away from the one on which he hangs, is seen from behind all the same: the eye
    /// goes into that wall, which isn't drawn then. Through any other it goes no farther than to his shoulder, or one would see what is outside.
    /// </summary>
    float PastBreach(Vector3 from, Vector3 way, float length, float most)
        => CameraManager.Instance.LooksPastHimself && Walls.MeetsBall(from, way, length, out var wall, Breachable, isHouseWall: true)
            ? MathF.Min(length, MathF.Max(wall.Distance - EyeWalls.Skin, most)) : length;

    /// <summary>Nor may it cut into a wall beside the eye, or into the pillars and sills of that.</summary>
    public void FitNearPlane()
    {
        bool isClose = isCloseToTarget || Walls.IsIn(corvaneCamera.Transform.Position, Relief, isHouseWall: true);
        corvaneCamera.Near = isClose ? LowDistanceNearClipPlanes : standartNeapClipPlane;
    }

    /// <summary>
    /// The last free place on the way from the head to where the camera wants to stand. The soft ways above may still be on their way when
    /// somebody turns quickly beside a house; through a wall it never goes.
    /// </summary>
    public Vector3 KeepOutside(Vector3 head, Vector3 eye)
    {
        if (!isEnabled) return eye;
        var from = FreePoint(head);
        var free = KeepOutside(from, eye, ofHouses: true);
        float length = Vector3.Distance(from, eye), least = MathF.Min(length, LeastRoom);
        if (Vector3.Distance(from, free) >= least - EyeWalls.Skin) return free;
        var way = (eye - from) / length;
        var past = BesideWall(from, KeepOutside(from, from + way * PastBreach(from, way, least, FromHead), ofHouses: false));
        return Vector3.Distance(from, past) > Vector3.Distance(from, free) ? past : free;
    }

    /// <summary>
    /// Whoever hangs on the wall of a hall and looks along it would see what is behind that, beside himself. There the eye stays before it. In a corner it
    /// goes as far from his wall as it is behind the other one.
    /// </summary>
    Vector3 BesideWall(Vector3 from, Vector3 eye)
    {
        const float square = 90, soft = 20;             // degrees
        const float off = 0.3f, arm = 0.3f;             // metres
        if (PlayerManager.Instance is not { AnimationController: { IsWallClimbing: true, Transform: var climber } }) return eye;
        var way = eye - from;
        if (!Walls.MeetsBall(from, way, way.Length(), out var wall, Breachable, isHouseWall: true) || wall.Normal.Level is var across && across == Vector3.Zero) return eye;
        across = across.Normalized;
        float behind = Vector3.Dot(wall.Point - eye, across);
        if (behind < -off || !Walls.IsOutside(wall.Point, -across)) return eye;
        float side = Angles.Between(corvaneCamera.Transform.Forward.Level, across) + Framing.HalfOf(corvaneCamera).X;
        float share = Math.Clamp((side - square) / soft + 0.5f, 0, 1);
        var place = eye + across * ((behind + off) * share);
        var inwards = -climber.Forward.Level.Normalized;
        float lacks = (behind + off) * (1 - share) - Vector3.Dot(place - climber.Position, inwards) - arm;
        if (lacks > 0 && Vector3.Dot(across, inwards) < 0.5f) place += inwards * lacks;
        return KeepOutside(from, place, ofHouses: false);
    }

    Vector3 KeepOutside(Vector3 from, Vector3 eye, bool ofHouses)
    {
        var way = eye - from;
        float length = way.Length(), free = length;
        if (Walls.Meets(from, way, out var wall, isHouseWall: ofHouses)) eye = from + way / length * (free = wall.Distance);
        if (!Walls.IsIn(eye, Relief, ofHouses)) return eye;
        float open = hold.HasParapetAt(eye.Y) ? 1 : World.Graphics.OpenShare(from, eye, ofHouses ? null : hold.Number);      // pillars and sills have no body
        return open < 1 ? from + (eye - from) * MathF.Max(0, open - Safe.Divide(EyeWalls.Eye, free)) : eye;
    }

    /// <summary>As far on the way there as the head can still be seen.</summary>
    public Vector3 KeepInSight(Vector3 head, Vector3 eye)
    {
        var way = KeepOutside(head, eye) - head;
        float seen = FreeShare(head, head + way, hold.Number);
        return head + way * (seen < 1 ? MathF.Max(0, seen - Safe.Divide(EyeWalls.Eye, way.Length())) : 1);
    }

    /// <summary>Where a shaken eye ends on its way from one free place to another.</summary>
    public Vector3 StopAtWalls(Vector3 from, Vector3 to)
        => isEnabled && Walls.Meets(from, to - from, out var wall) ? from + (to - from).Normalized * wall.Distance : to;

    /// <summary>The farthest place on the way from a free one at which the picture doesn't cut into a wall. It may pass closer by one.</summary>
    public Vector3 SlipPastWalls(Vector3 from, Vector3 to)
    {
        const float narrow = 0.15f;         // metres
        const int halvings = 5;
        var way = to - from;
        bool isBlocked = Walls.MeetsRay(from, way, way.Length(), out var wall, Layers.Ground);
        if (isBlocked) way *= wall.Distance / way.Length();
        if (!Walls.IsIn(from + way, narrow)) return isBlocked ? from + way : to;          // exactly, so that one can tell
        float free = 0, most = 1;
        for (int i = 0; i < halvings; i++)
        {
            float middle = (free + most) / 2;
            if (Walls.IsIn(from + way * middle, narrow)) most = middle;
            else free = middle;
        }
        return from + way * free;
    }

    public bool IsWallAhead(Vector3 eye, Vector3 way, float length) => Walls.IsAhead(eye, way, length);
    public Vector3 FreePoint(Vector3 head) => Walls.FreePoint(head);

    /// <summary>Whether nothing that is drawn or solid stands between.</summary>
    public bool Shows(Vector3 what, Vector3 eye)
        => !IsWallAhead(what, eye - what, Vector3.Distance(what, eye)) && FreeShare(what, eye, hold.Number) == 1;

    /// <summary>He stands on a roof that leans, and which never opens.</summary>
    public bool IsOnTiles => hold.Ridge > float.NegativeInfinity;
    public bool IsOnHouse => hold.Number != 0;

    /// <summary>Whether the house that carries him hides that part of him.</summary>
    public bool IsBehindHold(Vector3 part, Vector3 eye) => World.Graphics.FreeShare(part, eye, onlyHouse: hold.Number) < 1;

    /// <summary>How much of a way is free of what is drawn, but for parapets before him: those open around him.</summary>
    float FreeShare(Vector3 from, Vector3 to, int? onlyHouse = null)
    {
        if (!hold.HasParapetAt(to.Y)) return World.Graphics.FreeShare(from, to, Relief, onlyHouse);
        float above = Math.Clamp(Safe.Divide(from.Y - hold.Parapet, from.Y - to.Y), 0, 1);
        return World.Graphics.FreeShare(from, Vector3.Lerp(from, to, above), Relief, onlyHouse) is < 1 and var share ? share * above : 1;
    }

    /// <summary>Metres that the eye keeps from him, though houses have to give way.</summary>
    float LeastRoom => CameraManager.Instance.GetCurrentCameraMode()!.UsualDistance * LeastShare;

    /// <summary>Something behind the car may press the eye into it: then it looks over the roof.</summary>
    public Vector3 OverRoof(Vector3 eye, Body? vehicle)
    {
        const float step = 0.3f, highest = 4;           // metres
        float up = 0;
        while (up < highest && Walls.IsInVehicle(vehicle, eye + Vector3.UnitY * up)) up += step;
        return eye + Vector3.UnitY * up;
    }

    public ViewCollision? GetCollisionAlgorithm(string? algorithm) => algorithm switch
    {
        "Simple" => simpleCollision,
        "Spherical" => sphericalCollision,
        "Volumetric" => volumetricCollision,
        _ => null,
    };

    public ViewCollision.CollisionClass GetCollisionClass(Collider collider)
        => ViewCollision.GetCollisionClass(collider, config.GetString("IgnoreCollisionTag"), config.GetString("TransparentCollisionTag"));

    public float GetRaycastTolerance() => config.GetFloat("RaycastTolerance");
    public float GetClipSpeed() => config.GetFloat("ClipSpeed");
    public float GetTargetClipSpeed() => config.GetFloat("TargetClipSpeed");
    public float GetReturnSpeed() => config.GetFloat("ReturnSpeed");
    public float GetReturnTargetSpeed() => config.GetFloat("ReturnTargetSpeed");
    public float GetHeadOffset() => config.GetFloat("HeadOffset");
}
