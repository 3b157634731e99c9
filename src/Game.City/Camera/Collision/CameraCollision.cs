namespace Game.Character;

/// <summary>Keeps the camera out of walls and in front of them. Its numbers stand in the `CollisionConfig` beside it.</summary>
public sealed partial class CameraCollision : Component
{
    public const float DistanceToSwitchNearClipPlanes = 2, LowDistanceNearClipPlanes = 0.07f;       // metres

    internal const float EyeRadius = 0.2f;  // metres
    const float Skin = 0.02f;               // metres before a wall, or the next look would begin within it
    const float Relief = 0.7f;              // metres that pillars and sills stand out, which have no body
    const float Lost = 2, Carried = 10;     // metres from the head to the last point that was free: he went on, or was put elsewhere
    const float LeastShare = 0.75f;         // of its usual distance
    const float Low = 1.2f;                 // metres, of a parapet
    const float Slim = 0.95f;               // metres; what is no wider may pass between eye and hero, as a leaning palm

    static readonly PerWorld<CameraCollision?> instance = new();
    static readonly Vector3[] besides =
    [
        new(0, 0.7f, 0), new(0.7f, 0, 0), new(-0.7f, 0, 0), new(0, 0, 0.7f), new(0, 0, -0.7f), new(0, -0.7f, 0),
    ];

    readonly Hit[] walls = new Hit[8];
    readonly Collider[] inside = new Collider[8];

    public CollisionConfig config = null!;

    Camera corvaneCamera = null!;
    TargetCollision targetCollision = null!;
    SimpleCollision simpleCollision = null!;
    SphericalCollision sphericalCollision = null!;
    VolumetricCollision volumetricCollision = null!;
    CarryingHouse hold = null!;
    Vector3 lastFree;
    float standartNeapClipPlane;
    bool isEnabled = true, isCloseToTarget;

    public static CameraCollision? Instance => instance.Living;

    protected override void Created()
    {
        instance.Value = this;
        config = Object.Get<CollisionConfig>();
        hold = new(World);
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
        if (seen < 1) collisionDistance = MathF.Max(collisionDistance * seen - EyeRadius, config.GetFloat("MinDistance"));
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
        var (queries, eye, length) = (World.Physics.Queries, corvaneCamera.Transform, MathF.Abs(most));
        var way = eye.Right.Level.Normalized * MathF.Sign(most);
        bool meets = FindWall(queries.RayAll(place, way, length, walls, Layers.Ground, Followed), out var wall, isHouseWall: true, isParapet: true);
        float free = meets ? wall.Distance : length;
        if (PlayerInteractionsManager.Instance?.LeftBehind is not { } vehicle) return free;
        foreach (ref readonly var hit in walls.AsSpan(0, queries.RayAll(place, way, free, walls, Layers.Mask(Layers.BigDynamic), Followed)))
            if (!hit.Collider.IsTrigger && hit.Collider.Body == vehicle.MainRigidbody) return hit.Distance;
        return free;
    }

    /// <summary>Metres to the next ceiling above a place, up to as many.</summary>
    public float RoomAbove(Vector3 place, float most)
        => FindWall(World.Physics.Queries.RayAll(place, Vector3.UnitY, most, walls, Layers.Ground, Followed), out var ceiling, isHouseWall: true) ? ceiling.Distance : most;

    /// <summary>How far the eye may stand behind him when he has gone on.</summary>
    public float FreeWay(Vector3 head, Vector3 goesOn, Vector3 dir, float distance)
    {
        if (!isEnabled) return distance;
        var from = FreePoint(head);
        from = StopAtWalls(from, from + goesOn);
        if (!MeetsWall(from, -dir * distance, out var wall, isHouseWall: true)) return distance;
        return wall.Distance >= LeastRoom ? wall.Distance : MathF.Max(wall.Distance, PastHouses(from, -dir, MathF.Min(distance, LeastRoom)));
    }

    /// <summary>How far the eye may stand from there if houses give way.</summary>
    float PastHouses(Vector3 from, Vector3 way, float length)
    {
        if (MeetsWall(from, way * length, out var wall)) length = wall.Distance;
        length = PastBreach(from, way, length, Shoulder);
        float seen = FreeShare(from, from + way * length, hold.Number);
        return seen < 1 ? MathF.Max(0, length * seen - EyeRadius) : length;
    }

    /// <summary>Nor may it cut into a wall beside the eye, or into the pillars and sills of that.</summary>
    public void FitNearPlane()
    {
        bool isClose = isCloseToTarget || IsInWall(corvaneCamera.Transform.Position, Relief, isHouseWall: true);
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
        if (Vector3.Distance(from, free) >= least - Skin) return free;
        var way = (eye - from) / length;
        var past = KeepOutside(from, from + way * PastBreach(from, way, least, FromHead), ofHouses: false);
        return Vector3.Distance(from, past) > Vector3.Distance(from, free) ? past : free;
    }

