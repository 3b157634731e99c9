using RooftopRedline.Engine.Animation;

namespace RooftopRedline.Content;

/// <summary>The one train of the city, at whatever platform somebody looks.</summary>
sealed class Train : Component
{
    const string Model = "Metro/train";
    const float Wide = 0.66f;                           // metres that each half of a door moves
    const int Doors = 6, Exit = 4;                      // the second is a half of the door before the camera
    const float Inside = 0.7f, Floor = 1, Pace = 1.4f;  // metres behind the door, above the rails, and in a second

    static readonly int walks = Parameter.Id("Walk");

    readonly List<(SceneObject Half, Vector3 Closed, int Way)> doors = [];
    readonly SceneObject car = new("Train", isOn: false);
    SceneObject? leaving;                               // gets out as soon as he can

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
        foreach (var person in Passengers.OnSeats()) car.Add(person);
        car.Add(leaving = Passengers.Leaving());
    }

    public void Leave() => car.IsOn = false;

    /// <param name="open">From 0, closed, to 1.</param>
    /// <param name="since">Seconds since the doors are open enough for somebody to get out.</param>
    public void Show(Vector3 place, Quaternion rotation, float open, float since)
    {
        if (doors.Count == 0) Build();
        if (!car.IsOn) Passengers.Dress(leaving!);
        car.IsOn = true;
        car.Transform.Place(place, rotation);
        var door = (doors[Exit].Closed + doors[Exit + 1].Closed) / 2;
        leaving!.Transform.LocalPosition = new(door.X - Inside + since * Pace, Floor, door.Z);
        leaving.Get<Animator>()[walks] = since > 0 ? 1 : 0;
        foreach (var (half, closed, way) in doors) half.Transform.LocalPosition = closed + new Vector3(0, 0, way * Wide * open);
    }
}
