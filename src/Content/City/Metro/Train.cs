namespace RooftopRedline.Content;

/// <summary>The one train of the city, at whatever platform somebody looks.</summary>
sealed class Train : Component
{
    const string Model = "Metro/train";
    const float Wide = 0.66f;                           // metres that each half of a door moves
    const int Doors = 6;

    readonly List<(SceneObject Half, Vector3 Closed, int Way)> doors = [];
    readonly SceneObject car = new("Train", isOn: false);

    protected override void Created()
    {
        Object.Add(car);
    }

    void Build()
    {
        var mesh = World.Assets.Get<Mesh>(Model);
        for (int i = 1; i <= Doors; i++)
            foreach (var (half, way) in (ReadOnlySpan<(string, int)>)[("a", 1), ("b", -1)])
                if (mesh.PlaceOf($"door_{i}{half}") is { } closed)
                {
                    var door = new SceneObject($"door_{i}{half}", closed);
                    doors.Add((door, closed, way));
                    car.Add(door);
                }
        car.Add(new MovingModel(mesh) { KeepsDetail = true });
    }

    public void Leave() => car.IsOn = false;

    /// <param name="open">From 0, closed, to 1.</param>
    public void Show(Vector3 place, Quaternion rotation, float open)
    {
        if (doors.Count == 0) Build();
        car.IsOn = true;
        car.Transform.Place(place, rotation);
        foreach (var (half, closed, way) in doors) half.Transform.LocalPosition = closed + new Vector3(0, 0, way * Wide * open);
    }
}
