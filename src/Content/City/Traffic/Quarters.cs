namespace RooftopRedline.Content;

/// <summary>Who strolls where. The nearest marks decide for the streets in between.</summary>
static class Quarters
{
    static readonly (string Name, Vector3 Middle, Faction[] People)[] all =
    [
        ("Aurora Beach", new(-250, 2, -320), [Faction.Civilian]),
        ("Saffron Market", new(-150, 2, -60), [Faction.Civilian, Faction.Police]),
        ("Bell Hill", new(-300, 20, 250), [Faction.Civilian]),
        ("Heron Park", new(0, 10, 320), [Faction.Civilian]),
        ("Theatre Terraces", new(330, 15, 330), [Faction.Civilian, Faction.Police]),
        ("Spire District", new(200, 3, -40), [Faction.Civilian, Faction.Police]),
        ("Iron Harbour", new(180, 2, -330), [Faction.Civilian, Faction.Gang]),
        ("Dry Dock", new(440, 2, -282), [Faction.Gang]),
    ];

    public static IEnumerable<SceneObject> Build()
        => all.Select(static quarter => new SceneObject(quarter.Name, quarter.Middle)
        {
            new CivilianWeightObject { Distribution = CityPeople.Mix(quarter.People) },
        });
}
