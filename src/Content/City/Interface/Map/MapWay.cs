using RooftopRedline.Engine.Navigation;
using RooftopRedline.Engine.Ui;

namespace RooftopRedline.Content;

/// <summary>
/// A line on the map, along the streets to where his quest leads or to the player's own mark. All maps share it. It is sought anew once he
/// has gone some way, and at once when it has to lead elsewhere.
/// </summary>
sealed class MapWay(Colour colour, float wide)
{
    const float Fresh = 8;                      // metres that he may go before it is old
    const float Turned = 0.5f;                  // likewise, cosine to where he looked: a driver who has turned round goes on
    const double LeastPause = 1;                // real seconds between two searches
    const float PassedFresh = 2;                // both for a driver whom it leads back: he has passed a crossing, and straight on may be as good
    const double PassedPause = 0.2;
    const float Leaps = 8;                      // metres: nobody whom he follows gets so far in a picture, so this is another place, or the next gate
    const float Ahead = 22;                     // metres that a driver looks along the street
    const float TurnsOff = 60;                  // degrees aside, from which on he is in the crossing: the next turn is the one behind that
    const float Early = 40, EarlyInTime = 2.2f; // metres and seconds before a turn, where an arrow already points along the street behind it
    const float Cuts = 25;                      // metres before a turn, where somebody may already steer into the street behind it

    // His own shows on both sides of the quest's where they share a street.
    static readonly PerWorld<(MapWay Own, MapWay Quest)> found = new(static () => (new(CityMarks.Own, 11), new(Palette.Red, 6)));

    static readonly PerWorld<Transform?> nextOfDrive = new();

    /// <summary>Where the next gate or event waits, in a drive. It takes the quest's place.</summary>
    public static Transform? NextOfDrive { get => nextOfDrive.Value is { Object.IsAlive: true } goal ? goal : null; set => nextOfDrive.Value = value; }

    static readonly PerWorld<bool> isInEvent = new();

    /// <summary>In a drive. Until the event is over only its own way is there.</summary>
    public static bool IsInEvent { private get => isInEvent.Value; set => isInEvent.Value = value; }

    static readonly PerWorld<RoadMap?> roadsOfDrive = new();

    /// <summary>Of a place without traffic.</summary>
    public static RoadMap? RoadsOfDrive { get => roadsOfDrive.Value; set => roadsOfDrive.Value = value; }

    readonly RoadWay road = new();
    Vector3 start = new(float.PositiveInfinity), end, goalBefore, hero, facing, faced;
    readonly WeakReference<Transform?> sought = new(null);       // maps outlive scenes
    double searched = double.NegativeInfinity;
    bool isDriving;
    float pace;                                 // metres per second

    /// <summary>Nothing while he has set no mark, or has an event or a run to win. Asked in every frame, since painters know of no game.</summary>
    public static MapWay? ToOwnMark(MiniMap map)
        => found.Value.Own.Leading(map, map.UserMark.IsOn && !IsInEvent && RoofRun.Goal == null ? map.UserMark.Transform : null);

    /// <summary>Nothing while there is nowhere to go.</summary>
    public static MapWay? ToQuest(MiniMap map)
    {
        bool hasQuest = GameEventManager.IsHere && GameEventManager.Instance.questnewStartpoint != null;
        return found.Value.Quest.Leading(map, NextOfDrive ?? (hasQuest && RoofRun.Goal == null ? QuestGoal.Place : null));
    }

    /// <summary>For an arrow over what he drives: before a crossing it has to say which street is his, not where the corner of a house is.</summary>
    public static Vector3? SignToQuest(Vector3 here) => MiniMap.Instance is { } map ? ToQuest(map)?.Sign(here) : null;

    /// <summary>Where it would lead a driver to his own mark who is put there.</summary>
    public static Vector3? ToOwnMark(Vector3 there) => MiniMap.Instance?.UserMark is { IsOn: true, Transform.Position: var mark } ? Between(there, mark) : null;

    /// <summary>Where the road to a goal leads on for a driver who is put there, whichever way he looks.</summary>
    public static Vector3? Between(Vector3 there, Vector3 goal)
    {
        if (Roads is not { } roads) return null;
        var road = new RoadWay();
        road.Find(roads, there, goal, RoadWay.Against);
        return road.Ahead(there, goal, Ahead);
    }

    static RoadMap? Roads => TrafficManager.InstanceExists ? TrafficManager.Instance.m_RoadMapCars : RoadsOfDrive;

    /// <summary>Where the line on the map goes on from here, and the next turn there: to the right above 0, and metres up to it.</summary>
    public Vector3? Street(Vector3 here) => road.Ahead(here, end, Ahead);
    public (float Turn, float Away, float Heading)? NextTurn(Vector3 here) => road.NextTurn(here);
    public float? Rest(Vector3 here) => road.Rest(here, end);

