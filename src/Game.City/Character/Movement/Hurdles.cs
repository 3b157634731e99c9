namespace Game.Character.CharacterController;

/// <summary>What stands about in a street is no reason to stop: he runs past it, or leaps over it if it is wide and low.</summary>
sealed class Hurdles(AnimationController hero) : HeroPart(hero)
{
    public const float Stride = 0.25f;      // metres aside
    public const float Askew = 0.35f;       // sine between his way and a wall along which he runs on

    const float Glance = 0.3f, Nearest = 0.5f;          // seconds and metres that he looks ahead
    const float Detour = 0.75f, LongDetour = 4.5f;     // metres aside; he sooner leaps than goes farther than the first
    const float Brush = 0.5f, Corner = 1;   // metres of a house's corner that hold up nobody, and that he looks on along its front
    const float Straight = 0.7f, VeryStraight = 0.87f;  // cosines
    const float Elbows = 0.05f;                         // metres that he keeps away
    const float Back = 0.15f;                           // metres: he may lean against a wall, and a ball meets nothing that it touches already
    const float HighestHurdle = 1.25f, HighestCar = 1.7f, Clearance = 0.2f, Behind = 1;             // metres
    const float DeepestLanding = 1, NextRoof = 4.5f;    // metres below his feet

    public static readonly int Walls = Layers.Mask(Layers.SimpleStaticObject);

    /// <summary>With quays.</summary>
    public static readonly int AllWalls = Walls | Layers.Mask(Layers.Terrain);

    static readonly int things = Layers.Mask(Layers.ComplexStaticObject, Layers.SmallDynamic),
        vehicles = Layers.Mask(Layers.BigDynamic), solid = Layers.Road | Layers.Mask(Layers.Character);

    float lastSide = 1, leap, away;         // metres per second; metres until he has to take off

    /// <summary>He would get up here, and then run off the other side.</summary>
    public bool IsHeldBack { get; private set; }

    /// <summary>The middle of a ball that passes over whatever he steps on.</summary>
    public Vector3 Waist => Transform.Position + Vector3.UnitY * (Hero.Walker!.StepHeight + Capsule.Radius + 2 * Elbows);

    /// <summary>The radius of somebody who draws his elbows in.</summary>
    public float Slim => Capsule.Radius - Elbows;

    /// <summary>What passes over his waist may still strike his head: the bowl of a fountain.</summary>
    Vector3 HeadAboveWaist => Vector3.UnitY * (Transform.Position.Y + Capsule.Height - Capsule.Radius - Waist.Y);

    /// <summary>Where he sets his feet to get where he wants: the shorter way round a lamp, a bin, a bollard.</summary>
    public Vector3 PastThings(Vector3 wanted)
    {
        const float stands = 0.3f;          // metres per second
        leap = 0;
        Hero.Edges.Forget();
        IsHeldBack &= wanted != Vector3.Zero && Body.Velocity.Level.Length() < stands;
        bool runs = Hero is { Walker: not null, Player: not null, AnimOnGround: true, IsSuperFlying: false, IsSwimming: false }
            && State is AnimState.Move or AnimState.MoveAim && !Input.jump;
        if (Hero.Edges.FindCourse(wanted) is { } course) return course;
        if (runs && wanted == Vector3.Zero && !Hero.Footholds.SlipsOff()) Hero.Edges.DrawBack();
        if (!runs || wanted == Vector3.Zero) return wanted;
        if (Hero.Clefts.IsBefore(wanted)) return wanted;
        if (Hero.Edges.Hold(wanted) is { } held) return held;
        Hero.Fronts.LookAside(wanted.Normalized);
        var past = FindWay(wanted);
        return leap == 0 ? Hero.Edges.KeepBeside(past) : past;
    }

    /// <summary>The first that bars his way decides: something that stands about, a parapet, a parked car, a house.</summary>
    Vector3 FindWay(Vector3 wanted)
    {
        var way = wanted.Normalized;
        if (Hero.WayOut.Find(way, wanted.Length()) is { } wayOut) return wayOut * wanted.Length();
        float reach = Nearest + Body.Velocity.Level.Length() * Glance;
        if (MeetsBody(Waist, Capsule.Radius + Elbows, way, reach, things, out var thing)) return PastThing(way, wanted, thing);
        if (MeetsLowWall(way, reach, out var parapet, out float top) && PastParapet(way, wanted, parapet, top) is { } beside) return beside;
        if (leap == 0) LeapOverCar(way, wanted, reach);
        if (leap != 0) return wanted;
        if (Hero.Corners.GoOn(way) is { } goesOn) return goesOn * wanted.Length();
        return MeetsBody(Waist - way * Back, Capsule.Radius, way, reach + Back, Walls, out var front) ? PastFront(way, wanted, reach, front) : wanted;
    }

