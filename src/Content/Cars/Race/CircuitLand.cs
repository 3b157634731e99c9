using System.Text.Json;

namespace RooftopRedline.Content;

/// <summary>Everything that stands on the cape and around it, and what of it is solid.</summary>
static class CircuitLand
{
    const int Across = 6;                               // corners of a row from wall to wall
    const string Trap = "Gravel trap";
    const float TrapDepth = 1;                          // deeper than a beach

    enum Verge { Paved, Gravel, Grass }

    public static IEnumerable<SceneObject> Build(CircuitFile file)
    {
        yield return Group("Land", file.Land, GroundCover.On);
        yield return Group("Things", file.Things, static name => new StillModel(name));
        yield return Group("Sky", file.Sky, static name => new StillModel(name) { IsFar = true });
        yield return new("Distance")
        {
            new SceneObject("Skyline") { new StillModel("Circuit/skyline") { IsFar = true } },
            new SceneObject("Hills") { new StillModel("Circuit/hills") { IsFar = true } },
        };
        yield return new("Sea", layer: Layers.Water) { new Water(World.Current.Assets.Get<Mesh>("Circuit/sea")) };
        yield return new("Marks", At(file.Start), new(0, file.Start[3], 0)) { new StillModel("Circuit/marks") { IsMarking = true } };
        yield return new("Skids") { new StillModel("Circuit/skids") { IsMarking = true } };
        foreach (var part in Solid(file)) yield return part;
    }

    /// <summary>What wheels and bodies meet.</summary>
    public static IEnumerable<SceneObject> Solid(CircuitFile file)
        =>
        [
            new("Track", layer: Layers.Terrain) { Strips(file.Ground, Verge.Paved) },
            new("Verge", layer: Layers.Terrain) { Strips(file.Ground, Verge.Grass), new Footing(Surface.Grass) },
            new(Trap, layer: Layers.Terrain) { Strips(file.Ground, Verge.Gravel), new Footing(Surface.Sand) },
            Walls(file.Solids),
        ];

    public static Vector3 At(float[] row) => new(row[0], row[1], row[2]);

    /// <summary>Rows of a name and numbers: place, heading, and if they have them, pitch and scale.</summary>
    static SceneObject Group(string name, object[][] rows, Func<string, StillModel> look)
    {
        var group = new SceneObject(name);
        foreach (var row in rows)
        {
            string model = ((JsonElement)row[0]).GetString()!;
            float Number(int column, float otherwise = 0) => column < row.Length ? ((JsonElement)row[column]).GetSingle() : otherwise;
            group.Add(new SceneObject(model, new(Number(1), Number(2), Number(3)), new(Number(5), Number(4), 0), new(Number(6, 1)),
                Layers.SimpleStaticObject)
            {
                look(model.Contains('/') ? model : "Circuit/" + model),
            });
        }
        return group;
    }

    /// <summary>Six corners for each step of the way, from right to left, and what lies between them. The last row joins the first.</summary>
    static MeshCollider Strips(float[][] rows, Verge wanted)
    {
        var corners = new Vector3[rows.Length * Across];
        for (int i = 0; i < corners.Length; i++) corners[i] = new(rows[i / Across].AsSpan(i % Across * 3, 3));
        var triangles = new List<int>();
        for (int i = 0; i < rows.Length; i++)
        {
            for (int j = 0; j < Across - 1; j++)
            {
                if (VergeOf(rows[i].AsSpan(Across * 3), j) != wanted) continue;
                int a = i * Across + j, ahead = (i + 1) % rows.Length * Across + j;
                triangles.AddRange([a, a + 1, ahead, a + 1, ahead + 1, ahead]);
            }
        }
        return new MeshCollider(corners, [.. triangles]);
    }

    /// <summary>Behind painted asphalt lies gravel, and grass everywhere else.</summary>
    static Verge VergeOf(ReadOnlySpan<float> arePaved, int strip)
        => arePaved[strip] > 0 ? Verge.Paved : arePaved[Math.Clamp(strip, 1, arePaved.Length - 2)] > 0 ? Verge.Gravel : Verge.Grass;

    /// <summary>Gravel is there to stop a car that has left the track; no beach is as deep.</summary>
    public static float LoosenessOf(Collider ground) => ground.Object.Name == Trap ? TrapDepth : LooseGround.Of(ground);

    /// <summary>Higher than one sees, so cameras must not feel them.</summary>
    static SceneObject Walls(float[][] rows)
    {
        var walls = new SceneObject("Walls");
        foreach (float[] row in rows)
        {
            walls.Add(new SceneObject("Wall", At(row), new(row[4], row[3], 0), layer: Layers.Places)
            {
                new BoxCollider(row[5], row[6], row[7] + row[5]) { Friction = 0.05f, Rounding = row[5] / 2 },
            });
        }
        return walls;
    }
}
