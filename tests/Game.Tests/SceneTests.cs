/*
 * Opens each scene of AllScenes.List as a test case of its own, runs it for three seconds and
 * allows no error in the log.
 */
namespace Game.Tests;

public sealed class SceneTests
{
    public static TheoryData<string> Scenes => [.. AllScenes.List.Select(static scene => scene.Name)];

    [Theory, MemberData(nameof(Scenes))]
    public void OpensAndRunsWithoutAComplaint(string scene)
    {
        using var play = PlaySession.Open(scene);
        play.Advance(seconds: 3);
        Assert.DoesNotContain(play.Log, static line => line.Level == LogLevel.Error);
    }
}