    /// <summary>Sooner a short way round than a leap, and sooner a leap than a long way.</summary>
    Vector3 PastThing(Vector3 way, Vector3 wanted, in Hit thing)
    {
        if (FindWayRound(way, thing, Stride, Detour) is { } near) return near * wanted.Length();
        return !HasRoof(thing) && CanLeapOver(thing.Collider.Bounds.High.Y, thing.Distance, wanted, isParapet: false) ? wanted
            : (FindWayRound(way, thing, Detour + Stride, LongDetour) ?? way) * wanted.Length();
    }

    /// <summary>Straight at it he leaps over it, at a slant he runs on beside it. Nothing if neither is possible, or if he leaps.</summary>
    Vector3? PastParapet(Vector3 way, Vector3 wanted, in Hit parapet, float top)
    {
        if (RunsAtAWallBehind(way, parapet) && (parapet.Distance > Nearest || LeapsFromStanding(way, wanted))) return wanted;
        var along = RunAlong(way, parapet.Normal);
        bool isCorner = along is { } next && MeetsBody(Waist, Slim, next, Nearest, solid, out _);
        float into = -Vector3.Dot(way, parapet.Normal);
        if ((isCorner || into >= Straight) && !CanLeapOver(top, parapet.Distance, wanted, isParapet: true) && into > VeryStraight)
            LeapAtTheNextHouse(top, parapet.Distance, wanted);
        return leap != 0 || along == null ? null : isCorner ? wanted : along * wanted.Length();
    }

    /// <summary>Past its corner or along it, unless he wants up.</summary>
    Vector3 PastFront(Vector3 way, Vector3 wanted, float reach, Hit front)
    {
        bool leans = front.Distance <= Back + Elbows;
        front.Distance = MathF.Max(0, front.Distance - Back);
        bool leapsAtIt = Hero.Leap.IsCharged, leadsUp = Hero.Barriers.LeadsToGoal(way, front);
        if (!leapsAtIt && !leadsUp && Hero.Fronts.FindWay(way, reach, front) is { } on) return on * wanted.Length();
        if ((!leans || Hero.Fronts.LeadPast) && FindWayRound(way, front, Stride, Brush) is { } past) return past * wanted.Length();
        if (leapsAtIt) return wanted;
        if (Hero.Corners.FindWay(way, front) is { } round) return round * wanted.Length();
        return leadsUp ? wanted : (FindWayAlong(way, front) ?? way) * wanted.Length();
    }

    /// <summary>Beside a front that he only brushes, until something bars that way, too: between two houses that come together he climbs out.</summary>
    Vector3? FindWayAlong(Vector3 way, in Hit front)
    {
        float faces = -Vector3.Dot(way, front.Normal);
        bool brushes = faces < Barriers.Askew || faces < Barriers.Straight && Hero.Barriers.GoesPast(way, front);
        if (!brushes || Input.sprint && !Hero.Barriers.Steers || Hero.WayOut.IsNeeded || RunAlong(way, front.Normal) is not { } beside) return null;
        return IsGroundBelow(Waist + beside * Corner) && !MeetsBody(Waist, Slim, beside, Nearest, Walls, out _) ? beside : null;
    }

    /// <summary>
    /// A parapet is part of a house, a quay one of the ground. Whoever runs straight at it flows over it, also down onto the next roof; off the last
    /// one goes only who sprints, and lands well.
    /// </summary>
    bool MeetsLowWall(Vector3 way, float reach, out Hit wall, out float top)
    {
        top = 0;
        return Touches(way, reach, AllWalls, out wall) && FindTop(wall, way, HighestHurdle, AllWalls, out top);
    }

    /// <summary>Of what he has touched. Within a house the look down meets only the ground on which that stands. A slope has none: he runs up.</summary>
    bool FindTop(in Hit side, Vector3 way, float highest, int layers, out float top)
    {
        const float inside = 0.15f;                     // metres
        const float slopes = 0.98f, same = 0.9f;        // cosines
        var above = (side.Point + way * inside) with { Y = Transform.Position.Y + highest + Elbows };
        bool hasTop = Queries.Ray(above, -Vector3.UnitY, highest, out var edge, layers, Body, withTriggers: false);
        top = edge.Point.Y;
        bool isSlope = edge.Collider == side.Collider && side.Collider.Layer == Layers.Terrain && edge.Normal.Y < slopes
            && Vector3.Dot(edge.Normal, side.Normal) > same;
        return hasTop && !isSlope && top > side.Point.Y - Elbows;
    }

