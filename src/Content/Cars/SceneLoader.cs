namespace RooftopRedline.Content;

/// <summary>A sheet of paper between two scenes.</summary>
static class SceneLoader
{
    public static readonly Scene Scene = new("SceneLoader", static () =>
    [
        new("Loader") { new SceneLoaderManager() },
        new("Screen") { new LoadingScreen { IsShown = true } },
    ]);
}
