/*
 * Tests what a roof run leaves in LevelsProfile. Two tests play whole sessions on simulated time,
 * one from the garage menu to a win and one from the Game scene to a loss; the third calls UIGame
 * directly to see how stars are kept. RoofRun, UIGame and the profile are reached through static
 * members, so each test opens its PlaySession first and closes it at the end.
 */
using RooftopRedline.Engine.Ui;

namespace Game.Tests;

public sealed class RunTests
{
    /// <summary>From the list in the menu over the roofs to its end, and on to the next one, with keys alone.</summary>
    [Fact]
    public void ARunBringsStarsAndOpensTheNextOne()
    {
        using var play = PlaySession.Open("MainGarage");
        PerformanceDetectingManager.IsSkipped = true;
        play.Advance(2);
        play.Click("UI/Canvas/Garage/Pivot/Pages/Start/Column/Menu/Roof runs");
        play.Advance(0.5f);
        Assert.Equal([true, false, false], play.FindAll<LevelButtonController>().Take(3).Select(static level => level.Button.IsUsable));
        play.Tap(Key.Enter);
        play.AdvanceUntil(static () => RoofRun.Goal != null, atMost: 20);
        var run = RoofRun.Instance!;
        play.Advance(2);
        Assert.Equal((0, 0), (run.Seconds, run.Reached));           // nobody hurries him
        Assert.True(play.Find<FirstSteps>().Object.Child("Lesson")!.IsActive);      // and he hears how one runs

        new RoofRunner(play).Run(atMost: run.Plan.Last);
        Assert.True(UIGame.IsCompleted && GameplayUtils.OnPause);
        var (first, second) = (LevelsProfile.GetLevelInfo(1), LevelsProfile.GetLevelInfo(2));
        // The stars are worked out again from the plan and the time he took, so the test holds
        // however fast the runner is.
        Assert.Equal(run.Plan.StarsFor(run.Seconds), first.StarsCount);
        Assert.Equal((true, 0), (second.IsAvailable, second.StarsCount));
        play.Advance(1);
        Assert.Equal(first.StarsCount, UIGame.Instance.WinPanel!.Object.Get<WinnerStarsController>().Stars.Count(static star => star.IsShown));

        play.Tap(Key.Enter);
        play.Tap(Key.Enter);                        // nothing has happened yet, and he presses again
        // A Goal alone would not do, as it could still be that of the run just won; another
        // Instance shows that the next one has begun.
        play.AdvanceUntil(() => RoofRun.Goal != null && RoofRun.Instance != run, atMost: 20);
        Assert.Equal((2, false), (MApplication.CurrentLevel, UIGame.IsCompleted));
        play.Advance(0.5f);
        Assert.Equal(0, Vector3.Distance(PlayerManager.Instance.Player.Transform.Position, RoofRun.Instance!.Plan.Roofs[0]), 1f);
    }

    /// <summary>Whoever loses stays in the city, and only there.</summary>
    [Fact]
    public void WhoeverIsTooLateMayStay()
    {
        using var play = PlaySession.Open("Yard");
        LevelSelectManager.Wanted = 3;
        play.World.Scenes.Load("Game");
        play.AdvanceUntil(static () => RoofRun.Goal != null, atMost: 20);
        play.Advance(1);
        // The clock stands at zero while he does nothing, as the first test shows, so a second of
        // walking backwards sets it going. After that he only waits for the run to end.
        play.Hold(Key.S);
        play.Advance(1);
        play.Release(Key.S);
        play.AdvanceUntil(static () => RoofRun.Goal == null, atMost: RoofRun.Instance!.Plan.Last + 1);
        Assert.False(LevelsProfile.GetLevelInfo(4).IsAvailable);
        play.Tap(Key.Escape);
        play.Advance(1);
        Assert.False(GameplayUtils.OnPause);
        play.World.Scenes.Load("Game");
        play.AdvanceUntil(static () => !UIGame.IsCompleted, atMost: 20);
        // Wanted was set before the first load and not again before this one, so now the scene is
        // the city without a run.
        Assert.Null(RoofRun.Instance);
    }

    [Theory]
    [InlineData(1, 2, true)]
    [InlineData(3, 3, true)]                // fewer than before take none away
    public void StarsOnlyRise(int before, int after, bool nextWasOpen)
    {
        using var play = PlaySession.Open("Yard");
        play.World.Add(new SceneObject("UI") { new UIGame() });
        MApplication.CurrentLevel = 5;
        LevelsProfile.SetLevelInfo(5, new() { IsAvailable = true, StarsCount = before });
        LevelsProfile.SetLevelInfo(6, new() { IsAvailable = nextWasOpen, StarsCount = 1 });
        UIGame.Instance.Win();
        UIGame.Instance.Complete(true, 3);  // is too late
        // Win is worth two stars here: from 1 he rises to 2, and from 3 he stays at 3. If the
        // second completion counted, the first row would end at 3. Level 6 keeps the one star it
        // had.
        Assert.Equal((after, 1), (LevelsProfile.GetLevelInfo(5).StarsCount, LevelsProfile.GetLevelInfo(6).StarsCount));
        Assert.True(BaseProfile.HasKey("LevelInfo_5_LevelInfo.StarsCount"));
    }
}
