/*
 * Builds the managers that the open world runs on: pools, sectors, factions, traffic and its
 * lights. Traffic derives the road maps from the city's streets and hangs bystanders and quarters
 * below the same object.
 */
namespace RooftopRedline.Content;

/// <summary>What the open world needs one of, whatever stands in it.</summary>
static class OpenWorldServices
{
    public static IEnumerable<SceneObject> Build(CityMap city) =>
    [
        new("Services") { new PoolManager(), new GameManager(), new SectorManager(), new StashManager(), new PDOManager { m_PdoConfigs = [CityObjects.Props] }, new AdBreak() },
        new("Society") { new FactionsManager { m_RelationManager = Alliances.Build() }, new GameEventManager() },
        Traffic(city),
        .. TrafficLights.Build(city),
    ];

    static SceneObject Traffic(CityMap city)
    {
        // Police cars come from a list of their own, so citizens don't drive them. Kept as an
        // array because it is gone through twice, for the list and for the drivers' weights.
        var cars = Cars.All.Where(static car => car != Cars.PoliceCar).ToArray();
        // A StreetShare of 3 enters the template three times, 0 leaves the car out, and a negative
        // one throws.
        var list = new CarList();
        // As often as one sees them.
        foreach (var car in cars) list.m_Details.AddRange(Enumerable.Repeat(Fleet.TemplateOf(car), car.StreetShare));
        var traffic = new TrafficManager
        {
            m_CitizenSpawnVehicles = new() { m_AutoPilotPrefab = StreetDrivers.Driver, m_VehicleList = list },
            m_CopsSpawnList = Police.Cars,
            VehicleDriversWeight = StreetDrivers.Weights(cars.Select(Fleet.TemplateOf)),
            m_RoadMapCars = RoadMaps.Cars(city.Streets),
            m_RoadMapPedestrian = RoadMaps.People(city.Streets),
            OffsetFromCrossRoadPoint = 2.5f,
        };
        // Bystanders get an object of their own below the traffic.
        var life = new SceneObject("Traffic") { traffic, new SceneObject("Bystanders") { new Bystanders(city) } };
        foreach (var quarter in Quarters.Build()) life.Add(quarter);
        return life;
    }
}
