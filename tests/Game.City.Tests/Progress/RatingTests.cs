/*
 * Checks the questions and pages that come up outside the city: the rating question, the consent
 * question with a page opened over it, and the paid guest book. The first two write their state
 * into BaseProfile and call Restart, so that the garage starts with it; the last builds a small
 * canvas and moves a calendar on.
 */
using RooftopRedline.Engine.Ui;

namespace Game.Tests;

public sealed class RatingTests
{
    /// <summary>
    /// The first game is set this many hours back from now; the question becomes due between the
    /// two.
    /// </summary>
    [Theory]
    [InlineData(24.8, false)]
    [InlineData(25.1, true)]
    public void AsksOnceADayAfterTheFirstGame(double hours, bool asks)
    {
        using var play = PlaySession.Open("MainGarage");
        BaseProfile.StoreValue(DateTime.Now.AddHours(-hours), "RetentionDateOfTheFirstGame");
        BaseProfile.StoreValue(true, "PerformanceDetected");
        // Without this the consent question would come up, as it does in the next test.
        BaseProfile.StoreValue(true, "PPConfirmed");
        play.Restart();
        play.Advance(0.5f);
        Assert.Equal(asks, play.World.Find("UI/Canvas/Rate") != null);
        if (!asks) return;
        play.Tap(Key.Escape);
        Assert.Null(play.World.Find("UI/Canvas/Rate"));
        // Closing it was an answer for today, so a second start doesn't ask again.
        play.Restart();
        play.Advance(0.5f);
        Assert.Null(play.World.Find("UI/Canvas/Rate"));
    }

    /// <summary>In front of the question that led to it, and that is still there afterwards.</summary>
    [Fact]
    public void WhatTheGameNotesCanBeReadBeforeOneAnswers()
    {
        using var play = PlaySession.Open("MainGarage");
        BaseProfile.StoreValue(true, "PerformanceDetected");
        play.Restart();
        play.Advance(0.5f);
        // The callback fails the test if it is called: the page has to open inside the game.
        WebPages.Open(Addresses.Privacy, static page => Assert.Fail(page));
        play.Advance(0.5f);
        Assert.NotNull(play.World.Find("Page/Canvas/Page"));
        // Enter closes the page in front and mustn't answer the question behind it.
        play.Tap(Key.Enter);
        Assert.Equal((true, false), (play.World.Find("UI/Canvas/Consent") != null, play.World.Find("Page/Canvas/Page") != null));
        play.Tap(Key.Escape);
        Assert.Null(play.World.Find("UI/Canvas/Consent"));
        play.Restart();
        play.Advance(0.5f);
        Assert.Null(play.World.Find("UI/Canvas/Consent"));          // "no" is an answer
    }

    /// <summary>However often he opens that page.</summary>
    [Fact]
    public void ALineInTheGuestBookIsPaidOnce()
    {
        var calendar = new Calendar();
        using var play = PlaySession.Open(static () => [new("Player") { new PlayerInfoManager() }, new Canvas { new LaterVisits { new GuestBook() } }],
            calendar: calendar);
        calendar.GoOnToAnEveningOut(play.World);
        var page = play.Find<LaterVisits>();
        var book = page.Object.FindBelow<GuestBook>(alsoInactive: true)!;
        foreach (bool isNew in (bool[])[true, false])
        {
            page.IsShown = false;
            page.IsShown = true;
            play.Advance(0.1f);
            Assert.Equal(isNew, book.IsShown);
            if (isNew) book.Object.FindBelow<Button>()!.Click();
            // The whole sum is compared, not the gain, so a second payment would show as twice the
            // amount.
            Assert.Equal(FreeMoney.Amount, PlayerInfoManager.Money);
        }
    }
}
