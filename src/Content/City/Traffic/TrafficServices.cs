/*
 * Starts the road maps in the background and later puts together all that lives in the streets.
 * BeginRoads comes first, and its pair of tasks goes to Build, which waits for both. Build then
 * returns the traffic object, with bystanders, panic and quarters below it, and beside it the
 * beach balls and the traffic lights.
 */
namespace RooftopRedline.Content;

/// <summary>Who drives and walks in the streets, who stands about, and the lights that they obey.</summary>
static class TrafficServices
{
    /// <summary>Other threads make the road maps meanwhile: those of all pavements take long.</summary>
    public static (Task<RoadMap> Cars, Task<RoadMap> People) BeginRoads(Task<CityMap> city)
    {
        return (Begin(RoadMaps.Cars), Begin(RoadMaps.People));

        // Returns at once and awaits the city on a pool thread, so make must not rely on the main
        // thread. A failure stays in the task until Build asks for the result.
        Task<RoadMap> Begin(Func<Streets, RoadMap> make) => Task.Run(async () => make((await city.ConfigureAwait(false)).Streets));
    }

    public static IEnumerable<SceneObject> Build(CityMap city, (Task<RoadMap> Cars, Task<RoadMap> People) roads)
    {
        // Each plan once, since Weights can't take duplicates; the shares are applied only to the
        // list below. Police cars are left out here and come through Police.Cars.
        VehiclePlan[] cars = [.. CityCars.All.Where(static car => car != CityCars.PoliceCar), .. Motorbikes.All];
        var list = new CarList();
        // As often as one sees them.
        foreach (var car in cars) list.m_Details.AddRange(Enumerable.Repeat(Fleet.TemplateOf(car), car.StreetShare));
        var traffic = new TrafficManager
        {
            m_CitizenSpawnVehicles = new() { m_AutoPilotPrefab = StreetDrivers.Driver, m_VehicleList = list },
            m_CopsSpawnList = Police.Cars, CopsPerStar = Police.CarsForAStar, CopsSpawnCooldown = Police.NextWave,
            TransformerVehiclesPrefab = [Robots.Car],
            TransformerAutopilotPrefab = Robots.Pilot,
            TransformerSpawnCooldown = Robots.Pause,
            VehicleDriversWeight = StreetDrivers.Weights(cars.Select(Fleet.TemplateOf)),
            m_RoadMapCars = roads.Cars.GetAwaiter().GetResult(),
            m_RoadMapPedestrian = roads.People.GetAwaiter().GetResult(),
            OffsetFromCrossRoadPoint = 2.5f,
            CarsAround = 2.4f, PeopleAround = 1.7f,
        };
        // Gathered once, because the bystanders and the balls must be given the same gatherings.
        var beach = BeachLife.Gather();
        var bystanders = new Bystanders { Gatherings = [.. Gatherings.Of(city).Where(StoryPeople.LeaveFree), .. beach], People = CityPeople.Mix(Faction.Civilian) };
        // One instance, shared between the scene and ShortTempers.
        var panic = new Panic();
        var life = new SceneObject("Traffic") { traffic, new SceneObject("Bystanders") { bystanders }, panic, new ShortTempers(panic) };
        foreach (var quarter in Quarters.Build()) life.Add(quarter);
        return [life, .. BeachLife.Balls(beach), .. TrafficLights.Build(city)];
    }
}