    /// <summary>
    /// Where an arrow over him points. Only whoever has to turn round is shown the way back: at a slant before a corner, the street behind it would look
    /// like that.
    /// </summary>
    public Vector3? Sign(Vector3 here)
    {
        const float most = 90;                  // degrees
        if (Street(here) is not { } street || LeadsBack(here)) return Street(here);
        if (IsStraightAhead(here)) return end;
        float ahead = Angles.Heading(facing);
        float heading = (MathF.Abs(Aside(here)) < TurnsOff || CutsCorner(here)) && NextTurn(here) is (_, var away, var behindIt) && away < MathF.Max(Early, pace * EarlyInTime)
            ? behindIt : BendAhead(here) ?? Angles.Heading(street - here);
        return here + Vector3.Transform(Vector3.UnitZ, Rotations.About(Vector3.UnitY, ahead + Math.Clamp(Angles.Between(ahead, heading), -most, most))) * Ahead;
    }

    /// <summary>No corner lies between: the last metres to a gate may lead across the road, and looked like one.</summary>
    bool IsStraightAhead(Vector3 here)
    {
        const float near = 80, longer = 9;              // metres; the second one than the way through the air
        return Vector3.Distance(here, end) is < near and var away && Rest(here) < away + longer;
    }

    /// <summary>Where the street leads behind a bend: at the end of a quay the way straight on leads into the sea.</summary>
    float? BendAhead(Vector3 here)
    {
        const float bends = 35, piece = 3;      // degrees; metres
        if (road.Ahead(here, end, Early) is not { } there || road.Ahead(here, end, Early + piece) is not { } beyond || Vector3.Distance(there, beyond) < 1) return null;
        float heading = Angles.Heading(beyond - there);
        return MathF.Abs(Angles.Between(Angles.Heading(facing), heading)) > bends && MathF.Abs(Aside(here)) < TurnsOff ? heading : null;
    }

    /// <summary>He has to turn round first.</summary>
    public bool LeadsBack(Vector3 here) => road.LeadsBack(here, end, Ahead, facing);

    /// <summary>Degrees by which it leads aside from where he looks, to the right above 0: in a crossing that he has reached he has yet to turn off.</summary>
    public float Aside(Vector3 here) => Angles.Between(Angles.Heading(facing), Angles.Heading(Next(here) - here));

    /// <summary>He looks into the street behind the next turn rather than along the one that leads there.</summary>
    public bool CutsCorner(Vector3 here) => NextTurn(here) is (var turn, < Cuts, var heading) && Aside(here) is var aside && turn * aside < 0
        && MathF.Abs(Angles.Between(Angles.Heading(facing), heading)) < MathF.Min(TurnsOff, MathF.Abs(aside));

    /// <summary>For the last metres there is no line.</summary>
    Vector3 Next(Vector3 here) => Street(here) ?? end;

    MapWay? Leading(MiniMap map, Transform? goal)
    {
        if (!map.Target.IsAlive || goal == null) return null;
        if (!sought.TryGetTarget(out var last) || goal != last || Vector3.Distance(goal.Position, goalBefore) > Leaps)
        {
            sought.SetTarget(goal);
            (end, searched) = (new(float.PositiveInfinity), double.NegativeInfinity);
        }
        goalBefore = goal.Position;
        if (Vector3.Distance(map.Here, hero) > Leaps) searched = double.NegativeInfinity;
        (facing, pace) = (map.Target.Transform.Forward, map.Target.Find<Body>()?.Velocity.Length() ?? 0);
        Search(hero = map.Here, goal.Position);
        return this;
    }

    void Search(Vector3 from, Vector3 to)
    {
        double now = World.Current.Clock.RealTime;
        bool drives = PlayerInteractionsManager.Instance is not { inVehicle: false };
        var (fresh, pause) = drives && LeadsBack(from) ? (PassedFresh, PassedPause) : (Fresh, LeastPause);
        bool isOld = Vector3.Distance(from, start) > fresh || Vector3.Distance(to, end) > Fresh || drives != isDriving
            || drives && Vector3.Dot(facing, faced) < Turned;
        if (!isOld || now < searched + pause) return;
        isDriving = drives;
        (start, end, faced, searched) = (from, to, facing, now);
        if (Roads is not { } roads) road.Forget();          // a way from the town of before would lead into the sea
        else road.Find(roads, from, to, isDriving ? RoadWay.Against : 1, isDriving ? facing : default);
        if (isDriving && AgentKind.Cars.SurfaceAt(from) is { } ground) road.CrossGround(ground, from, to);
    }

    /// <param name="middle">Where the map looks.</param>
    /// <param name="scale">Units for a metre.</param>
    public void Draw(Quads quads, Rect place, Vector3 middle, float scale)
    {
        var last = At(hero);
        foreach (var corner in road.Corners) last = Draw(At(corner.Point));
        Draw(At(end));

        Vector2 Draw(Vector2 next)
        {
            if (place.Cut(last, next) is var (from, to)) quads.Line(from, to, wide, colour);
            return next;
        }

        Vector2 At(Vector3 corner) => place.Centre + new Vector2(corner.X - middle.X, corner.Z - middle.Z) * scale;
    }
}
