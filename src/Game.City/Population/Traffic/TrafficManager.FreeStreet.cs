namespace Game.Traffic;

/// <summary>
/// Somebody needs a street for himself: nobody drives into it or begins there, and who is there turns off at the next corner. On foot nobody crosses it.
/// </summary>
public sealed partial class TrafficManager
{
    readonly HashSet<(RoadMapPoint From, RoadMapPoint To)> closedWays = [];

    /// <param name="isFree">Which places of the roads nobody may drive to or walk over. None: all streets are open again.</param>
    public void KeepFree(Predicate<Vector3>? isFree)
    {
        closedWays.Clear();
        if (isFree == null || m_RoadMapCars is not { } map) return;
        int known;
        do
        {
            known = closedWays.Count;
            foreach (var from in map.m_Details)
                for (int link = 0; link < from.links.Length; link++)
                    if (map.Neighbour(from, link) is var to && (isFree(to.Point) || LeadsOnlyThere(map, from, to))) closedWays.Add((from, to));
        }
        while (closedWays.Count > known);
        if (m_RoadMapPedestrian is { } pavements) CloseCrossings(pavements, isFree);
    }

    void CloseCrossings(RoadMap pavements, Predicate<Vector3> isFree)
    {
        foreach (var from in pavements.m_Details)
            for (int link = 0; link < from.links.Length; link++)
                if (pavements.Neighbour(from, link) is var to && isFree((from.Point + to.Point) / 2)) closedWays.Add((from, to));
    }

    internal bool IsClosed(RoadMapPoint from, RoadMapPoint to) => closedWays.Contains((from, to));

    /// <summary>Or cars would turn round at the barrier.</summary>
    bool LeadsOnlyThere(RoadMap map, RoadMapPoint from, RoadMapPoint over)
    {
        bool leadsOn = false;
        for (int link = 0; link < over.links.Length; link++)
        {
            if (map.Neighbour(over, link) is var next && next == from) continue;
            if (!closedWays.Contains((over, next))) return false;
            leadsOn = true;
        }
        return leadsOn;
    }

    /// <summary>The next open way from here. If all others are closed a car goes on, and whoever walks turns back.</summary>
    int OpenLink(RoadMap map, RoadMapPoint from, RoadMapPoint at, int link)
    {
        int last = link;
        for (int i = 0; i < at.links.Length; i++)
        {
            int other = (link + i) % at.links.Length;
            var next = map.Neighbour(at, other);
            if (next == from)
            {
                if (map == m_RoadMapPedestrian) last = other;
            }
            else if (!closedWays.Contains((at, next))) return other;
        }
        return last;
    }
}
