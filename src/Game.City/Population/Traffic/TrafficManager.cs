namespace Game.Traffic;

/// <summary>
/// Keeps the streets around the camera populated: twice a second a car and somebody on foot may appear, out of sight, until there are
/// enough. Where they appear and who makes room for them: `TrafficManager.Sight.cs`.
/// </summary>
public sealed partial class TrafficManager : Component
{
    const float SpawnPeriod = 0.5f;

    public int MaxCountVehicles = 5, MaxCountPedestrians = 5;
    public float CarsAround, PeopleAround;  // for each of them, so many more live where he doesn't look
    public float StartDelay = 10;           // seconds

    static readonly PerWorld<TrafficManager?> instance = new();

    readonly SlowUpdateProc slowUpdateProc;
    readonly Collider[] inTheWay = new Collider[1];

    readonly Func<RoadMapPoint, RoadMapPoint?, bool> spawnVehicle, spawnPedestrian;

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
        lastViewer = SectorManager.Instance.DynamicWorldCenter;
        Awaked = true;
    }

    protected override void Step()
    {
        if (!Awaked) return;
        if (arrivals > 0 && SectorManager.Instance.HasArrived)
        {
            arrivals--;
            Populate();
        }
        else slowUpdateProc.ProceedOnFixedUpdate();
    }

    void Populate()
    {
        currentPedestrianCount = Math.Max(0, currentPedestrianCount);
        WatchFlight();
        ClearStreets();
        UpdateHunt();
        // Who hunts the hero doesn't stand before him all at once.
        bool isHunted = CheckCopsSpawn() || IsTransformerDue;
        float nearest = isHunted ? NearestHunter : NearestCar;
        bool hasRoom = isHunted || IsSoughtDue || currentVehicleCount < All(MaxCountVehicles, CarsAround);
        if (Replenish(spawnedVehicle, isPassingBy, IsSoughtDue ? int.MaxValue : MaxCountVehicles, hasRoom, sectorToRoadPoints, m_RoadMapCars, nearest, spawnVehicle))
            currentVehicleCount++;
        hasRoom = currentPedestrianCount < All(MaxCountPedestrians, PeopleAround);
        if (Replenish(spawnedNpcs, isStrolling, MaxCountPedestrians, hasRoom, sectorToSidewalkPoints, m_RoadMapPedestrian, NearestStroller,
            spawnPedestrian)) currentPedestrianCount++;
        UpdateTransformerSpawnRate();
    }

    static int All(int seen, float around) => (int)(seen * (1 + around));

    /// <summary>The first lane, from a random one on, whose beginning is free. A narrow street may lead to a wide junction.</summary>
    bool FindFreeLane(RoadMap map, LaneGeometry lanes, RoadMapPoint point, RoadMapPoint? towards, float room, out RoadMapPoint destination,
        out int line, out Vector3 start, out Vector3 end)
    {
        (destination, line, start, end) = (point, 0, default, default);
        if (point.links.Length == 0) return false;
        destination = towards ?? BestDestinationPoint(map, point);
        int count = Math.Min(point.LineCount, destination.LineCount), first = World.Random.Below(0, count);
        for (int i = 0; i < count; i++)
        {
            line = (first + i) % count + 1;
            (start, end) = lanes.Line(map, point, destination, line);
            if (towards != null && !JustOutOfSight(ref start, end, map == m_RoadMapCars ? NearestCar : NearestStroller)) continue;
            if (World.Physics.Queries.Overlap(start, room, inTheWay, Layers.Loose) == 0) return true;
        }
        return false;
    }
}
