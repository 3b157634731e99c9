namespace Game.Traffic;

/// <summary>The roads: where lanes run, which way leads on, and what lies near.</summary>
public sealed partial class TrafficManager
{
    const float LinePointUpShift = 0.5f;    // metres

    public RoadMap? m_RoadMapCars, m_RoadMapPedestrian;
    public float RoadLineSize = 3;          // metres
    public float OffsetFromCrossRoadPoint;  // metres that each lane ends earlier before a junction
    public float SideWalkLineSize = 0.3f;   // metres

    public readonly Crossings Crossings = new();

    readonly Dictionary<int, List<RoadMapPoint>> sectorToRoadPoints = [], sectorToSidewalkPoints = [];

    LaneGeometry CarLanes => new(RoadLineSize, RoadLineSize + OffsetFromCrossRoadPoint, LinePointUpShift);
    LaneGeometry SidewalkLanes => new(SideWalkLineSize, SideWalkLineSize, 0);

    public void CalcTargetPoint(RoadMap map, RoadMapPoint from, RoadMapPoint to, int line, out Vector3 startLine, out Vector3 endLine)
        => (startLine, endLine) = CarLanes.Line(map, from, to, line);

    public void CalcTargetSidewalkPoint(RoadMap map, RoadMapPoint from, RoadMapPoint to, int line, out Vector3 startLine, out Vector3 endLine)
        => (startLine, endLine) = SidewalkLanes.Line(map, from, to, line);

    /// <summary>Chooses where somebody goes on who has reached `to`. He turns round only where there is no other way.</summary>
    public void GetNextRoute(RoadMap map, ref RoadMapPoint from, ref RoadMapPoint to, ref int line)
    {
        int link = World.Random.Below(0, to.links.Length);
        if (map.Neighbour(to, link) == from) link = (link + 1) % to.links.Length;
        if (closedWays.Count > 0) link = OpenLink(map, from, to, link);
        (from, to) = (to, map.Neighbour(to, link));
        int lines = Math.Min(from.LineCount, to.LineCount);             // a narrow street may lead to a wide junction
        line = from.links.Length == 2 ? Math.Min(line, lines) : World.Random.Whole(1, lines);
    }

    public static RoadMapPoint BestDestinationPoint(RoadMap map, RoadMapPoint point)
        => map.Neighbour(point, World.Current.Random.Below(0, point.links.Length));

    public RoadMapPoint? FindClosestRoadPointFullSearch(Vector3 pos) => m_RoadMapCars?.Closest(pos);

    public RoadMapPoint? FindClosestPedestrianPointFullSearch(Vector3 pos) => m_RoadMapPedestrian?.Closest(pos);

    /// <summary>Looks only at the points of the cell that holds this place.</summary>
    public RoadMapPoint? FindClosestPedestrianPoint(Vector3 pos)
        => sectorToSidewalkPoints.TryGetValue(SectorManager.Instance.GetSector(pos), out var near) ? RoadMap.Closest(near, pos) : null;

    static void AddPoints(Dictionary<int, List<RoadMapPoint>> sectorToPoint, RoadMap map)
    {
        foreach (var point in map.m_Details)
        {
            int sector = SectorManager.Instance.GetSector(point.Point);
            if (!sectorToPoint.TryGetValue(sector, out var points)) sectorToPoint.Add(sector, points = []);
            points.Add(point);
        }
    }
}
