/*
 * Offers a template whose spawner gets its traffic from Build, which reads the player's car and
 * the map's streets when it is called, so both must exist by then.
 */
namespace RooftopRedline.Content;

/// <summary>The city's own cars for a drive: nobody gets out, nobody hunts, and they are there at once.</summary>
static class Traffic
{
    const int Cars = 16;

    public static readonly Template Spawner = new("Misc/TrafficSpawner", static () => new SceneObject("Traffic spawner")
    {
        new TrafficSpawner { Bring = Build },
    });

    static SceneObject Build()
    {
        // The weights below are made from this same selection, so list and weights leave out the
        // police car alike.
        VehiclePlan[] cars = [.. CityCars.All.Where(static car => car != CityCars.PoliceCar)];
        var list = new CarList();
        // A car with a StreetShare of 3 stands in the list three times, one with 0 not at all.
        foreach (var car in cars) list.m_Details.AddRange(Enumerable.Repeat(Fleet.TemplateOf(car), car.StreetShare));
        return new("Traffic")
        {
            new SeesPastTraffic(),
            new TrafficManager
            {
                StartDelay = 0, Guest = TheManager.carObject, MaxCountVehicles = Cars, MaxCountPedestrians = 0,
                m_CitizenSpawnVehicles = new() { m_AutoPilotPrefab = StreetDrivers.Driver, m_VehicleList = list },
                VehicleDriversWeight = StreetDrivers.Weights(cars.Select(Fleet.TemplateOf)),
                m_RoadMapCars = RoadMaps.Cars(CityObjects.Map.Streets), m_RoadMapPedestrian = new(), OffsetFromCrossRoadPoint = 2.5f,
            },
        };
    }
}
