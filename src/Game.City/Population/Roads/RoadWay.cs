using RooftopRedline.Engine.Navigation;

namespace Game.Traffic;

/// <summary>
/// A short way along the roads. Made to be used again and again. For a driver it may lead a little against a one-way street: whoever turns round there
/// is quicker than round the block. Where the same way lies open beside it, it doesn't. Nor does it change for another one that is hardly shorter:
/// at a crossing in a grid it would turn this way and that.
/// </summary>
public sealed class RoadWay
{
    const float Near = 40, NearDriver = 20; // metres; nobody needs a road for less
    const float Sharp = 45, Crossing = 12;  // degrees from which on it is a turn, and metres from a crossing within which he is in it

    const float Beside = 10;                // metres from the middle of a road on which he drives: from farther off he has to get there first
    const float AtPoint = 8;                // metres from a point, where he has neither come from it nor goes there
    const float Kept = 0.93f;               // times its length, for the way that he has been shown
    public const float Against = 3;         // times its length, as if it were farther: two streets on, most have one that leads his way
    const float TurnsRound = 150;           // metres that it costs
    const float Back = -0.5f, FarBack = -0.7f;          // cosines to where he looks, and to where he is on his way as shown: in a turn he swings out first

    const float CutOff = 200;               // metres of the roads that open ground may spare him
    const float Direct = 1.2f;              // times as far as the road beside him: more than that, and a house or a wall stands before it
    const float Shorter = 0.8f;             // times the way along a road that he could as well take

    readonly PriorityQueue<int, float> open = new();
    readonly List<RoadMapPoint> corners = [], groundPoints = [];
    readonly Route ground = new();
    float[] lengths = [];                   // of the shortest way known to each point
    int[] before = [];                      // the point from which it comes
    bool[] wasShown = [];                   // whether the last way led there
    Vector3 shownGoal;
    RoadSpot start, end;                    // on the streets that are nearest to him and to his goal
    Vector3 came, first;                    // where he was on his street before a crossing, and where the way begins
    bool isNeeded, isOffRoad;
    Vector3 measured;                       // the last goal, since it mostly stays where it is
    float lastPiece;                        // metres to it over open ground, from the road that is nearest to it
    Vector3 facing;                         // nothing if it is as easy for him to go back
    List<(int Point, bool IsAgainst)>[] neighbours = [];      // on both ends of all roads, of the map that was searched last
    RoadMap? known;

    /// <summary>Between the place where he stands and the one where he wants to be. None if they are near.</summary>
    public Items<RoadMapPoint> Corners => new(corners);

    public void Forget()
    {
        corners.Clear();
        isNeeded = false;
    }

    /// <param name="against">How often a one-way street counts that he takes the wrong way: no street is one-way for walkers.</param>
    /// <param name="facing">Where a driver looks: he goes on that way, unless it is much farther.</param>
    public void Find(RoadMap map, Vector3 from, Vector3 to, float against, Vector3 facing = default)
    {
        this.facing = facing;
        corners.Clear();
        isNeeded = Vector3.Distance(from, to) >= (against > 1 ? NearDriver : Near) && map.Count > 0;
        if (!isNeeded) return;
        var last = start;
        if (map != known) Learn(map);
        end = RoadSpot.Nearest(map, to);
        bool isLed = Vector3.Distance(end.Place, shownGoal) <= Near;
        if (!isLed) Array.Clear(wasShown);
        start = RoadSpot.Nearest(map, from, last, isLed ? wasShown : []);
        // Whoever has driven past a turn is no longer on that way, and it is worth no more than another.
        if (!start.IsBeside(last) && !(wasShown[start.One] && wasShown[start.Other])) Array.Clear(wasShown);
        isOffRoad = Vector3.Distance(from, start.Place) > Beside;
        Search(map, against);
        // In a crossing the nearest street may be the other one.
        bool isInCrossing = corners.Count > 0 && corners[0].IsJunction && Vector3.Distance(start.Place, corners[0].Point) < Crossing;
        bool hasComeOn = Vector3.Distance(came, start.Place) < Near && Vector3.Dot(start.Place - came, facing) >= 0;       // he may have been put back before it
        if (!isInCrossing || !hasComeOn) came = start.Place;
        first = came;
    }

