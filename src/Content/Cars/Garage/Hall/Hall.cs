namespace RooftopRedline.Content;

/// <summary>The old boat shed in which the cars stand, by day and by night.</summary>
static class Hall
{
    const float Polish = 0.2f;              // of what stands on the floor one sees in it

    /// <summary>Degrees by which it is turned about the car, so that the harbour and the sign are behind it.</summary>
    public const float Turn = 68;

    public static IEnumerable<SceneObject> Build(HallSky hour) =>
    [
        new("Hall", angles: new(0, Turn, 0)) { hour, new HallLight(Mood("day"), Mood("night")) },
        new("Reflections", position: new(0, 1, 0)) { new Panorama() },
        new("Ground", position: new(0, -0.5f, 0), layer: Layers.Terrain) { new BoxCollider(40, 1, 40) },
    ];

    /// <summary>What will be drawn first.</summary>
    public static IEnumerable<string> Models(bool isNight)
        => ((string[])["hall", "things", "bays", "mirror", "floor", "turntable", "view"])
        .Select(part => $"Garage/{(isNight ? "night" : "day")}_{part}");

    static SceneObject Mood(string name) => new(name, isOn: false)
    {
        new SceneObject("Floor") { new MovingModel($"Garage/{name}_floor") { Mirrors = Polish, CastsShadow = false } },
        new SceneObject("Turntable") { new Turntable(), new MovingModel($"Garage/{name}_turntable") { Mirrors = Polish, CastsShadow = false } },
        Still(name, "hall"), Still(name, "things"), Still(name, "bays"), Still(name, "mirror"),
        new SceneObject("View") { new StillModel($"Garage/{name}_view") { IsFar = true } },
    };

    static SceneObject Still(string mood, string part) => new(part) { new StillModel($"Garage/{mood}_{part}") };
}