    /// <summary>A neighbour's house that begins behind the parapet: he gets up on that, and goes on by his hands.</summary>
    bool RunsAtAWallBehind(Vector3 way, in Hit parapet)
    {
        const float sprints = 0.87f, behind = 1.2f, above = 0.5f;           // cosine, metres
        var knees = Waist with { Y = Transform.Position.Y + HighestHurdle + above };
        return Hero.EnableClimbWalls && -Vector3.Dot(way, parapet.Normal) > (Input.sprint ? sprints : Straight)
            && IsWallToClimb(knees, way, parapet.Distance + behind);
    }

    /// <summary>For both hands: a corner would slip out of them.</summary>
    public bool IsWallToClimb(Vector3 from, Vector3 way, float length, int? layers = null)
    {
        const float reach = 0.45f;          // metres to each side
        int walls = layers ?? Walls;
        if (!MeetsBody(from, Slim, way, length, walls, out var wall) || !Hero.IsClimbAngle(wall.Normal)) return false;
        var along = Vector3.Cross(Vector3.UnitY, wall.Normal).Normalized * reach;
        return MeetsBody(from + along, Slim, way, length + reach, walls, out _) && MeetsBody(from - along, Slim, way, length + reach, walls, out _);
    }

    /// <summary>
    /// Whoever comes at a slant to a parapet that he doesn't leap over, or to a front, runs on beside it, as fast as before, up to the next corner.
    /// </summary>
    static Vector3? RunAlong(Vector3 way, Vector3 normal)
    {
        var level = normal.Level.Normalized;
        var along = way - level * Vector3.Dot(way, level);
        return along.Length() > Askew ? along.Normalized : null;
    }

    /// <summary>Over bonnet and roof of a car that stands in his way. Whoever has pressed for it wants to get in, and whoever comes to its door, unless he sprints.</summary>
    void LeapOverCar(Vector3 way, Vector3 wanted, float reach)
    {
        const float still = 1;                          // metres per second
        if (!Touches(way, reach, vehicles, out var side) || side.Body is not { } car || car.Velocity.Length() > still
            || PlayerInteractionsManager.Instance is { Ride.Foot.WantsIn: true } || !Input.sprint && IsAtDoor(car, side.Point)) return;
        float top = float.MinValue;
        foreach (float inside in (ReadOnlySpan<float>)[0.3f, 1.1f, 1.9f])
        {
            var above = (side.Point + way * inside) with { Y = Transform.Position.Y + Barriers.TallestCar };       // from within a van it would look too low
            if (Queries.Ray(above, -Vector3.UnitY, Barriers.TallestCar, out var part, vehicles, Body, withTriggers: false)) top = MathF.Max(top, part.Point.Y);
        }
        if (top > Transform.Position.Y) CanLeapOver(top, side.Distance, wanted, isParapet: false, HighestCar);
    }

    static bool IsAtDoor(Body car, Vector3 place)
    {
        const float near = 1;                           // metres
        if (car.Object.Find<DrivableVehicle>() is not { } vehicle || PlayerInteractionsManager.Instance.HasJustLeft(vehicle)) return false;
        foreach (var door in vehicle.VehiclePoints.EnterFromPositions)
            if (Vector3.Distance(door.Position.Level, place.Level) < near) return true;
        return false;
    }

    Vector3? FindWayRound(Vector3 way, in Hit thing, float least, float most)
    {
        var right = Vector3.Cross(Vector3.UnitY, way);
        float aside = Vector3.Dot(right, thing.Collider.Bounds.Centre - Transform.Position);
        if (MathF.Abs(aside) > Elbows) lastSide = -MathF.Sign(aside);
        for (float stride = least; stride <= most; stride += Stride)
            foreach (float side in (ReadOnlySpan<float>)[lastSide, -lastSide])
                if (FindWayBeside(way, right * side, stride, thing.Distance) is { } past) return past;
        return null;
    }