    Vector3 KeepOutside(Vector3 from, Vector3 eye, bool ofHouses)
    {
        var way = eye - from;
        float length = way.Length(), free = length;
        if (MeetsWall(from, way, out var wall, isHouseWall: ofHouses)) eye = from + way / length * (free = wall.Distance);
        if (!IsInWall(eye, Relief, ofHouses)) return eye;
        float open = hold.HasParapetAt(eye.Y) ? 1 : World.Graphics.OpenShare(from, eye, ofHouses ? null : hold.Number);      // pillars and sills have no body
        return open < 1 ? from + (eye - from) * MathF.Max(0, open - Safe.Divide(EyeRadius, free)) : eye;
    }

    /// <summary>As far on the way there as the head can still be seen.</summary>
    public Vector3 KeepInSight(Vector3 head, Vector3 eye)
    {
        var way = KeepOutside(head, eye) - head;
        float seen = FreeShare(head, head + way, hold.Number);
        return head + way * (seen < 1 ? MathF.Max(0, seen - Safe.Divide(EyeRadius, way.Length())) : 1);
    }

    /// <summary>Where a shaken eye ends on its way from one free place to another.</summary>
    public Vector3 StopAtWalls(Vector3 from, Vector3 to)
        => isEnabled && MeetsWall(from, to - from, out var wall) ? from + (to - from).Normalized * wall.Distance : to;

    /// <summary>The farthest place on the way from a free one at which the picture doesn't cut into a wall. It may pass closer by one.</summary>
    public Vector3 SlipPastWalls(Vector3 from, Vector3 to)
    {
        const float narrow = 0.15f;         // metres
        const int halvings = 5;
        var way = to - from;
        bool isBlocked = FindWall(World.Physics.Queries.RayAll(from, way, way.Length(), walls, Layers.Ground, Followed), out var wall);
        if (isBlocked) way *= wall.Distance / way.Length();
        if (!IsInWall(from + way, narrow)) return isBlocked ? from + way : to;          // exactly, so that one can tell
        float free = 0, most = 1;
        for (int i = 0; i < halvings; i++)
        {
            float middle = (free + most) / 2;
            if (IsInWall(from + way * middle, narrow)) most = middle;
            else free = middle;
        }
        return from + way * free;
    }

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

    public bool IsWallAhead(Vector3 eye, Vector3 way, float length)
        => World.Physics.Queries.Ray(eye, way, length, out var hit, Layers.Ground, Followed, withTriggers: false) && IsWall(hit.Collider) && !Opens(hit);

    /// <summary>The first wall that a ball as large as the eye meets, and how far it gets.</summary>
    bool MeetsWall(Vector3 from, Vector3 way, out Hit wall, bool isHouseWall = false)
    {
        var (queries, length, room) = (World.Physics.Queries, way.Length(), Skin);
        if (!FindWall(queries.SweepAll(from, EyeRadius, way, length, walls, Layers.Ground, Followed), out wall, isHouseWall))
        {
            // A gap may be too narrow for the ball. What that touches already it doesn't meet, but a ray does.
            if (!FindWall(queries.RayAll(from, way, length, walls, Layers.Ground, Followed), out wall, isHouseWall)) return false;
            room = EyeRadius;
        }
        wall.Distance = MathF.Max(0, wall.Distance - room);
        return true;
    }

    /// <param name="isHouseWall">Whether a house counts that would give way.</param>
    /// <param name="isParapet">The same for what opens around him.</param>
    bool FindWall(int count, out Hit wall, bool isHouseWall = false, bool isParapet = false)
    {
        foreach (ref readonly var hit in walls.AsSpan(0, count))
        {
            if (!IsWall(hit.Collider) && !(isParapet && IsParapet(hit.Collider)) || !isHouseWall && Opens(hit)) continue;
            wall = hit;
            return true;
        }
        wall = default;
        return false;
    }

    /// <summary>
    /// Whoever is pulled over an edge or lies in a corner has his head in a wall, and from within every way looks free. So the ways begin at a
    /// point that goes along with it and stays outside.
    /// </summary>
    public Vector3 FreePoint(Vector3 head)
    {
        const float chest = 0.5f;           // metres below: a climber has eaves at his ears where the gap below them is wide enough
        if (!IsInWall(head)) return lastFree = head;
        if (PlayerManager.Instance is { AnimationController.IsWallClimbing: true } && !IsInWall(head - Vector3.UnitY * chest))
            return lastFree = head - Vector3.UnitY * chest;
        var way = head - lastFree;
        if (way.Length() > Lost)
        {
            foreach (var aside in besides)
                if (!IsInWall(head + aside)) return lastFree = head + aside;
            if (way.Length() > Carried) return head;
        }
        return lastFree += MeetsWall(lastFree, way, out var wall) ? way.Normalized * wall.Distance : way;
    }

    bool IsInWall(Vector3 place, float radius = EyeRadius, bool isHouseWall = false)
    {
        int count = World.Physics.Queries.Overlap(place, radius, inside, Layers.Ground);
        foreach (var collider in inside.AsSpan(0, count))
            if (IsWall(collider) && collider.Body is var body && (body == null || body != Followed) && (isHouseWall || !Opens(collider, place, radius)))
                return true;
        return false;
    }

