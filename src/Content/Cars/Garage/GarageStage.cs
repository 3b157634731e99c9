/*
 * Builds the stage out of coloured faces and boxes instead of loaded models. Build makes both
 * meshes as soon as it is called and takes their materials from World.Current, so a world must
 * exist by then. Room holds floor, wall and roof lines, while Disc is an object of its own, raised
 * by its own thickness.
 */
namespace RooftopRedline.Content;

/// <summary>The bright stage of the garage: a pale floor, a turntable, and the roofs of the logo along the wall.</summary>
public static class GarageStage
{
    const float Wall = 5.2f, Turntable = 2.8f;      // metres
    const int Corners = 96;

    /// <summary>
    /// Ordered from left to right, with no gaps: Room joins a strip to the one before it at From,
    /// so From must equal the previous To.
    /// </summary>
    static readonly (float From, float To, float Height)[] roofs =
        [(-30, -5, 0.42f), (-5, -2.4f, 0.74f), (-2.4f, 1.7f, 1.06f), (1.7f, 4.5f, 1.38f), (4.5f, 30, 1.7f)];
    static readonly Colour cream = Colour.FromHex(0xEADFC8), teal = Colour.FromHex(0x2F8C8A), white = Colour.FromHex(0xF4F1EA);

    public static IEnumerable<SceneObject> Build() =>
    [
        new("Stage") { new StillModel(Room()), new StageLight(), new ChosenQuality() },
        new("Turntable", position: new(0, 0.05f, 0)) { new StillModel(Disc()) },
    ];

    static Mesh Room()
    {
        var room = new MeshBuilder("Stage", World.Current.Graphics.Materials) { Colour = cream };
        room.Face(new(-30, 0, -12), new(-30, 0, Wall), new(30, 0, Wall), new(30, 0, -12));
        room.Colour = teal;
        room.Face(new(-30, 0, Wall), new(-30, 9, Wall), new(30, 9, Wall), new(30, 0, Wall));
        room.Colour = white;
        // Centred at half its height, so it stands on the floor, with its back against the wall.
        room.Box(new(60, 0.16f, 0.04f), new(0, 0.08f, Wall - 0.02f));
        for (int i = 0; i < roofs.Length; i++)
        {
            var (from, to, height) = roofs[i];
            // The extra 0.2 lets the bar reach 0.1 past both ends, to the outer edges of the
            // uprights there.
            room.Box(new(to - from + 0.2f, 0.2f, 0.06f), new((from + to) / 2, height + 0.1f, Wall - 0.17f));
            if (i == 0) continue;
            float below = roofs[i - 1].Height;
            // Reaches from the underside of the lower bar to the top of the higher one: for the
            // second roof from 0.42 to 0.94, which is 0.52 high around 0.68.
            room.Box(new(0.2f, height - below + 0.2f, 0.06f), new(from, (height + below) / 2 + 0.1f, Wall - 0.17f));
        }
        return room.Finish();
    }

    static Mesh Disc()
    {
        var disc = new MeshBuilder("Turntable", World.Current.Graphics.Materials) { Colour = white };
        Span<Vector3> rim = stackalloc Vector3[Corners];
        for (int i = 0; i < Corners; i++)
        {
            float angle = i * MathF.Tau / Corners;
            // Goes from +Z towards +X, the same way round as the corners of the floor.
            rim[i] = new Vector3(MathF.Sin(angle), 0, MathF.Cos(angle)) * Turntable;
        }
        disc.Face(rim);
        var down = new Vector3(0, -0.05f, 0);
        // The remainder closes the ring, since corner 95 is followed by corner 0. The sides drop
        // 0.05, just down to the floor.
        for (int i = 0; i < Corners; i++) disc.Face(rim[i], rim[i] + down, rim[(i + 1) % Corners] + down, rim[(i + 1) % Corners]);
        return disc.Finish();
    }
}
