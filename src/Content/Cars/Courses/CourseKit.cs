using System.Text.Json;

namespace RooftopRedline.Content;

/// <summary>What courses and maps are built of, by name: "ramp_small", "Port/crane".</summary>
public static class CourseKit
{
    /// <summary>These can be driven through, and the car hears of it by the tag.</summary>
    static readonly Dictionary<string, string> tags = new()
    {
        ["box_point"] = "pointbox", ["box_anti"] = "antibox", ["boost_pad"] = "speedBoost", ["barrel"] = "tnt", ["barrel_big"] = "bigTnt",
    };

    const float BoostHeight = 1.5f;         // metres of air above a pad in which a car feels it
    const float Grace = 0.4f;               // metres beside a box that one wants to hit: who has aimed at it has hit it
    const string Standing = "prop";

    /// <summary>Kilograms of what flies off when a car comes.</summary>
    static readonly Dictionary<string, float> loose = new()
    {
        ["cone"] = 3, ["Port/tyres"] = 30, ["Port/crate"] = 25, ["Countryside/crate"] = 25, ["Countryside/bale"] = 60,
    };

    /// <summary>What runs although it stands.</summary>
    static readonly Dictionary<string, string> noises = new()
    {
        ["Countryside/waterfall"] = "waterfall_loop", ["Countryside/conveyor"] = "lift_loop",
    };

    const float NoiseReach = 70;            // metres

    static readonly string[] light = ["Countryside/fence", "arrow"];         // wide, but no car minds them
    const float Slim = 1;                   // metres

    static readonly PerWorld<Dictionary<string, Dictionary<string, KitPiece>>> folders = new(static () => []);

    public static bool IsLight(string piece) => light.Contains(piece);

    static bool IsBuilding(KitPiece piece) => piece.High - piece.Low is { X: > 4.5f, Y: > 8, Z: > 4.5f };

    /// <summary>Trees, lamps, posts and signs stand until somebody runs into them. What carries a course doesn't fall.</summary>
    static bool Topples(string piece, KitPiece it)
        => IsLight(piece) || piece.Contains('/') && it.Solids is [{ Corners.Length: 0, Facing: 0, Size: { X: < Slim, Z: < Slim } }];

    public static bool IsLand(string piece) => piece.EndsWith("/ground", StringComparison.Ordinal);

    public static KitPiece? Find(string name) => Folder(name[..(name.LastIndexOf('/') + 1)]).GetValueOrDefault(name);

    public static SceneObject Build(PlacedPiece placed)
    {
        var piece = Find(placed.Piece) ?? throw new KeyNotFoundException($"There is no piece {placed.Piece}.");
        var built = new SceneObject(placed.Piece, placed.At, new(0, placed.Facing, 0), new(placed.Scale), Layers.ComplexStaticObject);
        if (tags.TryGetValue(placed.Piece, out string? tag)) return BuildNoticed(built, piece, tag);
        if (loose.TryGetValue(placed.Piece, out float mass)) return BuildLoose(built, piece, mass);
        if (placed.Piece == "box_stack") return BuildBreakable(built, piece);

        if (Topples(placed.Piece, piece)) built.Tag = Standing;
        bool moves = piece.Moving.Count > 0 || placed.Move != Vector3.Zero;
        string model = ModelOf(placed.Piece);
        built.Add((Component)(moves ? new MovingModel(model) { KeepsDetail = true } : IsLand(placed.Piece) ? GroundCover.On(model) : new StillModel(model) { IsLarge = IsBuilding(piece) }));
        AddSolids(built, piece.Solids);
        if (placed.Piece == "loop")
        {
            built.Tag = CameraFollow.Passing;
            built.Add(new Looping { Way = MiddleOf(piece.Solids[0].Corners) });
        }
        foreach (var (name, at) in piece.Moving)
        {
            var part = MovingPart(placed, piece, name, at);
            if (built.Find<MovingModel>() is { } look && part.Find<BoxCollider>() != null) part.Add(new SeenPast(look));
            built.Add(part);
        }
        var way = Vector3.Transform(placed.Move, built.Transform.LocalRotation);
        if (way != Vector3.Zero) built.Add(new PlatformMover { moveDistance = way, movingTime = placed.Seconds });
        string? sound = way != Vector3.Zero || placed.Turn != 0 || placed.Swing != 0 ? "lift_loop" : noises.GetValueOrDefault(placed.Piece);
        if (sound != null) built.Add(new SoundSource { Path = "Sounds/" + sound, Loops = true, PlaysAtOnce = true, Range = NoiseReach });
        return built;
    }

