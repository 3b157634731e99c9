namespace RooftopRedline.Content;

/// <summary>
/// One climbs the legs of the fair's wheel to its axle, and the line takes one onto its cabins. Rim and spokes are too thin to stand on. Its look is one
/// of the city's pieces.
/// </summary>
static class FairWheel
{
    const string Piece = "ferris_wheel";
    const float Hub = 22, Radius = 18;              // metres above its foot, and to where a cabin hangs
    const int Cabins = 16;
    const float Foot = 8, FootAside = 3.6f, Top = 1.68f;        // metres along the wheel and beside it, where a leg begins; beside it, where it ends
    const float Thick = 1.1f;                       // metres: hands reach round a leg
    const float Underneath = 2.4f, Roof = 0.56f;    // metres below the bar on which a cabin hangs

    static readonly Vector3 axle = new(5.2f, 1.3f, 1.6f);

    public static SceneObject Build(CityMap map)
    {
        var thing = map.Places(Piece).First();
        var wheel = new SceneObject("Wheel", thing.At, new(0, thing.Yaw, 0), layer: Layers.SimpleStaticObject)
        {
            new CityObject(), new BoxCollider(axle.X, axle.Y, axle.Z) { Centre = new(0, Hub, 0) },
        };
        for (int i = 0; i < Cabins; i++)
            wheel.Add(new BoxCollider(2, Underneath - Roof, 1.9f) { Centre = OnRim(i * 360f / Cabins) - Vector3.UnitY * (Underneath + Roof) / 2 });
        foreach (int side in (ReadOnlySpan<int>)[-1, 1])
            foreach (int end in (ReadOnlySpan<int>)[-1, 1])
                wheel.Add(Leg(new(side * FootAside, 0, end * Foot), new(side * Top, Hub, 0)));
        return wheel;
    }

    static Vector3 OnRim(float angle)
    {
        var (sin, cos) = MathF.SinCos(angle * Angles.ToRadians);
        return new(0, Hub + Radius * sin, Radius * cos);
    }

    static SceneObject Leg(Vector3 from, Vector3 to)
    {
        var leg = new SceneObject("Leg", (from + to) / 2, layer: Layers.SimpleStaticObject) { new BoxCollider(Thick, Vector3.Distance(from, to), Thick) };
        leg.Transform.LocalRotation = Rotations.FromTo(Vector3.UnitY, to - from);
        return leg;
    }
}
