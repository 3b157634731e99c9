/*
 * Lays out a flat testing ground from boxes and simple meshes, all built in code. Build gathers
 * the light, the start, the ground and the groups of obstacles. Kerbs, Ruts and Ramps go through
 * Block, which gives each box a collider and a mesh of the same size. Paving and the sand are only
 * drawn; separate colliders carry the car there.
 */
using RooftopRedline.Engine.Ui;

namespace RooftopRedline.Content;

/// <summary>
/// A wide place to feel a car: asphalt without an end, kerbs, ruts, ramps, sand, cones. The keys are those of the drive; 1 to 8 take
/// another car, R puts it back.
/// </summary>
static class ProvingGround
{
    const float Half = 600, Piece = 40;                 // metres
    const float KerbHeight = 0.14f;

    static readonly Colour asphalt = Colour.FromHex(0x5E6166), pale = Colour.FromHex(0x6B6F75), line = Colour.FromHex(0xEDEBE2),
        sand = Colour.FromHex(0xD9C29C), grass = Colour.FromHex(0x7FA650);

    public static readonly Scene Scene = new("ProvingGround", Build);

    /// <summary>
    /// The ground's box is 2 high with its middle at -1, so its top lies at 0, level with the
    /// asphalt. It reaches 6000 metres each way, far beyond the drawn 600, so a car that leaves the
    /// picture still has ground. The sand lies a centimetre higher, at -0.99 + 1 = 0.01, and so
    /// covers the asphalt in sight and touch.
    /// </summary>
    static IEnumerable<SceneObject> Build()
    {
        // The same object stands in the scene and tells the arena where the car goes.
        var start = new SceneObject("Start", position: new(0, 0.02f, 0));
        return
        [
            new("Daylight") { new Daylight { Hour = 16 } },
            start,
            new("Arena") { new ArenaManager { carPosition = start } },
            new("Ground", position: new(0, -1, 0), layer: Layers.Terrain) { new BoxCollider(Half * 20, 2, Half * 20) },
            new("Asphalt") { new StillModel(Paving()) { CastsShadow = false } },
            new("Sand", position: new(150, -0.99f, 100), layer: Layers.Terrain)
            {
                new BoxCollider(100, 2, 200), new Footing(Surface.Sand),
                new StillModel(Flat("Sand", sand, GroundPattern.Sand, 100, 200)) { CastsShadow = false },
            },
            .. Kerbs(),
            .. Ruts(),
            .. Ramps(),
            .. Cones(),
            Display(),
        ];
    }

    static SceneObject Display() => new Canvas { new ProvingDisplay(), new DrivingControls().InReach() };

    static IEnumerable<SceneObject> Kerbs()
    {
        // Half the height as the middle puts the underside at 0. The three kerbs lie at x -30, -38
        // and -46, each 30 metres further on.
        for (int i = 0; i < 3; i++) yield return Block(new(-30 - i * 8, KerbHeight / 2, 60 + i * 30), new(16, KerbHeight, 4), 0);
        yield return Block(new(-60, KerbHeight / 2, 160), new(8, KerbHeight, 120), 12);
    }

    static IEnumerable<SceneObject> Ruts()
    {
        // The bars lie alternately at x 60 and 62, so the wheels of both sides don't meet them
        // alike. Their tops are at 0.02 + 0.08 = 0.1, the rest is sunk into the ground.
        for (int i = 0; i < 40; i++) yield return Block(new(60 + i % 2 * 2, 0.02f, 40 + i * 2.2f), new(5, 0.16f, 0.7f), 4);
    }

    static IEnumerable<SceneObject> Ramps()
    {
        // Half the length is 6, so the sine lifts the middle until the lower end comes down to the
        // ground, and 0.25 takes off half the thickness. At 8 degrees the middle is at about 0.84
        // - 0.25 = 0.59, and a car meets hardly any step. Change the 6 together with the length of
        // 12.
        foreach (var (at, pitch) in ((float, float)[])[(120, 8), (200, 14), (320, 20)])
            yield return Block(new(20, MathF.Sin(pitch * Angles.ToRadians) * 6 - 0.25f, at), new(8, 0.5f, 12), 0, -pitch);
    }

    static IEnumerable<SceneObject> Cones()
    {
        // A slalom: x changes between -10 and -8.5 while z grows by 18 metres, from 40 to 238.
        for (int i = 0; i < 12; i++)
            yield return new SceneObject("Cone", position: new(-10 + i % 2 * 1.5f, 0, 40 + i * 18)) { new MovingModel("Courses/cone") };
    }

    static SceneObject Block(Vector3 at, Vector3 size, float turn, float pitch = 0)
    {
        var mesh = new MeshBuilder($"Block {size}", World.Current.Graphics.Materials) { Colour = line }.Box(size).Finish();
        return new SceneObject("Block", at, new(pitch, turn, 0), layer: Layers.SimpleStaticObject)
        {
            new BoxCollider(size.X, size.Y, size.Z), new StillModel(mesh),
        };
    }

    /// <summary>
    /// The face lies at 1 because the object's origin is the middle of a collider 2 high; at 0 it
    /// would be hidden a metre below the surface that carries the car.
    /// </summary>
    static Mesh Flat(string name, Colour colour, GroundPattern pattern, float width, float length)
        => new MeshBuilder(name, World.Current.Graphics.Materials) { Colour = colour, Pattern = pattern }
            .Face(new(-width / 2, 1, -length / 2), new(-width / 2, 1, length / 2),
                new(width / 2, 1, length / 2), new(width / 2, 1, -length / 2)).Finish();

    /// <summary>Squares that tell how fast one is.</summary>
    static Mesh Paving()
    {
        var ground = new MeshBuilder("Proving ground", World.Current.Graphics.Materials);
        for (float x = -Half; x < Half; x += Piece)
        {
            for (float z = -Half; z < Half; z += Piece)
            {
                // Judged by the corner with the lowest x and z. So the grass is three squares wide
                // on the negative sides, from -600 to -480, and two on the positive ones, from 520
                // to 600.
                bool isFar = MathF.Max(MathF.Abs(x), MathF.Abs(z)) > Half * 0.8f;
                // Neighbours differ by one in (x + z) / Piece, which gives a chessboard. Below
                // zero the remainder can be -1, so only the test against 0 works on both sides.
                ground.Colour = isFar ? grass : (x + z) / Piece % 2 == 0 ? asphalt : pale;
                ground.Face(new(x, 0, z), new(x, 0, z + Piece), new(x + Piece, 0, z + Piece), new(x + Piece, 0, z));
            }
        }
        return ground.Finish();
    }
}
