/*
 * Puts a car on a free lane at a road point, seats a figure in it and has it steered by an
 * autopilot if it is the police, else by a traffic driver. SpawnVehicleAtPoint chooses the
 * template and finds the room before it takes anything from the pools. Whatever joins the car is
 * tied to it by events before its return, so giving back the car, as TrafficVehicleOutOfRange
 * does, gives back figure and driver too and takes the car out of spawnedVehicle.
 */
namespace Game.Traffic;

/// <summary>What drives where.</summary>
public sealed partial class TrafficManager
{
    public SpawnVehicleList m_CitizenSpawnVehicles = new();
    public VehicleDriversWeight VehicleDriversWeight = new();

    readonly List<DrivableVehicle> spawnedVehicle = [];
    int currentVehicleCount;

    public bool SpawnVehicleAtPoint(RoadMapPoint point)
    {
        bool isPolice = CheckCopsSpawn();
        var list = isPolice ? m_CopsSpawnList.GetListByStar(currStarsCount) : m_CitizenSpawnVehicles;
        if (list.m_VehicleList.Count == 0) return false;
        var template = list.m_VehicleList.GetRandomVehicle();
        // Read from the prototype, so that a search without success leaves no car to be given
        // back.
        float room = template.Prototype.Get<DrivableVehicle>().VehicleSpecificPrefab.MaxLength;
        if (!FindFreeLane(m_RoadMapCars!, CarLanes, point, room, out var destination, out int line, out var start, out var end)) return false;
        var pools = PoolManager.Instance;
        var car = pools.GetFromPool<DrivableVehicle>(template, start, Rotations.Looking(end - start) ?? Quaternion.Identity);
        spawnedVehicle.Add(car);
        pools.AddBeforeReturnEvent(car, _ =>
        {
            spawnedVehicle.Remove(car);
            currentVehicleCount--;
        });
        car.Object.SetParent(Object);

        SeatDriver(car, template);
        pools.AddBeforeReturnEvent(car, _ =>
        {
            // SeatDriver has given the car its driver's faction. Without this a car with nobody at
            // the wheel would carry it into its next use.
            if (car.CurrentDriver == null) car.GetVehicleStatus().Faction = Faction.NoneFaction;
        });
        if (isPolice) SendAutopilot(car, list.m_AutoPilotPrefab);
        else SendDriver(car, list.m_AutoPilotPrefab, point, destination, line);
        return true;
    }

    /// <summary>
    /// The driver is hung under the car and his clean-up is registered before Init sends him off
    /// along the lane that was found.
    /// </summary>
    void SendDriver(DrivableVehicle car, Template template, RoadMapPoint from, RoadMapPoint to, int line)
    {
        var pools = PoolManager.Instance;
        var seat = car.VehiclePoints.TrafficDriverPosition!;
        var driver = pools.GetFromPool<TrafficDriver>(template, seat.Position, seat.Rotation);
        pools.AddBeforeReturnEvent(driver, _ => driver.DeInit());
        driver.Object.SetParent(car.Object);
        pools.AddBeforeReturnEvent(car, _ =>
        {
            // Only a driver who still hangs under this car goes back with it; one who has been
            // moved elsewhere is no longer the car's to return.
            if (driver.Object.Parent == car.Object) pools.ReturnToPool(driver);
        });
        driver.Init(m_RoadMapCars!, car.MainRigidbody, seat, from, to, line);
    }

    void SeatDriver(DrivableVehicle car, Template template)
    {
        var pools = PoolManager.Instance;
        // Without a figure for this template the car stays empty and its faction is left as it is.
        if (VehicleDriversWeight.GetVehicleDriver(template) is not { } figure) return;
        var dummy = pools.GetFromPool<DummyDriver>(figure, car.Transform.Position, car.Transform.Rotation);
        pools.AddBeforeReturnEvent(dummy, _ => dummy.DeInitDriver());
        dummy.Object.SetParent(car.Object);
        pools.AddBeforeReturnEvent(car, _ =>
        {
            // A figure that has left the car must not vanish with it, hence the look at its
            // parent.
            if (dummy.Object.Parent == car.Object) pools.ReturnToPool(dummy);
        });
        dummy.InitDriver(car);
        if (dummy.DriverStatus is { } status) car.GetVehicleStatus().Faction = status.Faction;
    }

    /// <summary>A car that nobody sees any more.</summary>
    public void TrafficVehicleOutOfRange(DrivableVehicle vehicle) => PoolManager.Instance.ReturnToPool(vehicle);
}
