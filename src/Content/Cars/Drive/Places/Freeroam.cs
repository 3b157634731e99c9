/*
 * Builds the scene of the open city: streets and managers, people, sounds, lights, ramps, doors to
 * other scenes and the depths that catch lost cars. Build is an iterator that reads the city's map
 * and the Bay's place file first, then yields object by object. The poster's picture and the ramps
 * are made before DriveStage.Build, which hands them to the GamePlayManager. Sunk and OpenSea
 * shape the boxes for LostCars.
 */
namespace RooftopRedline.Content;

/// <summary>The streets of Marisol Bay without the hero: only what stands there and drives there.</summary>
static class Freeroam
{
    const float Shallow = 0.4f;             // metres of water through which a car still drives

    public static void ReadAhead(Assets assets)
    {
        CityObjects.ReadAhead(assets);
        Wayside.ReadAhead(assets);
    }

    public static IEnumerable<SceneObject> Build()
    {
        var (city, place) = (CityObjects.Map, DrivePlace.Read(DriveMap.Bay.Folder));
        yield return new("Streets")
        {
            new PoolManager(), new GameManager(), CityObjects.Sectors(), new StashManager(), new PDOManager { m_PdoConfigs = CityObjects.Loose },
            new FactionsManager { m_RelationManager = Alliances.Build() }, new GameEventManager(),
        };
        yield return new("Lanes") { new StreetLines(new LegMap(city.Streets.Lanes.Select(static lane => lane.Line))) { AreLanes = true } };
        yield return WaysidePlaces.Build(city);
        yield return CitySounds.Effects();
        foreach (var part in CityObjects.Build()) yield return part;
        foreach (var light in TrafficLights.Build(city)) yield return light;
        foreach (var gull in Gull.OverTheBay()) yield return gull;
        var poster = new RoofPoster();
        yield return poster.Build(new(-249.3f, 9.8f, -127.2f), facing: 322);           // ahead of whoever drives off
        var ramps = new SceneObject("Ramps");
        foreach (var piece in place.Pieces) ramps.Add(CourseKit.Build(piece));
        yield return ramps;
        foreach (var part in DriveStage.Build(DriveMap.Bay, place, poster: poster.Picture, ramps: ramps)) yield return part;
        foreach (var door in ShopDoors.Build(city.Landmark("Redline Garage"))) yield return door;
        yield return ClosedRoads.Build("PORT", DriveMap.Port, new(400, 2.4f, -352));
        yield return ClosedRoads.Build("COUNTRYSIDE", DriveMap.Countryside, city.Landmark("Quarry Works").Car);
        yield return LostCars.Build(place, [.. city.Waters.Select(Sunk), .. OpenSea()]);
    }

    /// <summary>
    /// Only the top sinks: water from -3 to 0 becomes a box from -3 to -0.4. Water no deeper than
    /// Shallow is left without height, and LostCars skips such a box.
    /// </summary>
    static Box Sunk(Box water) => new(water.Low, water.High with { Y = water.High.Y - Shallow });

    /// <summary>Around the city.</summary>
    static IEnumerable<Box> OpenSea()
    {
        const float edge = CityMap.Side * CityMap.CellSize / 2, far = 300, deep = 40;
        foreach (int side in (int[])[-1, 1])
        {
            // With far at 300 the middle lies 150 m beyond the edge, so the strip begins right at
            // the edge of the city. This pair covers the corners, too, so the other needs only the
            // city's width.
            yield return Strip(side * (edge + far / 2), 0, far, edge * 2 + far * 2);
            yield return Strip(0, side * (edge + far / 2), edge * 2, far);
        }

        static Box Strip(float x, float z, float wide, float long_)
            => new(new(x - wide / 2, -deep, z - long_ / 2), new(x + wide / 2, -Shallow, z + long_ / 2));
    }
}
