namespace Game.Traffic;

/// <summary>Somebody needs a street for himself: nobody drives into it or begins there, and who is there turns off at the next corner.</summary>
public sealed partial class TrafficManager
{
    readonly HashSet<(RoadMapPoint From, RoadMapPoint To)> closedWays = [];

    /// <param name="isFree">Which places of the roads nobody may drive to. None: all streets are open again.</param>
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

    /// <summary>The next open way from here, or this one if all others are closed or lead back.</summary>
    int OpenLink(RoadMap map, RoadMapPoint from, RoadMapPoint at, int link)
    {
        for (int i = 0; i < at.links.Length; i++)
        {
            int other = (link + i) % at.links.Length;
            var next = map.Neighbour(at, other);
            if (next != from && !closedWays.Contains((at, next))) return other;
        }
        return link;
    }
}
