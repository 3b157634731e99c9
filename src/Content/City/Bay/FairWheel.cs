namespace RooftopRedline.Content;

/// <summary>
/// The fair's wheel turns by day and by night. One climbs its legs to the axle, and the line takes one onto a cabin, on which one rides. Rim and spokes
/// are too thin to stand on. What of it stands fast is one of the city's pieces.
/// </summary>
sealed class FairWheel : Component
{
    const string Piece = "ferris_wheel";
    const float Speed = 2.4f;                       // degrees a second: the cabins go as fast as a stroller
    const float Hub = 22, Radius = 18;              // metres above its foot, and to where a cabin hangs
    const int Cabins = 16;
    const float Foot = 8, FootAside = 3.6f, Top = 1.68f;        // metres along the wheel and beside it, where a leg begins; beside it, where it ends
    const float Thick = 1.1f;                       // metres: hands reach round a leg
    const float Underneath = 2.4f, Roof = 0.56f;    // metres below the bar on which a cabin hangs

    static readonly Vector3 axle = new(5.2f, 1.3f, 1.6f);

    readonly SceneObject rim = new("rim", Vector3.UnitY * Hub);
    readonly SceneObject[] cabins = [.. Enumerable.Range(0, Cabins).Select(Cabin)];

    public static IEnumerable<SceneObject> Build(CityMap map)
    {
        var thing = map.Places(Piece).First();
        yield return new("Wheel", thing.At, new(0, thing.Yaw, 0)) { new MovingModel("City/fair_wheel") { KeepsDetail = true }, new FairWheel() };
        var stand = new SceneObject("Stand", thing.At, new(0, thing.Yaw, 0), layer: Layers.SimpleStaticObject)
        {
            new CityObject(), new BoxCollider(axle.X, axle.Y, axle.Z) { Centre = new(0, Hub, 0) },
        };
        foreach (int side in (ReadOnlySpan<int>)[-1, 1])
            foreach (int end in (ReadOnlySpan<int>)[-1, 1])
                stand.Add(Leg(new(side * FootAside, 0, end * Foot), new(side * Top, Hub, 0)));
        yield return stand;
    }

    static SceneObject Cabin(int number) => new($"cabin_{number}", OnRim(number, 0), layer: Layers.SimpleStaticObject)
    {
        new CityObject(), new BoxCollider(2, Underneath - Roof, 1.9f) { Centre = -Vector3.UnitY * (Underneath + Roof) / 2 },
    };

    static Vector3 OnRim(int number, float turned)
    {
        var (sin, cos) = MathF.SinCos((turned + number * 360f / Cabins) * Angles.ToRadians);
        return new(0, Hub + Radius * sin, Radius * cos);
    }

    static SceneObject Leg(Vector3 from, Vector3 to)
    {
        var leg = new SceneObject("Leg", (from + to) / 2, layer: Layers.SimpleStaticObject) { new BoxCollider(Thick, Vector3.Distance(from, to), Thick) };
        leg.Transform.LocalRotation = Rotations.FromTo(Vector3.UnitY, to - from);
        return leg;
    }

    protected override void Created()
    {
        Object.Add(rim);
        foreach (var cabin in cabins) Object.Add(cabin);
    }

    protected override void Step()
    {
        float turned = (float)(Clock.GameTime * Speed % 360);
        rim.Transform.LocalRotation = Rotations.About(Vector3.UnitX, -turned);
        for (int i = 0; i < Cabins; i++) cabins[i].Transform.LocalPosition = OnRim(i, turned);
    }
}
