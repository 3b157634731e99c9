namespace RooftopRedline.Content;

/// <summary>Who strolls where, and where the map has room for a name. The nearest marks decide for the streets in between.</summary>
static class Quarters
{
    static readonly (string Name, Vector3 Middle, Vector3 Written, Faction[] People)[] all =
    [
        ("Aurora Beach", new(-250, 2, -320), new(-424, 0, -100), [Faction.Civilian]),
        ("Saffron Market", new(-150, 2, -60), new(-150, 0, -20), [Faction.Civilian, Faction.Police]),
        ("Bell Hill", new(-300, 20, 250), new(-300, 0, 250), [Faction.Civilian]),
        ("Heron Park", new(0, 10, 320), new(0, 0, 320), [Faction.Civilian]),
        ("Theatre Terraces", new(330, 15, 330), new(330, 0, 362), [Faction.Civilian, Faction.Police]),
        ("Spire District", new(200, 3, -40), new(276, 0, 14), [Faction.Civilian, Faction.Police]),
        ("Iron Harbour", new(180, 2, -330), new(180, 0, -330), [Faction.Civilian, Faction.Gang]),
        ("Dry Dock", new(440, 2, -282), new(452, 0, -226), [Faction.Gang]),
    ];

    /// <summary>The bakery, Shell Street, the marina and the lighthouse: where the first errands lead, nobody carries a gun.</summary>
    static readonly Vector3[] peaceful = [new(-130, 2, -172), new(-72, 2, -200), new(-43, 2, -268), new(92, 2, -427)];

    public static IEnumerable<(string Name, Vector3 Place)> Names => all.Select(static quarter => (quarter.Name, quarter.Written));

    public static IEnumerable<SceneObject> Build()
        => [.. all.Select(static quarter => Mark(quarter.Name, quarter.Middle, quarter.People)),
            .. peaceful.Select(static place => Mark("Peace", place, [Faction.Civilian]))];

    static SceneObject Mark(string name, Vector3 place, Faction[] people)
        => new(name, place) { new CivilianWeightObject { Distribution = CityPeople.Mix(people) } };
}
