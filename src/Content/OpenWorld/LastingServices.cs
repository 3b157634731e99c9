namespace RooftopRedline.Content;

/// <summary>What lives for the whole run. Every scene brings it, each on an object of its own; whoever comes second goes again at once.</summary>
static class LastingServices
{
    public static IEnumerable<SceneObject> Build() =>
    [
        new("Main thread") { new MainThreadExecuter() },
        new("Wallet") { new PlayerInfoManager() },
    ];
}
