/*
 * Checks that the question for a rating comes only when the first game is long enough ago, and not
 * again after it was dismissed.
 */
namespace Game.Tests;

public sealed class RatingTests
{
    [Theory]
    [InlineData(24.8, false)]
    [InlineData(25.1, true)]
    public void AsksOnceADayAfterTheFirstGame(double hours, bool asks)
    {
        using var play = PlaySession.Open("MainGarage");
        // Stored before the restart, which has to find them: 24.8 hours are too few, 25.1 enough.
        BaseProfile.StoreValue(DateTime.Now.AddHours(-hours), "RetentionDateOfTheFirstGame");
        BaseProfile.StoreValue(true, "PerformanceDetected");
        BaseProfile.StoreValue(true, "PPConfirmed");
        play.Restart();
        play.Advance(0.5f);
        Assert.Equal(asks, play.World.Find("UI/Canvas/Rate") != null);
        if (!asks) return;
        play.Tap(Key.Escape);
        Assert.Null(play.World.Find("UI/Canvas/Rate"));
        play.Restart();
        play.Advance(0.5f);
        Assert.Null(play.World.Find("UI/Canvas/Rate"));
    }
}
