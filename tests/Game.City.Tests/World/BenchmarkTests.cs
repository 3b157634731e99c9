/*
 * Checks how a machine's speed is turned into a quality level, and when the player is asked about
 * it. The first test gives PerformanceDetecting tests with fixed scores and reads the level and
 * the decision from BaseProfile. The second plays the real scenes from the garage through the
 * measuring to the city, then starts again twice to see that the question comes once and the
 * measuring is not repeated.
 */
using RooftopRedline.Engine.Ui;

namespace Game.Tests;

public sealed class BenchmarkTests
{
    /// <summary>
    /// Measures nothing: it reports the score it was given a tenth of a second after Init, so the
    /// result does not depend on the machine.
    /// </summary>
    sealed class Given(float score) : PerformanceTest
    {
        public override void Init() => After(0.1f, EndTesting);
        public override void EndTesting() => CallEndTestingEvent(score, this);
    }

    /// <summary>
    /// The first two rows show that a score must be above 95 for level 9. In the fourth, counting
    /// both scores would give a mean of 74.95, more than the 59 that earns level 7, so a 6 proves
    /// that the second was left out. The last two rows end at the same level, but only the lower
    /// score leaves the choice open.
    /// </summary>
    [Theory]
    [InlineData(9, true, 95.1f)]
    [InlineData(8, true, 95f)]
    [InlineData(7, true, 98f, 20f)]         // a mean of 59
    [InlineData(6, true, 49.9f, 100f)]      // too poor to go on, so the second never counts
    [InlineData(6, false, 20f)]             // the player decides
    public void TheMeanChoosesTheLevel(int level, bool isDecided, params float[] scores)
    {
        var tests = scores.Select(static score => new Given(score)).ToArray();
        var asks = new Element("Asks").Hidden();
        var toMenu = new LoadSceneController { Delay = 1000 };
        var detecting = new PerformanceDetecting
        {
            TestGroups = [.. tests.Select(static test => new PerformanceDetecting.TestGroup("", test))],
            ProgressBar = new RoofLine(), ProgressText = new(""), Test = new(""), ResultPanel = asks, MainMenuLoader = toMenu,
            BonusGameLoader = toMenu,
        };
        var all = new SceneObject("Tests") { detecting, toMenu, new Canvas { asks, detecting.ProgressBar, detecting.ProgressText, detecting.Test } };
        foreach (var test in tests) all.Add(test);
        using var play = PlaySession.Open(all);
        play.Advance(1);
        // The panel is shown exactly when nothing has been decided, hence the negated flag. The
        // fallback of 0 is no expected level, so a level that was never stored fails.
        Assert.Equal((level, isDecided, !isDecided),
            (BaseProfile.ResolveValue("QualityLevel", 0), BaseProfile.ResolveValue("PerformanceDetected", false), asks.IsShown));
    }

    [Fact]
    public void TheFirstTripMeasuresThenTheNextStartAsksAndNeitherHappensAgain()
    {
        using var play = PlaySession.Open("MainGarage");
        play.Advance(2);
        Assert.Null(play.World.Find("UI/Canvas/Consent"));
        var seen = new List<string>();
        // Collects the scenes as they are left, which later proves the whole route and its order,
        // not just where it ended.
        play.World.Scenes.Unloaded += seen.Add;
        play.Click("UI/Canvas/Garage/Pivot/Pages/Start/Column/Menu/The city");
        play.AdvanceUntil(() => play.World.Scenes.Active.Name == "PerformanceDetecting", atMost: 30);
        play.Find<CPUTest>().count = 0;         // nothing to do: every machine is fast at that
        play.AdvanceUntil(() => play.World.Scenes.Active.Name == "Game", atMost: 30);
        Assert.Equal(["MainGarage", "PerformanceDetecting", "SceneLoader"], seen);

        play.World.Scenes.Load("MainGarage");
        play.AdvanceUntil(() => play.World.Scenes.Active.Name == "MainGarage", atMost: 10);
        play.Advance(1.5f);
        Assert.Null(play.World.Find("UI/Canvas/Consent"));
        // The question belongs to the next start: coming back to the garage within the same
        // session did not bring it up.
        play.Restart();
        play.Advance(1.5f);
        // The music stays muted while the question is open, and accepting it lets the music play.
        Assert.True(Game.Managers.SoundManager.instance.MusicMuted);
        play.Click("UI/Canvas/Consent/Card/Column/Column/Accept");
        play.Advance(1);
        Assert.False(Game.Managers.SoundManager.instance.MusicMuted);
        Assert.True(play.Find<BackgroundMusic>().GetAudioSource().IsPlaying);

        // A further start shows that the answer was kept: no question, and still in the garage.
        play.Restart();
        play.Advance(1);
        Assert.Null(play.World.Find("UI/Canvas/Consent"));
        Assert.Equal("MainGarage", play.World.Scenes.Active.Name);
    }
}
