/*
 * Builds the scene that measures the computer: the city, its lasting services, a camera that
 * drifts over it with the high quality preset, and the tests. PerformanceDetecting holds the tests
 * in three named groups and the two loaders for leaving, to the menu or to the city. The widgets
 * on the canvas get that same object, and while they are made they hand it their progress bar,
 * texts and result panel.
 */
using RooftopRedline.Engine.Ui;

namespace RooftopRedline.Content;

/// <summary>The first run flies over the real city and finds out how well this computer can show it.</summary>
public static class Benchmark
{
    public static readonly Scene Scene = new("PerformanceDetecting", Build) { Size = CityMap.Side * CityMap.Side };

    /// <summary>
    /// One line in 20 is a heading, so Words gives 10 headings and 190 lines of letters.
    /// </summary>
    const int TextLines = 200;

    static readonly Template ball = new("Ball", static () => new SceneObject("Ball", layer: Layers.SmallDynamic)
    {
        new Body { Mass = 2 },
        new SphereCollider(0.6f),
        new SceneObject("Look", scale: new(5)) { new MovingModel("Pickups/quest_Ball") },
    });

    static IEnumerable<SceneObject> Build()
    {
        foreach (var part in CityObjects.Build()) yield return part;
        foreach (var part in LastingServices.Build()) yield return part;
        yield return new("Daylight") { new Daylight { Hour = 10 } };
        yield return new("Eye", position: new(-128, 17, -258), angles: new(11, 92, 0))
        {
            new Camera { IsMain = true, FieldOfView = 50, Far = QualityManager.HighQualityClipPlane, Horizon = 6000 },
            new Flight { Velocity = new(7, 0, -0.2f) },
            new MeasuredQuality(),
        };
        yield return Tests();
    }

    static SceneObject Tests()
    {
        var processor = new CPUTest { DetectingTime = 1, Text = Words() };
        var street = new FpsTest { DetectingTime = 2 };
        var crowd = new FpsTest { DetectingTime = 2 };
        var corner = new SceneObject("Corner", new(-95, 9, -262));
        // Belongs to the same group as crowd, but is marked as returning no result, so its fixed
        // 100 is no measurement.
        var objects = new InstantiateTest
        {
            DetectingTime = 2, Result = 100, IsNotReturnResults = true, InstantiateObjects = [ball], InstantiatePoints = [corner],
        };
        // Whoever was on his way somewhere gets there.
        string? onward = SceneLoaderManager.sceneNameToLoad == "" ? null : SceneLoader.Scene.Name;
        var toMenu = new LoadSceneController { SceneToLoad = Constants.Scenes.MainGarage, Elsewhere = onward };
        var toCity = new LoadSceneController { SceneToLoad = Constants.Scenes.Game };
        var detecting = new PerformanceDetecting
        {
            TestGroups = [new("Windows", processor), new("Streets", street), new("People", crowd, objects)],
            MainMenuLoader = toMenu, BonusGameLoader = toCity,
        };
        // The tests stand in the scene as the same objects that the groups list. The widgets come
        // after TestGroups is filled, since BenchmarkScreen makes its lines from it in its
        // constructor.
        return new("Tests")
        {
            detecting, processor, street, crowd, objects,
            new SceneObject("To menu") { toMenu }, new SceneObject("To city") { toCity }, corner,
            new Canvas { new BenchmarkScreen(detecting), new SlowComputer(detecting), new TestFigures(detecting) },
        };
    }

    /// <summary>Something to clean up.</summary>
    static string Words() => string.Concat(Enumerable.Range(0, TextLines)
        .Select(static line => line % 20 == 0 ? $">part {line}\n" : "gattacaggtaaacctaggtaaattacgcgat\n"));
}
