/*
 * Builds the ramp as one mesh lying flat along its own z axis, then tilts and turns it so that its
 * top runs from foot to lip. The origin is the middle of the upper face, so the planks hang below
 * y = 0.
 */
namespace RooftopRedline.Content;

/// <summary>Planks at the end of Saffron Street. With 80 km/h a car reaches the other side of the canal.</summary>
static class CanalRamp
{
    const float Wide = 5, Thick = 0.12f;            // metres
    const int Planks = 9;

    static readonly Vector3 foot = new(-17.6f, 2.4f, -110), lip = new(-10.8f, 4.1f, -110);

    public static SceneObject Build()
    {
        var way = lip - foot;
        // From foot to lip it is 6.8 m along and 1.7 m up: about 7.01 m long and 14 degrees steep.
        float length = way.Length(), steep = MathF.Asin(way.Y / length) * Angles.ToDegrees;
        var mesh = new MeshBuilder("Ramp", World.Current.Graphics.Materials);
        for (int i = 0; i < Planks; i++)
        {
            mesh.Colour = Colour.FromHex(i % 3 == 1 ? 0xC49A6Cu : 0x9B6B43u);
            // The middle of each equal share of the length: plank 0 lies at -3.12, plank 8 at
            // 3.12.
            float z = length * ((i + 0.5f) / Planks - 0.5f);
            mesh.Box(new(Wide + (i % 2) * 0.2f, Thick, length / Planks - 0.04f), new(0, -Thick / 2, z));
        }
        mesh.Colour = Colour.FromHex(0xC93C3A);
        mesh.Box(new(Wide, 0.02f, 0.3f), new(0, 0.01f, length / 2 - 0.3f), edge: 0.005f);
        mesh.Colour = Colour.FromHex(0x6A4830);
        foreach (int side in (ReadOnlySpan<int>)[-1, 1])
            mesh.Box(new(0.2f, 1.5f, 0.2f), new(side * (Wide / 2 - 0.2f), -0.85f, length / 2 - 0.4f));
        // Its long side leads up to the east.
        return new("Ramp", position: (foot + lip) / 2, angles: new(-steep, 90, 0), layer: Layers.SimpleStaticObject)
        {
            new StillModel(mesh.Finish()), new BoxCollider(Wide, Thick, length) { Centre = new(0, -Thick / 2, 0) },
        };
    }
}