    /// <summary>
    /// For whoever drives beside the roads. On a quay houses may stand between him and the nearest one, or it leads where he wants to go itself. On a
    /// pavement it only does if that is much shorter. And for whoever is near a goal beside the roads: the nearest one may pass below it, behind a wall.
    /// </summary>
    public void CrossGround(NavigationSurface surface, Vector3 from, Vector3 to)
    {
        if (!isNeeded) return;
        float beyond = Vector3.Distance(end.Place, to);
        if (to != measured) (measured, lastPiece) = (to, beyond < Beside ? beyond : Leads(end.Place, to, out float by) ? by : float.PositiveInfinity);
        bool isCutOff = lastPiece > beyond * Direct;
        if (!isCutOff && (!isOffRoad || corners.Count == 0)) return;
        float toRoad = Vector3.Distance(from, start.Place);
        bool isBesideIt = !isOffRoad || Leads(from, start.Place, out float across) && across < toRoad * Direct;
        int spared = 0;
        float length = 0;
        for (; spared < corners.Count; spared++)
            if ((length += Vector3.Distance(At(spared - 1, to), corners[spared].Point)) > CutOff) break;
        if (spared < corners.Count && !isOffRoad) return;
        if (Leads(from, At(spared, to), out float direct))
            length += spared < corners.Count ? 0 : Vector3.Distance(At(spared - 1, to), end.Place) + lastPiece;
        else if (!isOffRoad || spared < corners.Count || !Leads(from, end.Place, out direct)) return;
        if (isBesideIt && direct + Turning(from, ground.Corners[1], facing) > (toRoad + length) * Shorter) return;
        corners.RemoveRange(0, spared);
        var points = ground.Corners;
        while (groundPoints.Count < points.Count) groundPoints.Add(new());
        for (int i = 0; i < points.Count; i++) groundPoints[i].Point = points[i];
        corners.InsertRange(0, groundPoints[..points.Count]);
        first = from;

        bool Leads(Vector3 from, Vector3 to, out float length)
        {
            bool leads = surface.Find(from, to, ground) && ground.IsComplete;
            length = leads ? ground.Length : 0;
            return leads;
        }
    }

    /// <summary>So many metres farther along the way than the place where he is now. Nothing if no road leads there.</summary>
    public Vector3? Ahead(Vector3 here, Vector3 goal, float metres)
    {
        if (corners.Count == 0) return null;
        var (leg, nearest) = On(here, goal);
        for (metres -= Vector3.Distance(nearest, here); metres > 0 && leg < corners.Count; leg++)
        {
            var next = At(leg + 1, goal);
            float rest = Vector3.Distance(nearest, next);
            if (rest >= metres) return Vector3.Lerp(nearest, next, metres / rest);
            (nearest, metres) = (next, metres - rest);
        }
        return nearest;
    }

    /// <summary>Whether he has to turn round for it: the place so many metres on lies behind him, and the way leads back there, too. Into a side street he only turns off.</summary>
    public bool LeadsBack(Vector3 here, Vector3 goal, float metres, Vector3 facing)
    {
        if (Ahead(here, goal, metres) is not { } ahead) return IsBehind(goal - here, Back);
        return IsBehind(ahead - here, Back) && IsBehind((Ahead(here, goal, metres + 3) ?? goal) - ahead, FarBack);

        bool IsBehind(Vector3 way, float from) => Vector3.Dot(way.Level.Normalized, facing) < from;
    }

    /// <summary>Metres along it from here to his goal. Nothing if no road leads there.</summary>
    public float? Rest(Vector3 here, Vector3 goal)
    {
        if (corners.Count == 0) return null;
        var (leg, last) = On(here, goal);
        float rest = Vector3.Distance(here, last);
        for (; leg < corners.Count; leg++) rest += Vector3.Distance(last, last = At(leg + 1, goal));
        return rest;
    }

    /// <summary>
    /// The next crossing where he turns off: degrees by which he does, to the right, metres up to its middle, and where the street behind it leads. Where
    /// a street only bends he has no choice, nor does he turn off to a goal beside it.
    /// </summary>
    public (float Turn, float Away, float Heading)? NextTurn(Vector3 here)
    {
        if (corners.Count == 0) return null;
        var (leg, last) = On(here, end.Place);
        float away = MathF.Max(0, Vector3.Distance(here, last) - Beside);
        for (int corner = leg + 1; corner < corners.Count; corner++)
        {
            away += Vector3.Distance(last, last = corners[corner].Point);
            var (ahead, across) = Behind(corner);
            float turn = Angles.Between(Before(corner), ahead);
            if (corners[corner].IsJunction && MathF.Abs(turn) > Sharp) return (turn, away + across / 2, ahead);
        }
        return null;
    }

    /// <summary>From where he comes to it. In a crossing where he is put down the first piece may lead back to its middle.</summary>
    float Before(int corner) => corner == 0 && facing != default && Vector3.Distance(first, corners[0].Point) < Crossing ? Angles.Heading(facing) : Heading(corner - 1);

    /// <summary>Where it leads once he is round, and how far that is: a way across a crossing has many short pieces.</summary>
    (float Heading, float Across) Behind(int corner)
    {
        float across = 0;
        for (; corner + 1 < corners.Count && Vector3.Distance(corners[corner].Point, corners[corner + 1].Point) is < Crossing and var piece; corner++) across += piece;
        return (Heading(corner), across);
    }

