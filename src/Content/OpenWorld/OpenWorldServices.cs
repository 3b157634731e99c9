namespace RooftopRedline.Content;

/// <summary>What the open world needs one of, whatever stands in it.</summary>
static class OpenWorldServices
{
    public static IEnumerable<SceneObject> Build(Streets streets) =>
    [
        new("Services") { new PoolManager(), new GameManager(), new SectorManager(), new StashManager(), new PDOManager { m_PdoConfigs = [CityObjects.Props] } },
        new("Society") { new FactionsManager { m_RelationManager = Alliances.Build() }, new GameEventManager() },
        Traffic(streets),
    ];

    static SceneObject Traffic(Streets streets)
    {
        var traffic = new TrafficManager
        {
            m_RoadMapCars = RoadMaps.Cars(streets),
            m_RoadMapPedestrian = RoadMaps.People(streets),
            OffsetFromCrossRoadPoint = 2.5f,
        };
        return new("Traffic") { traffic };
    }
}