    /// <summary>Past what is so far before him, if there is room where one stride aside takes him.</summary>
    public Vector3? FindWayBeside(Vector3 way, Vector3 aside, float stride, float distance, float beyond = 0)
        => CanStepAside(aside, stride, way, distance + 2 * Capsule.Radius + beyond) ? (way * distance + aside * (stride + Elbows)).Normalized : null;

    bool CanStepAside(Vector3 aside, float stride, Vector3 way, float length)
    {
        const float slack = 2 * Elbows;                 // a wall along which he rubs is met only by somebody slimmer
        var beside = Waist + aside * stride;
        return !MeetsBody(Waist, Capsule.Radius - slack, aside, stride + slack, solid, out _) && !MeetsBody(beside - way * Back, Capsule.Radius, way, length + Back, solid, out _)
            && IsGroundBelow(beside + way * length);
    }

    public bool IsGroundBelow(Vector3 place, float deepest = DeepestLanding)
        => Queries.Ray(place, -Vector3.UnitY, place.Y - Transform.Position.Y + deepest, out _, Layers.Ground, Body, withTriggers: false);

    /// <summary>A roof that lies lower, but not the metro's stairs: whoever runs past them doesn't want a train.</summary>
    bool IsWayOn(Vector3 place)
        => Queries.Ray(place, -Vector3.UnitY, place.Y - Transform.Position.Y + NextRoof, out var ground, Layers.Ground, Body, withTriggers: false)
            && !(MetroManager.InstanceExists && MetroManager.Instance.LeadsDown(ground.Point));

    /// <summary>Over a bench, a hedge, a table, if there is room above and ground behind.</summary>
    bool CanLeapOver(float top, float distance, Vector3 wanted, bool isParapet, float highest = HighestHurdle)
    {
        float height = top - Transform.Position.Y;
        if (height > highest || !MayLeap(wanted)) return false;
        var (speed, over) = (SpeedOver(wanted), Transform.Position + Vector3.UnitY * (height + Clearance));
        var (up, above) = TimesOver(height);
        float length = (up + above) * speed.Length(), radius = Capsule.Radius;
        var lands = over + speed * 2 * up;
        if (Meets(over + Vector3.UnitY * radius, radius, speed, length, solid, out _)
            || Meets(over + Vector3.UnitY * (Capsule.Height - radius), radius, speed, length, solid, out _)
            || !(IsGroundBelow(lands) ? Hero.Edges.EndsWell(lands, speed) : isParapet && LandsWell(over + speed.Normalized * (distance + Behind), speed))) return false;
        PlanLeap(height, distance, speed);
        return true;
    }

    /// <summary>Across an alley, over the parapet before it: he has that wall before he falls.</summary>
    void LeapAtTheNextHouse(float top, float distance, Vector3 wanted)
    {
        const float drifts = 1.2f;          // metres
        float height = top - Transform.Position.Y;
        var way = wanted.Normalized;
        var beyond = Transform.Position + Vector3.UnitY * (height + Clearance) + way * (distance + Behind);
        if (MayLeap(wanted) && Hero.Edges.CatchesTheNextHouse(beyond, way, drifts)) PlanLeap(height, distance, SpeedOver(wanted));
    }

    public bool MayLeap(Vector3 wanted) => wanted.Length() >= 0.7f && State != AnimState.MoveAim && !Hero.Barriers.IsFighting();

    /// <summary>Seconds upwards for a leap over something, and the last of them that he is above it.</summary>
    static (float Up, float Above) TimesOver(float height)
    {
        float gravity = -PhysicsWorld.Gravity.Y;
        return (MathF.Sqrt(2 * (height + Clearance) / gravity), MathF.Sqrt(2 * Clearance / gravity));
    }

    void PlanLeap(float height, float distance, Vector3 speed)
    {
        var (up, above) = TimesOver(height);
        PlanLeap(up * -PhysicsWorld.Gravity.Y, distance - (up - above) * speed.Length());
    }

    public void PlanLeap(float up, float distance) => (leap, away) = (up, distance);

    /// <summary>Not only on the ground: whoever just runs means the next roof, also across a gap. In a sprint that may be as wide as he flies.</summary>
    bool LandsWell(Vector3 beyond, Vector3 speed)
    {
        const float gap = 0.9f;             // metres
        return Hero.Edges.EndsWell(beyond, speed)
            && (Input.sprint && Hero.Player!.LandsAt is { } next && next.Y > Transform.Position.Y - NextRoof || IsWayOn(beyond + speed.Normalized * gap));
    }

