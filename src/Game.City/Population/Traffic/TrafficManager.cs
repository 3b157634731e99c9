namespace Game.Traffic;

/// <summary>
/// Keeps the cells around the camera populated: twice a second a car and somebody on foot may appear, out of sight, until there are
/// enough. Whoever leaves the cells goes back to his pool and makes room.
/// </summary>
public sealed partial class TrafficManager : Component
{
    const float SpawnPeriod = 0.5f;
    const int TriesPerSector = 3;
    const float OpenField = 10_000;         // metres, by which a place in sight counts as farther away
    const float LooksAhead = 60, FarAway = 90, RoundTheCorner = 35;     // metres

    public int MaxCountVehicles = 5, MaxCountPedestrians = 5;
    public float StartDelay = 10;           // seconds

    static readonly PerWorld<TrafficManager?> instance = new();

    readonly SlowUpdateProc slowUpdateProc;
    readonly List<int> currentActiveSectors = [];
    readonly Collider[] inTheWay = new Collider[1];

    readonly List<(float Distance, RoadMapPoint Point)> places = [];
    readonly Func<RoadMapPoint, bool> spawnVehicle, spawnPedestrian;

    public TrafficManager()
    {
        slowUpdateProc = new(Populate, SpawnPeriod);
        (spawnVehicle, spawnPedestrian) = (SpawnVehicleAtPoint, SpawnPedestrtianAtPoint);
    }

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
        EndHunt();
        if (currentVehicleCount >= MaxCountVehicles && FindForgotten(spawnedVehicle, IsPassingBy) is { } car) PoolManager.Instance.ReturnToPool(car);
        if (currentPedestrianCount >= MaxCountPedestrians && FindForgotten(spawnedNpcs, IsStrolling) is { } stroller)
            PoolManager.Instance.ReturnToPool(stroller);
        float outside = SectorManager.Instance.DynamicSectorSize;
        if (currentVehicleCount < MaxCountVehicles && SpawnTraffic(sectorToRoadPoints, outside, spawnVehicle)) currentVehicleCount++;
        if (currentPedestrianCount < MaxCountPedestrians && SpawnTraffic(sectorToSidewalkPoints, RoundTheCorner, spawnPedestrian))
            currentPedestrianCount++;
        UpdateTransformerSpawnRate();
    }

    /// <summary>Of some places in the active cells takes the one nearest to where the player looks. He
    /// sees it only where nothing hides any.</summary>
    bool SpawnTraffic(Dictionary<int, List<RoadMapPoint>> sectorToPoints, float nearest, Func<RoadMapPoint, bool> spawnAtPoint)
    {
        var sectors = SectorManager.Instance;
        currentActiveSectors.Clear();
        sectors.GetAllActiveSectorsNonAlloc(currentActiveSectors);
        var (viewer, focus) = (sectors.DynamicWorldCenter, Focus);
        places.Clear();
        foreach (int sector in currentActiveSectors)
        {
            if (!sectorToPoints.TryGetValue(sector, out var points)) continue;
            for (int i = 0; i < TriesPerSector; i++)
            {
                var point = World.Random.Pick(points);
                float distance = Vector3.Distance(point.Point, viewer);
                if (distance <= nearest) continue;
                if (!IsSeen(point.Point)) places.Add((Vector3.Distance(point.Point, focus), point));
                else if (distance > sectors.DynamicSectorSize) places.Add((OpenField + distance, point));
            }
        }
        places.Sort(static (a, b) => a.Distance.CompareTo(b.Distance));
        foreach (var (_, point) in places)
            if (spawnAtPoint(point)) return true;
        return false;
    }

    /// <summary>Whoever is out of sight and behind makes room for somebody ahead, so that the few there are, are where one looks.</summary>
    T? FindForgotten<T>(List<T> all, Func<T, bool> mayGo) where T : Component
    {
        var (viewer, focus) = (SectorManager.Instance.DynamicWorldCenter, Focus);
        foreach (var one in all)
        {
            var place = one.Transform.Position;
            if (Vector3.Distance(place, viewer) > FarAway && Vector3.Distance(place, focus) > FarAway + LooksAhead && mayGo(one) && !IsSeen(place))
                return one;
        }
        return null;
    }

    Vector3 Focus => SectorManager.Instance.DynamicWorldCenter
        + (World.Graphics.MainCamera?.Transform.Forward.Level.Normalized ?? Vector3.Zero) * LooksAhead;

    /// <summary>Nothing but the ground and houses hides a car or somebody on foot.</summary>
    bool IsSeen(Vector3 place)
    {
        const float height = 1;             // metres, so that kerbs don't count
        if (World.Graphics.MainCamera is not { } eye) return false;
        place.Y += height;
        var way = place - eye.Transform.Position;
        float distance = way.Length();
        return distance < eye.Far && CameraManager.IsInCameraFrustrum(place)
            && !World.Physics.Queries.Ray(eye.Transform.Position, way, distance - height, out _, Layers.Ground, withTriggers: false);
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
