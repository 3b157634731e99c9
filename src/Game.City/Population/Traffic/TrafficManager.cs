namespace Game.Traffic;

/// <summary>
/// Keeps the cells around the camera populated: twice a second a car and somebody on foot may appear, out of sight, until there are
/// enough. Whoever leaves the cells goes back to his pool and makes room.
/// </summary>
public sealed partial class TrafficManager : Component
{
    const float SpawnPeriod = 0.5f;

    public int MaxCountVehicles = 5, MaxCountPedestrians = 5;
    public float StartDelay = 10;           // seconds

    static readonly PerWorld<TrafficManager?> instance = new();

    readonly SlowUpdateProc slowUpdateProc;
    readonly List<int> currentActiveSectors = [];
    readonly Collider[] inTheWay = new Collider[1];

    public TrafficManager() => slowUpdateProc = new(Populate, SpawnPeriod);

    public static bool InstanceExists => instance.Value.IsAlive;
    public static TrafficManager Instance => instance.Needed;

    /// <summary>Nothing appears in the first seconds of a scene.</summary>
    public bool Awaked { get; private set; }

    protected override void Created()
    {
        if (!instance.Value.IsAlive) instance.Value = this;
        foreach (var car in TransformerVehiclesPrefab) Prepare(car);
        After(StartDelay, AwakeDeferred);
    }

    void AwakeDeferred()
    {
        if (m_RoadMapCars != null) AddPoints(sectorToRoadPoints, m_RoadMapCars);
        else World.Log.Error("Missing SerializedMapForVehicle", Object);
        if (m_RoadMapPedestrian != null) AddPoints(sectorToSidewalkPoints, m_RoadMapPedestrian);
        else World.Log.Error("Missing SerializedMapForPedestrian", Object);
        InitDistribution();
        deffTransformerSpawnTime = TransformerSpawnCooldown;
        Awaked = true;
    }

    protected override void Step()
    {
        if (Awaked) slowUpdateProc.ProceedOnFixedUpdate();
    }

    void Populate()
    {
        currentPedestrianCount = Math.Max(0, currentPedestrianCount);
        if (currentVehicleCount < MaxCountVehicles && SpawnTraffic(sectorToRoadPoints, SpawnVehicleAtPoint)) currentVehicleCount++;
        if (currentPedestrianCount < MaxCountPedestrians && SpawnTraffic(sectorToSidewalkPoints, SpawnPedestrtianAtPoint)) currentPedestrianCount++;
        UpdateTransformerSpawnRate();
    }

    /// <summary>Tries the points of the active cells, from a random one on, but never near the viewer.</summary>
    bool SpawnTraffic(Dictionary<int, List<RoadMapPoint>> sectorToPoints, Func<RoadMapPoint, bool> spawnAtPoint)
    {
        var sectors = SectorManager.Instance;
        currentActiveSectors.Clear();
        sectors.GetAllActiveSectorsNonAlloc(currentActiveSectors);
        var viewer = sectors.DynamicWorldCenter;
        int first = World.Random.Below(0, currentActiveSectors.Count);
        for (int i = 0; i < currentActiveSectors.Count; i++)
        {
            if (!sectorToPoints.TryGetValue(currentActiveSectors[(first + i) % currentActiveSectors.Count], out var points)) continue;
            int start = World.Random.Below(0, points.Count);
            for (int k = 0; k < points.Count; k++)
            {
                var point = points[(start + k) % points.Count];
                if (Vector3.Distance(point.Point, viewer) > sectors.DynamicSectorSize && spawnAtPoint(point)) return true;
            }
        }
        return false;
    }

    /// <summary>The first lane, from a random one on, whose beginning is free. A narrow street may lead to a wide junction.</summary>
    bool FindFreeLane(RoadMap map, LaneGeometry lanes, RoadMapPoint point, float room, out RoadMapPoint destination, out int line, out Vector3 start,
        out Vector3 end)
    {
        (destination, line, start, end) = (point, 0, default, default);
        if (point.links.Length == 0) return false;
        destination = BestDestinationPoint(map, point);
        int count = Math.Min(point.LineCount, destination.LineCount), first = World.Random.Below(0, count);
        for (int i = 0; i < count; i++)
        {
            line = (first + i) % count + 1;
            (start, end) = lanes.Line(map, point, destination, line);
            if (World.Physics.Queries.Overlap(start, room, inTheWay, Layers.Loose) == 0) return true;
        }
        return false;
    }
}
