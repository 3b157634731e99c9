namespace Game.Tests;

public sealed class HelpOfferTests
{
    const float Advert = 5.2f;                      // seconds until it can be closed

    static HeroStage OpenInTheEvening()
    {
        var calendar = new Calendar();
        var stage = new HeroStage(calendar: calendar);
        calendar.GoOnToAnEveningOut(stage.Play.World);
        DailyBonusesManager.SkipToday();
        return stage;
    }

    static HelpfullAdsManager Offers => HelpfullAdsManager.Instance!;

    /// <summary>What somebody else asks for meanwhile changes nothing about it.</summary>
    [Fact]
    public void AnAdvertBringsWhatWasOffered()
    {
        using var stage = OpenInTheEvening();
        var (play, health) = (stage.Play, stage.Player.Health);
        play.Advance(0.5f);
        health.Set(health.Max * 0.1f);
        play.Advance(2.5f);
        Assert.Equal(HelpfullAdsType.Heal, Offers.Offered?.HelpType());
        play.World.Input.LocksCursor = true;
        int refused = 0;
        Offers.OfferAssistance(HelpfullAdsType.FreeMoney, wasWatched => refused += wasWatched ? 0 : 1);
        play.Tap(Key.Y);
        Assert.True(GameplayUtils.OnPause && Offers.Offered == null && !play.Clock.IsHeld);
        play.Advance(0.3f);                         // until it is there
        play.Tap(Key.Right);                        // to "yes", which the keys must be able to say
        play.Tap(Key.Enter);
        Assert.True(play.Clock.IsHeld);
        play.Advance(Advert);
        play.Tap(Key.Escape);
        Assert.InRange(health.Current, health.Max * 0.59f, health.Max * 0.65f);
        Assert.Equal((1, 0, false), (refused, PlayerInfoManager.Money, GameplayUtils.OnPause));
        Assert.True(play.World.Input.LocksCursor);                  // the mouse looks around again
    }

    /// <summary>
    /// Nobody offers him anything unasked while he is on an errand, but he hears of help with what has just run out. Only one key answers. Rounds are
    /// of no use to his fists.
    /// </summary>
    [Fact]
    public void AnOfferIsALineThatStopsNothingAndTakesOneKey()
    {
        using var stage = OpenInTheEvening();
        stage.Play.Advance(0.5f);
        GameEventManager.Instance.MarkedQwest = new([new ReachPointTask()]);
        stage.Player.Health.Set(1);
        stage.Play.Advance(2);
        Assert.Null(Offers.Offered);
        ((RangedWeapon)stage.Draw(WeaponSlotTypes.Additional)).AmmoContainer!.AmmoCount = 0;
        Offers.OfferAssistance(HelpfullAdsType.Ammo, null);
        foreach (var key in new[] { Key.Enter, Key.N, Key.Space, Key.W }) stage.Play.Tap(key);
        Assert.Equal((HelpfullAdsType.Ammo, false), (Offers.Offered?.HelpType(), GameplayUtils.OnPause));
        stage.Play.Tap(Key.Y);
        stage.Play.Tap(Key.Enter);                  // the answer that stands out is no
        Assert.Equal((null, false, false, false), (Offers.Offered, stage.Play.Clock.IsHeld, GameplayUtils.OnPause, Offers.IsReady));
    }

    /// <summary>The cinema shows one film a day, after dark, and nobody tells a newcomer.</summary>
    [Fact]
    public void HelpIsOfferedWhileAFilmRuns()
    {
        var calendar = new Calendar();
        using var stage = new HeroStage(calendar: calendar);
        var sky = stage.Play.World.Graphics.Sky;
        stage.Play.Advance(0.5f);
        sky.Night = 1;
        Assert.False(Offers.IsReady);
        calendar.GoOnToAnEveningOut(stage.Play.World);
        Assert.True(Offers.IsReady);
        sky.Night = 0;
        Assert.False(Offers.IsReady);
        sky.Night = 1;
        Adverts.Service!.ShowRewardedVideo();
        stage.Play.Advance(Advert);
        stage.Play.Tap(Key.Escape);
        Assert.False(Offers.IsReady);
        calendar.Now = calendar.Now.AddDays(1);
        Assert.True(Offers.IsReady);
    }

    [Fact]
    public void WhoDoesntAnswerIsLeftInPeace()
    {
        using var stage = OpenInTheEvening();
        List<bool> answers = [];
        stage.Play.Advance(0.5f);
        Offers.OfferAssistance(HelpfullAdsType.Ressurect, answers.Add);
        stage.Play.Advance(Offers.OfferLength - 0.5f);
        Assert.Empty(answers);
        stage.Play.Advance(1);
        Assert.Equal([false], answers);
        Assert.False(Offers.IsReady);
        stage.Player.Health.Set(1);
        stage.Play.Advance(3);
        Assert.Null(Offers.Offered);
    }

    /// <summary>Where the game stands still it is a question.</summary>
    [Fact]
    public void MoneyIsPaidForAnAdvertInAMenu()
    {
        using var stage = OpenInTheEvening();
        stage.Play.Advance(0.5f);
        GameplayUtils.PauseGame();
        Offers.OfferAssistance(HelpfullAdsType.FreeMoney, null);
        UniversalYesNoPanel.Instance.YesClick();
        stage.Play.Advance(Advert);
        Assert.Equal(0, PlayerInfoManager.Money);
        stage.Play.Tap(Key.Escape);
        Assert.Equal((2000, true), (PlayerInfoManager.Money, GameplayUtils.OnPause));
    }
}
