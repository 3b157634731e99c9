/*
 * Tests what surrounds the game: adverts that pay and hold the game, and the events reported for
 * analysis. The advert tests open a session, call AppServices.Begin, show an advert, and compare
 * money, clock and sound before and after it. The last test drives a bare world frame by frame and
 * collects the reported events in a list.
 */
namespace Game.Tests;

public sealed class ServiceTests
{
    [Fact]
    public void AnAdvertLeavesAPausedGamePausedAndPaysWhenItIsOver()
    {
        var calendar = new Calendar();
        using var play = PlaySession.Open(static () => [new("Player") { new PlayerInfoManager() }, HouseAdverts.Build()], calendar: calendar);
        play.Advance(0.02f);
        calendar.GoOnToAnEveningOut(play.World);
        AppServices.Begin("123456789");
        GameplayUtils.PauseGame();
        FreeMoney.RewardVideo();
        // After 4.5 seconds the advert still runs: nothing is paid and the sound is held. One more
        // second and Escape bring the reward.
        play.Advance(4.5f);
        Assert.Equal((0, true), (PlayerInfoManager.Money, play.World.Audio.IsPaused));
        play.Advance(1);
        play.Tap(Key.Escape);
        // The scale stays 0 because the game was paused before the advert came; only the sound is
        // released.
        Assert.Equal((2000, 2000, 0, false), (PlayerInfoManager.Money, play.Store.GetInt("Cash"), play.Clock.Scale, play.World.Audio.IsPaused));
    }

    /// <summary>The question closes only when it has been answered, under the advert that its answer has opened.</summary>
    [Fact]
    public void AGameThatStoodStillForAQuestionGoesOnAfterTheAdvert()
    {
        using var stage = new HeroStage();
        stage.Play.Advance(0.3f);
        AppServices.Begin("123456789");
        UniversalYesNoPanel.Instance.DisplayOffer("Watch?", static () => Adverts.Service!.ShowRewardedVideo());
        UniversalYesNoPanel.Instance.YesClick();
        double covered = stage.Play.Clock.GameTime;
        stage.Play.Advance(5.5f);
        // Not a moment of game time may pass while the advert covers the game. After Escape the
        // clock moves again, by about the half second that is played.
        Assert.Equal(covered, stage.Play.Clock.GameTime);
        stage.Play.Tap(Key.Escape);
        stage.Play.Advance(0.5f);
        Assert.InRange(stage.Play.Clock.GameTime, covered + 0.4, covered + 0.6);
    }

    /// <summary>
    /// An upper bound belongs to the range below it: 20 gives "10-20", not "20-30". Values outside
    /// the bounds get an open range, as 5 and 50 show.
    /// </summary>
    [Theory]
    [InlineData(35, "30-40")]
    [InlineData(20, "10-20")]
    [InlineData(5, "10-")]
    [InlineData(50, "40+")]
    public void FiguresAreReportedInRanges(int value, string range)
        => Assert.Equal(range, AnalyticsController.GetRangeFromArray(value, [10, 20, 30, 40]));

    [Fact]
    public void NotesOfTheGameFollowWhatWasReached()
    {
        var events = new List<string>();
        var surroundings = new Surroundings { Outside = new() { Report = events.Add }, Scenes = [new("Test", static () =>
        [
            new("Player") { new PlayerInfoManager() }, new("Analytics") { new AnalyticsManager(), new CorvaneAnalyticsAdapter() },
            new("Notes") { new AnalyticsController { ReceivedMoneyEventsValues = [1000, 5000], TimeInGameEventsValues = [90] } },
        ])] };
        using var world = new World(surroundings);
        world.Scenes.Load("Test");
        world.RunFrame(0.02f);
        (PlayerInfoManager.TotalReceivedMoney, PlayerInfoManager.TotalTimeInGame) = (4200, 95);
        // 1050 frames of 0.02 seconds make 21 seconds, just enough for the event at 20.
        for (int i = 0; i < 21 * 50; i++) world.RunFrame(0.02f);
        Assert.Equal(["T_Session_start", "T_Session_alive", "T_TInGame_20sec", "T_Retention_day0", "M_MReceived_1k", "T_TInGame_1H",
            "T_Session_alive",
            "T_Retention_day0", "T_TInGame_20sec"], events);
    }
}
