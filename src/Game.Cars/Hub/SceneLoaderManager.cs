namespace Game.Cars;

/// <summary>Between two scenes: tidies up after the last one, looks up the current car and goes on to the next.</summary>
public sealed class SceneLoaderManager : Component
{
    const string Home = "MainGarage";

    static readonly PerWorld<string> next = new(static () => "");

    /// <summary>Empty as long as nobody has wanted to go anywhere.</summary>
    public static string sceneNameToLoad { get => next.Value; set => next.Value = value; }

    protected override void Started()
    {
        World.Assets.FreeUnused();
        TheManager.GetCurrentCarValues(true);
        World.Scenes.Load(sceneNameToLoad == "" ? Home : sceneNameToLoad);
    }
}