    /// <summary>A stall's counter under its awning: there he would stand with his head in the cloth.</summary>
    static bool HasRoof(in Hit thing) => thing.Collider.Object.Find<PseudoDynamicObject>() is { HasRoof: true, OwnBody: null };

    /// <summary>Whether such a thing bars his way.</summary>
    public bool MeetsRoofed(Vector3 way) => Touches(way, Nearest, things, out var thing) && HasRoof(thing);

    /// <summary>Whoever is held up needs less room than a runner in his stride, and gets over more: onto whatever is lower than his head.</summary>
    /// <param name="wanted">Where he runs on once he is up there.</param>
    public bool LeapsFromStanding(Vector3 way, Vector3 wanted)
    {
        const float highest = 1.7f, grazes = 0.3f;      // metres; cosine
        const float room = 0.8f, beyond = 1.9f, storey = 2.5f;         // metres
        if (State == AnimState.MoveAim || !Touches(way, Nearest, solid, out var thing) || Vector3.Dot(way, thing.Normal) > -grazes || HasRoof(thing)) return false;
        if (!FindTop(thing, way, highest, solid, out float top)) return false;
        float height = top - Transform.Position.Y + Clearance;
        Vector3 over = Transform.Position + Vector3.UnitY * height, knees = over + Vector3.UnitY * Capsule.Radius;
        bool climbsOn = Hero.EnableClimbWalls && !Input.BacksAway && IsWallToClimb(knees, way, beyond)
            && MeetsBody(knees, Slim, wanted.Normalized, 2 * beyond, Walls, out _);         // or he would go on past its corner
        bool hasRoom = !MeetsBody(knees, Slim, way, room, solid, out _);
        var upThere = knees + Vector3.UnitY * storey + way * beyond;
        bool endsWell = climbsOn && (Meets(knees + Vector3.UnitY * storey, Slim, way, beyond, Walls, out _)
                || Hero.Player!.LandsWell(upThere, Vector3.Zero) && !RunsOff(upThere, wanted))
            || hasRoom && IsWayOn(over + way * beyond) && !RunsOff(over + way * beyond, wanted);
        if (endsWell) (leap, away) = (MathF.Sqrt(-2 * PhysicsWorld.Gravity.Y * height), 0);
        if (endsWell && climbsOn) Hero.Corners.Climb();
        return endsWell;
    }

    /// <summary>At a corner he gets up beside his way, and then runs on as before.</summary>
    bool RunsOff(Vector3 place, Vector3 wanted)
    {
        const float further = 3;            // metres
        bool runsOff = !Hero.Edges.EndsWell(place + wanted.Normalized * further, wanted.Normalized * Hero.airSpeed);
        IsHeldBack |= runsOff;
        return runsOff;
    }

    /// <summary>A sprint is faster than a leap from a walk.</summary>
    public Vector3 SpeedOver(Vector3 wanted) => wanted.Normalized * MathF.Max(Body.Velocity.Level.Length(), wanted.Length() * Hero.airSpeed);

    /// <summary>He has come to where he takes off.</summary>
    public bool Takes()
    {
        if (leap == 0 || away > 0) return false;
        Hero.Leap.Begin(leap);
        Hero.Edges.RunOver(Input.camMove.Normalized);
        Velocity = SpeedOver(Input.camMove) with { Y = leap };
        return true;
    }

    /// <summary>Also what he leans against already, which no sweep of his full width would meet.</summary>
    bool Touches(Vector3 way, float length, int layers, out Hit hit)
    {
        const float slack = 2 * Elbows;
        var thighs = Waist - Vector3.UnitY * Elbows;    // the slimmer ball would pass over a step that is a little too high for him
        bool touches = Meets(thighs, Capsule.Radius - slack, way, length + slack, layers, out hit);
        hit = hit with { Distance = MathF.Max(0, hit.Distance - slack) };
        return touches;
    }

    public bool IsBlocked(Vector3 way, float length) => MeetsBody(Waist, Slim, way, length, solid, out _);

    public bool MeetsBody(Vector3 waist, float radius, Vector3 way, float length, int layers, out Hit hit)
        => Meets(waist, radius, way, length, layers, out hit) || Meets(waist + HeadAboveWaist, radius, way, length, layers, out hit);

    bool Meets(Vector3 from, float radius, Vector3 way, float length, int layers, out Hit hit)
        => Queries.Sweep(from, radius, way, length, out hit, layers, Body, withTriggers: false);
}
