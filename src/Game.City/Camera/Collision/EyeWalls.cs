namespace Game.Character;

/// <summary>What stops the eye on its way, and what gives way to it.</summary>
sealed class EyeWalls(World world, CameraCollision collision, CarryingHouse hold)
{
    public const float Eye = 0.2f;          // metres: its radius
    public const float Skin = 0.02f;        // metres before a wall, or the next look would begin within it

    const float Lost = 2, Carried = 10;     // metres from the head to the last point that was free: he went on, or was put elsewhere
    const float Low = 1.2f;                 // metres, of a parapet
    const float Slim = 0.95f;               // metres; what is no wider may pass between eye and hero, as a leaning palm

    static readonly Vector3[] besides =
    [
        new(0, 0.7f, 0), new(0.7f, 0, 0), new(-0.7f, 0, 0), new(0, 0, 0.7f), new(0, 0, -0.7f), new(0, -0.7f, 0),
    ];

    readonly Hit[] hits = new Hit[8];
    readonly Collider[] inside = new Collider[8];
    Vector3 lastFree;

    Queries Queries => world.Physics.Queries;
    static Body? Followed => CameraCollision.Followed;

    // ---- ways ----------------------------------------------------------------------------------------------------------

    /// <summary>The first wall that a ball as large as the eye meets, and how far it gets.</summary>
    public bool Meets(Vector3 from, Vector3 way, out Hit wall, bool isHouseWall = false)
    {
        var (length, room) = (way.Length(), Skin);
        if (!MeetsBall(from, way, length, out wall, Layers.Ground, isHouseWall))
        {
            // A gap may be too narrow for the ball. What that touches already it doesn't meet, but a ray does.
            if (!MeetsRay(from, way, length, out wall, Layers.Ground, isHouseWall)) return false;
            room = Eye;
        }
        wall.Distance = MathF.Max(0, wall.Distance - room);
        return true;
    }

    /// <param name="isHouseWall">Whether a house counts that would give way.</param>
    /// <param name="isParapet">The same for what opens around him.</param>
    public bool MeetsRay(Vector3 from, Vector3 way, float length, out Hit wall, int layers, bool isHouseWall = false, bool isParapet = false)
        => Find(Queries.RayAll(from, way, length, hits, layers, Followed), out wall, isHouseWall, isParapet);

    public bool MeetsBall(Vector3 from, Vector3 way, float length, out Hit wall, int layers, bool isHouseWall = false)
        => Find(Queries.SweepAll(from, Eye, way, length, hits, layers, Followed), out wall, isHouseWall, isParapet: false);

    bool Find(int count, out Hit wall, bool isHouseWall, bool isParapet)
    {
        foreach (ref readonly var hit in hits.AsSpan(0, count))
        {
            if (!IsWall(hit.Collider) && !(isParapet && IsParapet(hit.Collider)) || !isHouseWall && Opens(hit)) continue;
            wall = hit;
            return true;
        }
        wall = default;
        return false;
    }

    /// <summary>Metres to a vehicle, up to as many.</summary>
    public float RoomBefore(Body vehicle, Vector3 place, Vector3 way, float most)
    {
        foreach (ref readonly var hit in hits.AsSpan(0, Queries.RayAll(place, way, most, hits, Layers.Mask(Layers.BigDynamic), Followed)))
            if (!hit.Collider.IsTrigger && hit.Collider.Body == vehicle) return hit.Distance;
        return most;
    }

    public bool IsAhead(Vector3 eye, Vector3 way, float length)
        => Queries.Ray(eye, way, length, out var hit, Layers.Ground, Followed, withTriggers: false) && IsWall(hit.Collider) && !Opens(hit);

    // ---- places --------------------------------------------------------------------------------------------------------

    /// <summary>
    /// Whoever is pulled over an edge or lies in a corner has his head in a wall, and from within every way looks free. So the ways begin at a
    /// point that goes along with it and stays outside.
    /// </summary>
    public Vector3 FreePoint(Vector3 head)
    {
        const float chest = 0.5f, hair = 0.2f;          // metres below: a climber has eaves at his ears, or right above him, where the gap below them is wide enough
        bool isFree = !IsIn(head);
        if (PlayerManager.Instance is { AnimationController.IsWallClimbing: true } && (!isFree || IsIn(head + Vector3.UnitY * hair)) && !IsIn(head - Vector3.UnitY * chest))
            return lastFree = head - Vector3.UnitY * chest;
        if (isFree) return lastFree = head;
        var way = head - lastFree;
        if (way.Length() > Lost)
        {
            foreach (var aside in besides)
                if (!IsIn(head + aside)) return lastFree = head + aside;
            if (way.Length() > Carried) return head;
        }
        return lastFree += Meets(lastFree, way, out var wall) ? way.Normalized * wall.Distance : way;
    }

    public bool IsIn(Vector3 place, float radius = Eye, bool isHouseWall = false)
    {
        int count = Queries.Overlap(place, radius, inside, Layers.Ground);
        foreach (var collider in inside.AsSpan(0, count))
            if (IsWall(collider) && collider.Body is var body && (body == null || body != Followed) && (isHouseWall || !Opens(collider, place, radius)))
                return true;
        return false;
    }

    public bool IsInVehicle(Body? vehicle, Vector3 eye)
    {
        const float beside = 0.45f;                     // metres: bodywork is wider and higher than what is solid of it
        int count = Queries.Overlap(eye, beside, inside, Layers.Mask(Layers.BigDynamic));
        foreach (var collider in inside.AsSpan(0, count))
            if (!collider.IsTrigger && collider.Body == vehicle) return true;
        return false;
    }

    // ---- what gives way ------------------------------------------------------------------------------------------------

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
        return wall.Layer == Layers.SimpleStaticObject && world.Graphics.OwnerOf(place, radius + eaves) is { Number: var house } && house != hold.Number;
    }

    /// <summary>Behind the walls of a closed hall there is nothing to see. Behind what stands in it lies the rest of the hall.</summary>
    public bool IsOutside(Vector3 place, Vector3 way)
    {
        const float thick = 3.2f, far = 70, high = 40;          // metres
        way = way.Level.Normalized;
        return !Queries.Ray(place + way * thick, way, far, out _, CameraCollision.Breachable, withTriggers: false)
            && Queries.Ray(place - way * Low, Vector3.UnitY, high, out _, CameraCollision.Breachable, withTriggers: false);
    }

    bool IsWall(Collider collider) => collision.GetCollisionClass(collider) == ViewCollision.CollisionClass.Collision && !GivesWay(collider);

    /// <summary>Lamps, trunks and balconies vanish while they hide him, vehicles and felled trees are seen through.</summary>
    public bool GivesWay(Collider collider) => collider is MeshCollider { IsLedge: true } || IsParapet(collider)
        || collider.Layer == Layers.BigDynamic || collider.Body is { IsKinematic: false }
        || collider.Bounds.Size is var size && size.X < Slim && size.Z < Slim;

    bool IsParapet(Collider collider)
        => collider.Layer == Layers.SimpleStaticObject && collider.Bounds is var box && box.Size.Y < Low && hold.HasParapetAt(box.High.Y);
}