    bool Opens(in Hit hit)
    {
        const float deep = 0.3f;            // metres
        return Opens(hit.Collider, hit.Point - hit.Normal * deep, 0);
    }

    /// <summary>Where there is no other room the eye goes into a house, which then gives way. Not into the one that carries him.</summary>
    bool Opens(Collider wall, Vector3 place, float radius)
    {
        const float eaves = 0.6f;           // metres
        if (wall.Layer == Layers.ComplexStaticObject) return CameraManager.Instance.LooksPastHimself;
        return wall.Layer == Layers.SimpleStaticObject && World.Graphics.HouseAt(place, radius + eaves) is { Number: var house } && house != hold.Number;
    }

    /// <summary>Houses that stand between, or around the eye, vanish for this picture.</summary>
    /// <param name="followed">The head that the eye follows. Round a corner that is late.</param>
    /// <param name="flank">Metres from there to each side that must be seen, too: a corner would hide half of a machine.</param>
    public void OpenHouses(Vector3 eye, Vector3 followed, Vector3 head, float flank)
    {
        const float before = 0.6f;          // metres: he leans on one that is behind him
        const float aside = 0.7f;           // of the way ahead
        const float shoulders = 0.8f;       // metres: who has just leapt off a wall looks past its corner
        if (flank == 0 && hold.Number == 0 && PlayerManager.Instance is { AnimationController: { Now: InAir, Wall.Sensors.IsOff: true } }) flank = shoulders;
        var (opened, view) = (corvaneCamera.Opened, corvaneCamera.Transform);
        opened.Clear();
        (corvaneCamera.Carrier, corvaneCamera.CarrierRidge) = (hold.Number != 0 ? hold.Number : null, hold.Ridge);
        float length = 0;
        foreach (var whom in flank > 0 ? (ReadOnlySpan<Vector3>)[head + view.Right * flank, head - view.Right * flank, head, followed] : [head, followed])
        {
            var way = whom - eye;
            length = MathF.Max(way.Length() - before, 0);
            World.Graphics.FindHouses(eye, eye + way.Normalized * length, opened);
        }
        opened.Remove(hold.Number);
        if (HidesHim(hold.AtHisBack, eye) && !opened.Contains(hold.AtHisBack)) opened.Add(hold.AtHisBack);
        if (opened.Count == 0) return;
        // From within one would see the bare flanks of its neighbours.
        foreach (float side in (ReadOnlySpan<float>)[-aside, aside])
            World.Graphics.FindHouses(eye, eye + (view.Forward + view.Right * side) * length, opened);
        opened.Remove(hold.Number);
    }

    /// <summary>Its eaves reach farther than its rooms, and the eye follows a place that is farther out than he.</summary>
    bool HidesHim(int house, Vector3 eye)
    {
        if (house == 0) return false;
        foreach (float height in (ReadOnlySpan<float>)[0.3f, 0.9f, 1.5f])           // metres
            if (World.Graphics.FreeShare(CameraManager.Instance.CameraTarget!.Position + Vector3.UnitY * height, eye, onlyHouse: house) < 1) return true;
        return false;
    }

    /// <summary>Metres that the eye keeps from him, though houses have to give way.</summary>
    float LeastRoom => CameraManager.Instance.GetCurrentCameraMode()!.UsualDistance * LeastShare;

    bool IsWall(Collider collider) => GetCollisionClass(collider) == ViewCollision.CollisionClass.Collision && !GivesWay(collider);

    /// <summary>Something behind the car may press the eye into it: then it looks over the roof.</summary>
    public Vector3 OverRoof(Vector3 eye, Body? vehicle)
    {
        const float step = 0.3f, highest = 4;           // metres
        float up = 0;
        while (up < highest && IsIn(vehicle, eye + Vector3.UnitY * up)) up += step;
        return eye + Vector3.UnitY * up;
    }

    bool IsIn(Body? vehicle, Vector3 eye)
    {
        const float beside = 0.45f;                     // metres: bodywork is wider and higher than what is solid of it
        int count = World.Physics.Queries.Overlap(eye, beside, inside, Layers.Mask(Layers.BigDynamic));
        foreach (var collider in inside.AsSpan(0, count))
            if (!collider.IsTrigger && collider.Body == vehicle) return true;
        return false;
    }

    /// <summary>Lamps, trunks and balconies vanish while they hide him, vehicles and felled trees are seen through.</summary>
    internal bool GivesWay(Collider collider) => collider is MeshCollider { IsLedge: true } || IsParapet(collider)
        || collider.Layer == Layers.BigDynamic || collider.Body is { IsKinematic: false }
        || collider.Bounds.Size is var size && size.X < Slim && size.Z < Slim;

    bool IsParapet(Collider collider)
        => collider.Layer == Layers.SimpleStaticObject && collider.Bounds is var box && box.Size.Y < Low && hold.HasParapetAt(box.High.Y);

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