    /// <summary>A piece without a length leads on like the one before it or, at the beginning, like the next one that has some.</summary>
    float Heading(int leg)
    {
        int at = leg;
        while (at >= 0 && Way(at) == Vector3.Zero) at--;
        while (at < corners.Count && Way(at) == Vector3.Zero) at++;
        return at < corners.Count ? Angles.Heading(Way(at)) : 0;

        Vector3 Way(int leg) => At(leg + 1, end.Place) - At(leg, end.Place);
    }

    Vector3 At(int corner, Vector3 goal) => corner < 0 ? first : corner < corners.Count ? corners[corner].Point : goal;

    /// <summary>The piece of the way that is nearest to him, and the place there.</summary>
    (int Leg, Vector3 Place) On(Vector3 here, Vector3 goal)
    {
        (int leg, Vector3 nearest, float least) = (-1, first, float.PositiveInfinity);
        for (int i = -1; i < corners.Count; i++)
        {
            var on = new Leg(At(i, goal), At(i + 1, goal)).Nearest(here);
            float away = Vector3.DistanceSquared(on, here);
            if (away < least) (leg, nearest, least) = (i, on, away);
        }
        return (leg, nearest);
    }

    void Search(RoadMap map, float against)
    {
        Array.Fill(lengths, float.PositiveInfinity);
        open.Clear();
        // He stands between two points, and may go either way; so does his goal.
        Begin(start.One, start.Other);
        Begin(start.Other, start.One);
        var (last, least) = (-1, float.PositiveInfinity);
        if (end.IsBeside(start))
        {
            var ahead = map.Item(end.Other).Point;
            bool leadsOn = Vector3.Distance(end.Place, ahead) < Vector3.Distance(start.Place, ahead);
            least = Vector3.Distance(start.Place, end.Place) * (leadsOn ? Counts(end.One, end.Other) : Counts(end.Other, end.One)) + Turning(start.Place, end.Place, facing);
        }
        while (open.TryDequeue(out int at, out float atLeast) && atLeast < least)
        {
            var here = map.Item(at).Point;
            if (at == end.One || at == end.Other)
            {
                float whole = lengths[at] + Vector3.Distance(here, end.Place) * Counts(at, at == end.One ? end.Other : end.One);
                if (whole < least) (last, least) = (at, whole);
            }
            var came = facing == default ? default : Came(at);
            foreach (var (next, isAgainst) in neighbours[at])
            {
                var there = map.Item(next).Point;
                float length = lengths[at] + Vector3.Distance(here, there) * (isAgainst ? against : 1) * (wasShown[next] ? Kept : 1) + Turning(here, there, came, wasShown[next]);
                if (length >= lengths[next]) continue;
                (lengths[next], before[next]) = (length, at);
                open.Enqueue(next, length + Vector3.Distance(there, end.Place) * Kept);
            }
        }
        if (last < 0) return;
        Array.Clear(wasShown);
        shownGoal = end.Place;
        for (int at = last; at >= 0; at = before[at])
        {
            corners.Add(map.Item(at));
            wasShown[at] = true;
        }
        corners.Reverse();

        // Pieces of a crossing are too short to tell.
        Vector3 Came(int at)
        {
            var here = map.Item(at).Point;
            for (at = before[at]; at >= 0; at = before[at])
                if (here - map.Item(at).Point is var way && way.Length() > AtPoint) return way;
            return Vector3.Distance(here, start.Place) > Crossing ? here - start.Place : facing;
        }

        void Begin(int point, int behind)
        {
            var there = map.Item(point).Point;
            float away = Vector3.Distance(start.Place, there);
            (lengths[point], before[point]) = (away * Counts(behind, point) + (away > AtPoint ? Turning(start.Place, there, facing, wasShown[point]) : 0), -1);
            open.Enqueue(point, lengths[point] + Vector3.Distance(there, end.Place) * Kept);
        }

        float Counts(int from, int to)
        {
            foreach (var (next, isAgainst) in neighbours[from])
                if (next == to && isAgainst) return against;
            return 1;
        }
    }

    /// <summary>Metres that it costs whoever came along a way to go on from one place to another.</summary>
    static float Turning(Vector3 from, Vector3 to, Vector3 came, bool isShown = false)
        => Vector3.Dot((to - from).Level.Normalized, came.Level.Normalized) < (isShown ? FarBack : Back) ? TurnsRound : 0;

    void Learn(RoadMap map)
    {
        known = map;
        (lengths, before, wasShown, neighbours) = (new float[map.Count], new int[map.Count], new bool[map.Count], new List<(int, bool)>[map.Count]);
        for (int i = 0; i < map.Count; i++) neighbours[i] = [];
        for (int i = 0; i < map.Count; i++)
            foreach (var link in map.Item(i).links)
            {
                neighbours[i].Add((link.index, false));
                if (!Array.Exists(map.Item(link.index).links, back => back.index == i)) neighbours[link.index].Add((i, true));
            }
    }
}
