using RopeNamespace;

namespace Game.Character.CharacterController;

/// <summary>What the line would take hold of: walls pull him there, anything loose comes to him.</summary>
sealed class LineTargets(AnimationController hero) : HeroPart(hero)
{
    const float Nearest = 1;                            // metres
    const float FarSight = 4;                           // times its length

    public int Walls = Layers.Mask(Layers.SimpleStaticObject, Layers.ComplexStaticObject, Layers.Terrain);
    public int Draggable = Layers.Mask(Layers.Character, Layers.BigDynamic, Layers.SmallDynamic, Layers.ComplexStaticObject);
    public int Stops = Layers.Mask(Layers.Terrain);
    public float Length = 100;                          // metres over the ground

    readonly Hit[] hits = new Hit[24];

    /// <summary>Through the crosshair, as one sees it: the eye may have had to turn aside for room, or into a wall, behind which nothing is meant.</summary>
    public (Vector3 From, Vector3 Way) Aim
    {
        get
        {
            const float chest = 1.2f;       // metres
            var (from, way) = TargetManager.BeyondHero(
                CameraManager.Instance.CorvaneCamera!.Ray(TargetManager.Instance?.RopeAimPosition ?? World.Screen.Size / 2), Transform.Position);
            var hero = Transform.Position + Vector3.UnitY * chest;
            return (Queries.Line(hero, from, out _, Walls, Body, withTriggers: false) ? hero : from, way);
        }
    }

    /// <summary>Whoever falls presses twice: the line that holds him isn't given up for nothing.</summary>
    public bool HasWall => Aim is var (from, way) && Finds(from, way, out _, out bool holds) && holds;

    /// <summary>A steep ray is longer, so that it reaches as far over the ground; straight up it still ends somewhere.</summary>
    public float LengthAlong(Vector3 way) => Length / MathF.Max(way.Level.Length(), 0.1f);

    public bool IsWall(int layer) => IsIn(layer, Walls);

    /// <summary>Where he looks. An awning, a cornice or the air beside a house holds nobody, but the wall next to it does.</summary>
    public bool Finds(Vector3 from, Vector3 way, out Hit hit, out bool holds, bool wallsOnly = false)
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
    public bool Finds(Vector3 from, Vector3 way, float length, bool wallsOnly, out Hit hit, out bool holds)
    {
        (hit, holds) = (default, false);
        int count = Queries.RayAll(from, way, length, hits, Walls | Draggable | Stops, Body);
        for (int i = 0; i < count; i++)
        {
            hit = hits[i];
            if (hit.Collider.IsTrigger) continue;
            if (IsGround(hit) || IsInHisHands(hit)) return false;
            if (hit.Object.Tag == "Player" || Vector3.Distance(hit.Point, Transform.Position) <= Nearest || PassesBy(hit, way)) continue;
            // A lamp post holds nobody; it comes along. Whoever held on to a tree would slip off its tip.
            bool isLoose = hit.Object.Find<PseudoDynamicObject>() is { m_Config.IsRooted: false };
            if (!isLoose && ClimbingSensors.IsPost(hit.Collider) || ClimbingSensors.IsUnderBeam(hit)) continue;
            holds = !Hero.IsSuperFlying && Hero.EnableClimbWalls && !isLoose
                && IsWall(hit.Collider.Layer) && Hero.IsClimbAngle(hit.Normal) && IsBare(hit);
            if (holds || !wallsOnly && IsIn(hit.Collider.Layer, Draggable) && RopePull.Moves(hit.Object) && !Hero.IsWallClimbing && !Hero.IsGliding) return true;
        }
        return false;
    }

    /// <summary>So close beside him on his own wall the line would let him go and catch him again in the same place.</summary>
    bool IsInHisHands(in Hit wall)
    {
        const float hands = 1.6f, reach = 2.5f;             // metres above his soles, and around them
        return Hero.IsWallClimbing && IsWall(wall.Collider.Layer) && Vector3.Distance(wall.Point, Transform.Position + Vector3.UnitY * hands) < reach;
    }

    /// <summary>What is solid of a car is larger than what one sees: whoever aims past its roof means the house behind it.</summary>
    static bool PassesBy(in Hit hit, Vector3 way)
    {
        const float through = 6;            // metres
        return hit.Collider.Layer == Layers.BigDynamic && hit.Object.FindAbove<DrivableVehicle>()?.SimpleModel?.Find<MovingModel>() is { Object.IsActive: true } look
            && look.CoatBetween(hit.Point, hit.Point + way * through) == null;
    }

    /// <summary>Far away only the look of houses is there.</summary>
    public RopeMiss WhyItMissed(Vector3 from, Vector3 way, float length)
    {
        if (!Queries.Ray(from, way, length * FarSight, out var end, Walls | Stops, Body, withTriggers: false))
            return World.Graphics.DistanceToHouse(from + way * length, from + way * length * FarSight) is { } more ? new(MissReason.TooFar, more) : default;
        if (IsInHisHands(end)) return new(MissReason.InHisHands);
        if (end.Distance > length) return IsWall(end.Collider.Layer) && !IsGround(end) ? new(MissReason.TooFar, end.Distance - length) : default;
        return new(IsIn(end.Collider.Layer, Stops) ? MissReason.Ground : MissReason.Flat);
    }

    /// <summary>An awning ends before the wall behind it. A ceiling doesn't, and within it nobody can hold on.</summary>
    bool IsBare(in Hit wall)
    {
        const float before = 0.05f, hook = 0.02f;           // metres
        return Hero.Wall.Top.IsFree(wall.Point + wall.Normal * before, hook);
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
}
