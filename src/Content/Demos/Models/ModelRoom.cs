/*
 * Builds a scene with a row of models, a camera, a viewer and a panel. Paths chooses the models by
 * the wanted part of their path, and Performance.Of makes an object of each, with bones and
 * movements where it has them. The viewer and the panel share one instance, through which the
 * panel's buttons reach the models.
 */
using RooftopRedline.Engine.Ui;

namespace RooftopRedline.Content;

/// <summary>Turns models before the camera, those whose path holds what somebody asked for.</summary>
public static class ModelRoom
{
    public static readonly Scene Scene = new("Models", Build);

    /// <summary>A part of their paths, in large or small letters.</summary>
    public static readonly PerWorld<string> Wanted = new(static () => "Cars/");

    const int Most = 60;                            // a whole folder would be read at once
    const float Apart = 60;                         // metres

    static IEnumerable<SceneObject> Build()
    {
        var viewer = new Viewer();
        yield return new("Daylight") { new Daylight { Hour = 15 } };
        yield return new("Ground") { new StillModel(Floor()) { CastsShadow = false } };
        yield return new("Camera", position: new(0, 3, -10), angles: new(14, 0, 0)) { new Camera { IsMain = true, Far = 1000 } };
        // The first model stands at x = 0, the second at 60, the third at 120.
        foreach (var (i, path) in Paths().Index()) yield return Performance.Of(path, new(i * Apart, 0, 0));
        yield return new("Viewer") { viewer };
        yield return new Canvas { new ModelPanel(viewer) };
    }

    static IEnumerable<string> Paths()
    {
        var all = GameAssets.Open().Paths.Where(static path => path.EndsWith(".glb") && !path.Contains("/clips_") && !path.EndsWith("_far.glb"));
        // Sorted before the cut, so the same files give the same 60 models in the same order. The
        // ending is dropped because assets are asked for without it.
        return all.Where(static path => path.Contains(Wanted.Value, StringComparison.OrdinalIgnoreCase)).Order(StringComparer.Ordinal).Take(Most)
            .Select(static path => path[..^".glb".Length]);
    }

    static Mesh Floor()
    {
        // Long enough for a full row, however many models are found: from -100 to 60 * 60 + 100 =
        // 3700.
        const float end = 100, width = 40;          // metres
        return new MeshBuilder("Floor", World.Current.Graphics.Materials) { Colour = Palette.Cream }
            .Face(new(-end, 0, -width), new(-end, 0, width), new(Most * Apart + end, 0, width), new(Most * Apart + end, 0, -width)).Finish();
    }
}