    static SceneObject BuildNoticed(SceneObject built, KitPiece piece, string tag)
    {
        (built.Tag, built.Layer) = (tag, Layers.Places);
        built.Add(new StillModel(ModelOf(built.Name)));
        var high = piece.High with { Y = MathF.Max(piece.High.Y, BoostHeight) };
        var grace = new Vector3(tag == "pointbox" ? Grace : 0);
        built.Add(Around(piece.Low - grace, (tag == "speedBoost" ? high : piece.High) + grace, isTrigger: true));
        return built;
    }

    /// <summary>Hundreds of them stand and are drawn together; only what falls needs a look of its own.</summary>
    public static void Loosen(SceneObject standing)
    {
        GiveOwnLook(standing);
        standing.Add(new Felled());
        standing.Layer = Layers.SmallDynamic;
    }

    public static MovingModel GiveOwnLook(SceneObject standing)
    {
        if (standing.Find<MovingModel>() is { } own) return own;
        standing.Find<StillModel>()?.Remove();
        standing.Add(own = new MovingModel(ModelOf(standing.Name)) { KeepsDetail = true });
        return own;
    }

    /// <summary>Stands until a car comes, or flies off.</summary>
    public static bool GivesWay(SceneObject piece) => piece.Tag == Standing || loose.ContainsKey(piece.Name);

    /// <summary>Flies off without slowing a car down.</summary>
    static SceneObject BuildLoose(SceneObject built, KitPiece piece, float mass)
    {
        built.Layer = Layers.SmallDynamic;
        built.Add(new MovingModel(ModelOf(built.Name)));
        built.Add(new Body { Mass = mass });
        AddSolids(built, piece.Solids);
        return built;
    }

    static SceneObject BuildBreakable(SceneObject built, KitPiece piece)
    {
        (built.Tag, built.Layer) = ("destructibleProp", Layers.Places);
        built.Add(new StillModel(ModelOf(built.Name)));
        built.Add(Around(piece.Low, piece.High, isTrigger: true));
        built.Add(new DestructibleProp { objectToInstantiate = Scraps.Stack });
        return built;
    }

    static SceneObject MovingPart(PlacedPiece placed, KitPiece piece, string name, Vector3 at)
    {
        // From one side to the other and back, so it begins at one of them.
        var part = new SceneObject(name, at, new(0, 0, -placed.Swing), layer: Layers.ComplexStaticObject, tag: CameraFollow.Passing);
        if (piece.MovingSolids.TryGetValue(name, out var solids)) AddSolids(part, solids);
        if (placed.Swing != 0) part.Add(new HammerMover { rotateZ = placed.Swing });
        if (placed.Turn != 0) part.Add(new Whirling { Turn = placed.Turn });
        return part;
    }

    static void AddSolids(SceneObject to, KitSolid[] solids)
    {
        foreach (var solid in solids)
        {
            if (solid.Corners.Length > 0) to.Add(new MeshCollider(solid.Corners, solid.Triangles));
            else if (solid.Facing == 0) to.Add(new BoxCollider(solid.Size.X, solid.Size.Y, solid.Size.Z) { Centre = solid.At });
            else
            {
                to.Add(new SceneObject("Solid", solid.At, new(0, solid.Facing, 0), layer: to.Layer)
                {
                    new BoxCollider(solid.Size.X, solid.Size.Y, solid.Size.Z),
                });
            }
        }
    }

    /// <summary>Its upper side comes first, then the lower one, each in pairs of a left and a right edge.</summary>
    static Vector3[] MiddleOf(Vector3[] road) => [.. road.Take(road.Length / 2).Chunk(2).Select(static edges => (edges[0] + edges[1]) / 2)];

    static BoxCollider Around(Vector3 low, Vector3 high, bool isTrigger)
        => new(high.X - low.X, high.Y - low.Y, high.Z - low.Z) { Centre = (low + high) / 2, IsTrigger = isTrigger };

    static string ModelOf(string piece) => "Courses/" + piece;

    static Dictionary<string, KitPiece> Folder(string folder)
    {
        if (folders.Value.TryGetValue(folder, out var known)) return known;
        string? text = World.Current.Assets.Find<string>($"Courses/{folder}pieces");
        return folders.Value[folder] = text == null ? [] : JsonSerializer.Deserialize<KitFile>(text, CourseFile.Options)!.Pieces;
    }

    sealed record KitFile(Dictionary<string, KitPiece> Pieces);
}
