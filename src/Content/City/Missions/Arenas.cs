using RooftopRedline.Engine.Navigation;

namespace RooftopRedline.Content;

/// <summary>
/// Closed rooms over the sea, where nobody else comes. All stand in the same place, so one is there at a time. They are lower than the air gets thin.
/// </summary>
static class Arenas
{
    public static readonly Vector3 Middle = new(-440, 60, -440);

    /// <summary>How much room a boss needs.</summary>
    public static readonly AgentKind Upright = new("bosses") { Radius = 1.9f, Height = 4.4f, SmallestIsland = 0.3f, Near = 4 },
        Long = new("long bosses") { Radius = 2.8f, Height = 3.4f, SmallestIsland = 0.3f, Near = 4 };

    const float Side = 72;                              // metres; none is larger
    const float Thick = 1.5f;                           // metres of rock and roof
    const float Veil = 0.12f;                           // opacity of boards right before the eye, which fill the whole picture

    public static readonly Scene[] All = [Of("ArenaDryDock", Upright),
        Of("ArenaStage", Upright), Of("ArenaGallery", Long), Of("ArenaPlant", Upright)];

    /// <summary>What is known about an arena, if there is one of this name.</summary>
    public static ArenaPlan? Find(string name) => Array.Exists(All, arena => arena.Name == name) ? DataFile.Read<ArenaPlan>("Arenas/" + name) : null;

    /// <summary>Begins to read on other threads, while the player still thinks about it.</summary>
    public static void ReadAhead(MissionConfigBase mission)
    {
        var assets = World.Current.Assets;
        assets.ReadAhead<Mesh>("Arenas/" + mission.SceneName, $"Arenas/{mission.SceneName}_top", "Bosses/" + mission.BossObject.Name);
        assets.ReadAhead<Engine.Animation.ClipSet>("Bosses/" + mission.BossObject.Name);
    }

    static Scene Of(string name, AgentKind boss) => new(name, () => Build(name, boss));

    static IEnumerable<SceneObject> Build(string name, AgentKind boss)
    {
        var plan = DataFile.Read<ArenaPlan>("Arenas/" + name);
        var room = new SceneObject(name, Middle)
        {
            new RoomLight(plan.Light, new(Middle - new Vector3(Side / 2, 10, Side / 2), Middle + new Vector3(Side / 2, 30, Side / 2))),
            new ArenaWalls(plan.Place("hero")),
            new ReverbZone { Range = Side, Amount = 0.2f },
            new SceneObject("Look", layer: Layers.SimpleStaticObject) { new StillModel("Arenas/" + name) },
            new SceneObject("Top", layer: Layers.SimpleStaticObject) { new StillModel($"Arenas/{name}_top") { CastsShadow = false } },
            new SceneObject("Rock", layer: Layers.SimpleStaticObject) { new StillModel(Rock()) { IsLarge = true, CastsShadow = false } },
            new SceneObject("Ways") { new NavigationSurface(boss, Side) },
            Supplies.Build(plan),
        };
        foreach (var solid in plan.Solids)
        {
            var body = new SceneObject(solid.Name, new(solid.At), new(solid.Angles),
                layer: Layers.ComplexStaticObject) { new BoxCollider { Size = new(solid.Size) } };
            if (solid.Name == WeatherTank.Name) body.Add(new WeatherTank());
            room.Add(body);
        }
        foreach (var shell in plan.Shells) room.Add(Build(shell));
        if (plan.Places.TryGetValue("shaft", out float[]? hole)) room.Add(new SceneObject("Shaft of light", new(hole.AsSpan(0, 3)), new(90, 0, 0))
        {
            new LightCone { Length = hole[1] * 1.3f, Width = 9, Spread = 0.12f, Colour = new(1, 0.9f, 0.7f, 0.55f) },
        });
        foreach (var boards in plan.Boards) room.Add(Build(boards));
        room.Add(new SightOfMachine());
        yield return room;
    }

    /// <summary>Whatever opens around him, and the eye behind him, shows that the hall lies under the ground.</summary>
    static Mesh Rock()
    {
        const float wide = Side / 2 + 8, deep = -14, high = 34;         // metres
        var rock = new MeshBuilder("Rock", World.Current.Graphics.Materials) { Colour = Engine.Ui.Palette.Black };
        Vector3 At(int corner, float height) => new(corner is 1 or 2 ? wide : -wide, height, corner > 1 ? wide : -wide);
        for (int side = 0; side < 4; side++)
            rock.Face(At(side, deep), At((side + 1) % 4, deep), At((side + 1) % 4, high), At(side, high));
        return rock.Face(At(0, high), At(1, high), At(2, high), At(3, high)).Face(At(3, deep), At(2, deep), At(1, deep), At(0, deep)).Finish();
    }

    /// <summary>Rock and roofs lean over him: behind them he would see the open sea.</summary>
    static SceneObject Build(ArenaPlan.Shell shell)
    {
        int sides = shell.Rings[0].Length;
        Vector3[] corners = [.. shell.Rings.SelectMany(static ring => ring).Select(static corner => new Vector3(corner))];
        var triangles = new List<int>();
        for (int low = 0; low < corners.Length - sides; low += sides)
            for (int i = 0; i < sides; i++)
            {
                int a = low + i, b = low + (i + 1) % sides, c = b + sides, d = a + sides;
                // Of the two ways to fold it, the one that nobody can stick out behind, however it is drawn.
                bool foldsUp = (corners[a] + corners[c]).Level.LengthSquared() < (corners[b] + corners[d]).Level.LengthSquared();
                triangles.AddRange(foldsUp ? [a, b, c, a, c, d] : [a, b, d, b, c, d]);
            }
        return new(shell.Name, layer: Layers.ComplexStaticObject) { new ThickCollider(corners, [.. triangles], Thick) };
    }

    /// <summary>It stands in the middle of the fight, so the eye and the hero's shots go through it.</summary>
    static SceneObject Build(ArenaPlan.Painting boards)
    {
        var scenery = new SceneObject(boards.Model, new(boards.At), new(0, boards.Heading, 0), layer: Layers.ComplexStaticObject)
        {
            new MovingModel("Arenas/" + boards.Model), new TransparentCollision { Opacity = Veil }, new Flimsy(),
        };
        foreach (var solid in boards.Solids) scenery.Add(new BoxCollider { Size = new(solid.Size), Centre = new(solid.At) });
        return scenery;
    }
}
