using RooftopRedline.Engine.Ui;

namespace Game.Cars;

/// <summary>Between two scenes: tidies up after the last one, looks up the current car and goes on to the next.</summary>
public sealed class SceneLoaderManager : Component
{
    public Gauge Progress = null!;

    const string Home = "MainGarage";

    static readonly PerWorld<string> next = new(static () => "");

    SceneLoad load = null!;

    /// <summary>Empty as long as nobody has wanted to go anywhere.</summary>
    public static string sceneNameToLoad { get => next.Value; set => next.Value = value; }

    protected override void Started()
    {
        World.Assets.FreeUnused();
        CarAssembly.GetCurrentCarValues(true);
        load = World.Scenes.Load(sceneNameToLoad == "" ? Home : sceneNameToLoad);
    }

    protected override void Frame() => Progress.Share = load.Progress;
}
