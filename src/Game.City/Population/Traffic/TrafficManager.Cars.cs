namespace Game.Traffic;

/// <summary>What drives where.</summary>
public sealed partial class TrafficManager
{
    public SpawnVehicleList m_CitizenSpawnVehicles = new();
    public VehicleDriversWeight VehicleDriversWeight = new();

    const float SettlesIn = 6;              // seconds in which nobody sends him elsewhere, since he may not be in the picture yet
    const float TimeToStop = 2.5f;          // seconds

    readonly List<DrivableVehicle> spawnedVehicle = [];
    int currentVehicleCount;

    /// <summary>All that drive about, and what somebody has left in the street.</summary>
    public List<DrivableVehicle> Cars => spawnedVehicle;

    /// <summary>Somebody's car that isn't one of them, and may stand wherever it likes.</summary>
    public SceneObject? Guest;

    public bool SpawnVehicleAtPoint(RoadMapPoint point, RoadMapPoint? towards = null)
    {
        bool isPolice = CheckCopsSpawn(), isTransformer = IsTransformerDue;
        var list = isPolice ? m_CopsSpawnList.GetListByStar(currStarsCount) : m_CitizenSpawnVehicles;
        if (!isTransformer && list.m_VehicleList.Count == 0) return false;
        var sought = isTransformer || isPolice ? null : FindSuch(list.m_VehicleList);
        var template = isTransformer ? World.Random.Pick(TransformerVehiclesPrefab) : sought ?? list.m_VehicleList.GetRandomVehicle();
        var pilot = isTransformer ? TransformerAutopilotPrefab! : list.m_AutoPilotPrefab;
        float room = template.Prototype.Get<DrivableVehicle>().VehicleSpecificPrefab.MaxLength;
        if (!FindFreeLane(m_RoadMapCars!, CarLanes, point, towards, room, out var destination, out int line, out var start, out var end))
            return false;
        if (closedWays.Contains((point, destination)) || IsDrivenTo(start)) return false;
        var pools = PoolManager.Instance;
        var car = pools.GetFromPool<DrivableVehicle>(template, start, Rotations.Looking(end - start) ?? Quaternion.Identity);
        spawnedVehicle.Add(car);
        pools.AddBeforeReturnEvent(car, _ =>
        {
            if (Sought == car) Sought = null;
            spawnedVehicle.Remove(car);
            currentVehicleCount--;
        });
        car.Object.SetParent(Object);

        bool drivesItself = pilot.Prototype.Find<TransformerAutopilot>() != null;
        if (!drivesItself) SeatDriver(car, template);
        pools.AddBeforeReturnEvent(car, _ =>
        {
            if (car.CurrentDriver == null) car.GetVehicleStatus().Faction = Faction.NoneFaction;
        });
        if (drivesItself) SendTransformer(car, pilot, isPolice ? Faction.Police : Faction.Transformer);
        else if (isPolice) SendAutopilot(car, pilot);
        else SendDriver(car, pilot, point, destination, line);
        if (sought != null) BeSought(car);
        return true;
    }

    void SendDriver(DrivableVehicle car, Template template, RoadMapPoint from, RoadMapPoint to, int line)
    {
        var driver = Seat<TrafficDriver>(car, template);
        PoolManager.Instance.AddBeforeReturnEvent(driver, _ => driver.DeInit());
        driver.Init(m_RoadMapCars!, car.MainRigidbody, car.VehiclePoints.TrafficDriverPosition!, from, to, line);
    }

    /// <summary>Whoever steers it goes back to his pool when the car does.</summary>
    static T Seat<T>(DrivableVehicle car, Template template) where T : Component
    {
        var pools = PoolManager.Instance;
        var seat = car.VehiclePoints.TrafficDriverPosition!;
        var driver = pools.GetFromPool<T>(template, seat.Position, seat.Rotation);
        driver.Object.SetParent(car.Object);
        pools.AddBeforeReturnEvent(car, _ =>
        {
            if (driver.Object.Parent == car.Object) pools.ReturnToPool(driver);
        });
        return driver;
    }

    void SeatDriver(DrivableVehicle car, Template template)
    {
        var pools = PoolManager.Instance;
        if (VehicleDriversWeight.GetVehicleDriver(template) is not { } figure) return;
        var dummy = pools.GetFromPool<DummyDriver>(figure, car.Transform.Position, car.Transform.Rotation);
        pools.AddBeforeReturnEvent(dummy, _ => dummy.DeInitDriver());
        dummy.Object.SetParent(car.Object);
        pools.AddBeforeReturnEvent(car, _ =>
        {
            if (dummy.Object.Parent == car.Object) pools.ReturnToPool(dummy);
        });
        dummy.InitDriver(car);
        if (dummy.DriverStatus is { } status) car.GetVehicleStatus().Faction = status.Faction;
    }

    /// <summary>Nobody who drives near it stays there.</summary>
    public void Frighten(HitEntity danger, float reach)
    {
        foreach (var car in spawnedVehicle)
            if (Vector3.Distance(car.Transform.Position, danger.Transform.Position) < reach) car.TrafficDriver?.Frighten(danger);
    }

    /// <summary>Whoever comes along couldn't stop before somebody who begins there.</summary>
    bool IsDrivenTo(Vector3 start)
    {
        foreach (var car in spawnedVehicle)
        {
            Vector3 way = start - car.Transform.Position, velocity = car.MainRigidbody.Velocity;
            if (way.Length() < velocity.Length() * TimeToStop && Vector3.Dot(way.Normalized, velocity.Normalized) > 0.8f) return true;
        }
        return false;
    }

    /// <summary>What somebody has left in the street holds up all others, and whoever drives where nobody may is in the way: they go as soon as nobody looks.</summary>
    void ClearStreets()
    {
        var viewer = SectorManager.Instance.DynamicWorldCenter;
        for (int i = spawnedVehicle.Count - 1; i >= 0; i--)
            if (spawnedVehicle[i] is { TrafficDriver: null or { IsOnClosedWay: true } } car && Vector3.Distance(car.Transform.Position, viewer) > NearestCar && IsPassingBy(car)
                && !IsSeen(car.Transform.Position)) PoolManager.Instance.ReturnToPool(car);
    }

    /// <summary>No police, no robots, nobody who is about to be seen, and nothing that the hero may want back.</summary>
    internal static bool IsPassingBy(DrivableVehicle car)
    {
        var riding = PlayerInteractionsManager.Instance;
        if (car.controller != null || Instance.IsBeingSought(car) || riding != null && (car == riding.LastDrivableVehicle || car == riding.LeftBehind)) return false;
        if (car.TrafficDriver is not { } driver) return car.Object.FindBelow<Autopilot>() == null;
        return driver.OnTheWay > SettlesIn && !Instance.IsSeen(driver.Destination);
    }

    /// <summary>A car that nobody sees any more.</summary>
    public void TrafficVehicleOutOfRange(DrivableVehicle vehicle) => PoolManager.Instance.ReturnToPool(vehicle);
}
