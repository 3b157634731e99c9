/*
 * Opens the scenes of the list one by one and fails if one logs an error within three seconds,
 * then travels from the city to the garage and back to see what outlives a change of scene.
 */
namespace Game.Tests;

public sealed class SceneTests
{
    /// <summary>
    /// A scene added to AllScenes.List gets its own test case without a change here.
    /// </summary>
    public static TheoryData<string> Scenes => [.. AllScenes.List.Select(static scene => scene.Name)];

    [Theory, MemberData(nameof(Scenes))]
    public void OpensAndRunsWithoutAComplaint(string scene)
    {
        using var play = PlaySession.Open(scene);
        play.Advance(seconds: 3);
        Assert.DoesNotContain(play.Log, static line => line.Level == LogLevel.Error);
    }

    [Fact]
    public void TheWalletGoesAlongAndTheCityFindsAllItsManagersAgain()
    {
        using var play = PlaySession.Open("Game");
        PlayerInfoManager.Money = 1234;
        foreach (string scene in (string[])["MainGarage", "Game"])
        {
            play.World.Scenes.Load(scene);
            play.AdvanceUntil(() => play.World.Scenes.Active.Name == scene, atMost: 60);
            play.Advance(seconds: 0.1f);
            Assert.Single(play.FindAll<PlayerInfoManager>());
            Assert.Equal(1234, PlayerInfoManager.Money);
        }
        // The city has been loaded anew by now, so an Instance that still held a manager of the
        // first city would differ from the one found.
        Assert.Same(play.Find<PlayerManager>(), PlayerManager.Instance);
        Assert.Same(play.Find<PoolManager>(), PoolManager.Instance);
    }
}
