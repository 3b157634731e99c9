namespace Game.Traffic;

/// <summary>
/// A short way along the roads. Made to be used again and again. For a driver it may lead a little against a one-way street: whoever turns round there
/// is quicker than round the block. Where the same way lies open beside it, it doesn't. Nor does it change for another one that is hardly shorter:
/// at a crossing in a grid it would turn this way and that.
/// </summary>
public sealed class RoadWay
{
    const float Near = 40;                  // metres; nobody needs a road for less
    const float Sharp = 45, Crossing = 25;  // degrees from which on it is a turn, and metres in which it is taken

    const float Before = 10;                // metres to the first corner from which on the street up to it counts as well: it may be a crossing

    const float Kept = 0.93f;               // times its length, for the way that he has been shown
    public const float Against = 2;         // times its length, as if it were farther

    readonly PriorityQueue<int, float> open = new();
    readonly List<Vector3> corners = [];
    float[] lengths = [];                   // of the shortest way known to each point
    int[] before = [];                      // the point from which it comes
    bool[] wasShown = [];                   // whether the last way led there
    Vector3 shownGoal, start;
    List<(int Point, bool IsAgainst)>[] neighbours = [];      // on both ends of all roads, of the map that was searched last
    RoadMap? known;

    /// <summary>Between the place where he stands and the one where he wants to be. None if they are near.</summary>
    public Items<Vector3> Corners => new(corners);

    public void Forget() => corners.Clear();

    /// <param name="against">How often a one-way street counts that he takes the wrong way: no street is one-way for walkers.</param>
    public void Find(RoadMap map, Vector3 from, Vector3 to, float against)
    {
        corners.Clear();
        start = from;
        if (Vector3.Distance(from, to) < Near || map.Closest(from) is not { } first || map.Closest(to) is not { } last) return;
        Search(map, from, map.m_Details.IndexOf(first), map.m_Details.IndexOf(last), against);
        if (corners.Count > 1 && Vector3.Distance(from, corners[1]) < Vector3.Distance(corners[0], corners[1])) corners.RemoveAt(0);
        if (corners.Count > 1 && Vector3.Distance(to, corners[^2]) < Vector3.Distance(corners[^1], corners[^2])) corners.RemoveAt(corners.Count - 1);
    }

    /// <summary>So many metres farther along the way than the place where he is now. Nothing if no road leads there.</summary>
    public Vector3? Ahead(Vector3 here, Vector3 goal, float metres)
    {
        if (corners.Count == 0) return null;
        var (leg, nearest) = On(here, goal);
        for (metres -= Vector3.Distance(nearest, here); metres > 0 && leg < corners.Count; leg++)
        {
            var end = At(leg + 1, goal);
            float rest = Vector3.Distance(nearest, end);
            if (rest >= metres) return Vector3.Lerp(nearest, end, metres / rest);
            (nearest, metres) = (end, metres - rest);
        }
        return nearest;
    }

    /// <summary>The next corner of the way for somebody who is there: degrees by which it turns, to the right, metres up to it, and where the street behind it leads.</summary>
    public (float Turn, float Away, float Heading)? NextTurn(Vector3 here, Vector3 goal)
    {
        if (corners.Count == 0) return null;
        var (leg, last) = On(here, goal);
        float away = 0, heading = Angles.Heading(At(leg + 1, goal) - At(leg, goal));
        for (int corner = leg + 1; corner < corners.Count; corner++)
        {
            away += Vector3.Distance(last, last = corners[corner]);
            float ahead = HeadingBehind(corner, goal), turn = Angles.Between(heading, ahead);
            if (MathF.Abs(turn) > Sharp) return (turn, away, ahead);
            heading = Angles.Heading(At(corner + 1, goal) - last);
        }
        return null;
    }

    /// <summary>Where it leads once he is round: a way across a crossing has many short pieces.</summary>
    float HeadingBehind(int corner, Vector3 goal)
    {
        for (float length = 0; corner + 1 < corners.Count && (length += Vector3.Distance(corners[corner], corners[corner + 1])) < Crossing;) corner++;
        return Angles.Heading(At(corner + 1, goal) - corners[corner]);
    }

    Vector3 At(int corner, Vector3 goal) => corner < 0 ? start : corner < corners.Count ? corners[corner] : goal;

    /// <summary>The piece of the way that is nearest to him, and the place there.</summary>
    (int Leg, Vector3 Place) On(Vector3 here, Vector3 goal)
    {
        (int leg, Vector3 nearest, float least) = (0, corners[0], float.PositiveInfinity);
        for (int i = Vector3.Distance(start, corners[0]) > Before ? -1 : 0; i < corners.Count; i++)
        {
            var on = new Leg(At(i, goal), At(i + 1, goal)).Nearest(here);
            float away = Vector3.DistanceSquared(on, here);
            if (away < least) (leg, nearest, least) = (i, on, away);
        }
        return (leg, nearest);
    }

    void Search(RoadMap map, Vector3 from, int first, int last, float against)
    {
        if (map != known) Learn(map);
        var (goal, nearest) = (map.Item(last).Point, map.Item(first).Point);
        if (Vector3.Distance(goal, shownGoal) > Near) Array.Clear(wasShown);
        Array.Fill(lengths, float.PositiveInfinity);
        open.Clear();
        Begin(first, 1);
        // He stands between two points, and may go either way.
        foreach (var (next, isAgainst) in neighbours[first])
            if (Vector3.Distance(from, map.Item(next).Point) < Vector3.Distance(nearest, map.Item(next).Point)) Begin(next, isAgainst ? against : 1);
        while (open.TryDequeue(out int at, out _) && at != last)
        {
            var here = map.Item(at).Point;
            foreach (var (next, isAgainst) in neighbours[at])
            {
                var there = map.Item(next).Point;
                float length = lengths[at] + Vector3.Distance(here, there) * (isAgainst ? against : 1) * (wasShown[next] ? Kept : 1);
                if (length >= lengths[next]) continue;
                (lengths[next], before[next]) = (length, at);
                open.Enqueue(next, length + Vector3.Distance(there, goal) * Kept);
            }
        }
        if (float.IsInfinity(lengths[last])) return;
        Array.Clear(wasShown);
        shownGoal = goal;
        for (int at = last; at >= 0; at = before[at])
        {
            corners.Add(map.Item(at).Point);
            wasShown[at] = true;
        }
        corners.Reverse();

        void Begin(int point, float counts)
        {
            var there = map.Item(point).Point;
            (lengths[point], before[point]) = (Vector3.Distance(from, there) * counts, -1);
            open.Enqueue(point, lengths[point] + Vector3.Distance(there, goal) * Kept);
        }
    }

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
