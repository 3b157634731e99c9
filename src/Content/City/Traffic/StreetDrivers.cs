/*
 * Supplies what drives a car in traffic and who is seen in it. Driver is the template with the
 * sensor box, the engine sound and the tyres; Weights makes the table from vehicle to figure,
 * calling Figure for each name. Figure joins a seated look, the same person's own template and a
 * hit box, and the objects inside come into being only when a template is built.
 */
namespace RooftopRedline.Content;

/// <summary>Who drives the cars of the city, and who is seen at their wheels.</summary>
static class StreetDrivers
{
    static readonly string[] atTheWheel = ["Student", "OfficeWoman", "Businessman", "Grandfather", "Tourist", "Waiter", "Artist", "Mechanic"];

    public static readonly Template Driver = new("TrafficDriver", static () =>
    {
        // Kept in a variable because the driver component must refer to the very source that the
        // object carries.
        var engine = new SoundSource { Loops = true, Volume = 0.7f, Range = 50 };
        return new SceneObject("TrafficDriver", layer: Layers.TrafficSensor)
        {
            new BoxCollider(1.7f, 1.2f, 2) { IsTrigger = true },
            new TrafficDriver { EngineAudioSource = engine },
            engine,
            RollingTyres.Build(),
        };
    });

    static readonly Template hitBox = new("DriverStatus", static () => new SceneObject("DriverStatus", layer: Layers.Character)
    {
        new SphereCollider(0.3f) { IsTrigger = true },
        new DriverStatus(),
    });

    public static VehicleDriversWeight Weights(IEnumerable<Template> vehicles)
    {
        var figures = new PrefabDistribution { Chances = [.. atTheWheel.Select(static name => new PrefabDistribution.Chance(Figure(name), 1))] };
        // ToDictionary throws on a duplicate key, so each vehicle may be passed only once.
        var drivers = vehicles.ToDictionary(static vehicle => vehicle, _ => figures);
        var officers = new PrefabDistribution { Chances = [new(Figure("Officer"), 1)] };
        // The indexer replaces an entry or adds a missing one, so these get officers whether or
        // not they were passed in.
        foreach (var car in Fleet.OfThePolice) drivers[car] = officers;
        return new VehicleDriversWeight { DefaultDriver = figures.Chances[0].Prefab, VehicleDistributions = drivers };
    }

    static Template Figure(string name)
    {
        // Looked up at once, not when the template is built: a name missing from CityPeople.All
        // fails here.
        string look = Array.Find(CityPeople.All, person => person.Name == name)!.Look;
        var seated = new Template(name + " seated", () => new SceneObject(name) { new MovingModel("People/" + look), Townspeople.Bones(look) });
        return new Template(name + " driving", () => new SceneObject(name + " driving")
        {
            new DummyDriver { DriverModel = seated, DriverNPC = CityPeople.TemplateOf(name), DriverStatusPrefab = hitBox },
        });
    }
}
