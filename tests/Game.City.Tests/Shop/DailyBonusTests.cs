namespace Game.Tests;

public sealed class DailyBonusTests
{
    static bool IsOffered(HeroStage stage)
    {
        stage.Play.Advance(4);
        return stage.Play.World.Find("UI/Canvas/Daily bonus") != null;
    }

    /// <summary>The row goes on where he left it, and begins anew after its last gift.</summary>
    [Fact]
    public void EachDayOnWhichHeComesBringsOneGift()
    {
        var calendar = new Calendar();
        using var stage = new HeroStage(calendar: calendar);
        BaseProfile.StoreValue(5, "BonusIndex");
        stage.Play.Restart();
        (int Days, int Money, int Gems)[] visits = [(0, 1400, 1), (0, 0, 0), (3, 2000, 4), (-1, 0, 0), (2, 400, 0),
            (400, 300, 0), (-400, 0, 0), (1, 0, 2)];              // a clock that was a year ahead costs one day
        foreach (var (days, money, gems) in visits)
        {
            calendar.Now = calendar.Now.AddDays(days);
            stage.Play.Restart();
            var (oldMoney, oldGems) = (PlayerInfoManager.Money, PlayerInfoManager.Gems);
            Assert.Equal(money + gems > 0, IsOffered(stage));
            Assert.Equal(money + gems > 0, GameplayUtils.OnPause);
            if (money + gems > 0) stage.Play.Tap(Key.Enter);
            Assert.Equal((money, gems, false), (PlayerInfoManager.Money - oldMoney, PlayerInfoManager.Gems - oldGems, GameplayUtils.OnPause));
        }
    }

    /// <summary>Nothing stops him any more, not even where he stands still: he takes it when he likes.</summary>
    [Fact]
    public void WhoeverLeapsAboutFromTheBeginningAsksForItLater()
    {
        using var stage = new HeroStage(calendar: new Calendar());
        stage.Play.Hold(Key.W);
        for (int leap = 0; leap < 3; leap++)
        {
            stage.Play.Hold(Key.Space);
            stage.Play.Advance(0.4f);
            stage.Play.Release(Key.Space);
            stage.Play.Advance(1.4f);
            Assert.False(GameplayUtils.OnPause);
        }
        stage.Play.Release(Key.W);
        stage.Play.Advance(6);
        Assert.False(GameplayUtils.OnPause);
        stage.Play.Tap(Key.Y);
        stage.Play.Advance(1);
        Assert.True(GameplayUtils.OnPause);
        stage.Play.Tap(Key.Enter);
        Assert.Equal((400, false), (PlayerInfoManager.Money, GameplayUtils.OnPause));
    }

    /// <summary>The line that told him of it had gone, and its button led to a page that knew nothing of it.</summary>
    [Fact]
    public void WhatHeHasntTakenWaitsOnThePageOfQuests()
    {
        using var stage = new HeroStage(calendar: new Calendar());
        var (play, pad) = (stage.Play, new PadPlayer(stage.Play));
        play.Hold(Key.W);
        play.Advance(4);
        play.Release(Key.W);
        play.AdvanceUntil(() => play.Find<DailyBonusesManager>().Offered != null, atMost: 10);
        play.AdvanceUntil(() => play.Find<DailyBonusesManager>().Offered == null, atMost: 12);
        play.Advance(1);
        pad.Press(PadButtons.Right, 0.8f);
        pad.Choose("Gift", 1);
        pad.Press(PadButtons.South, 0.5f);
        Assert.Equal((400, false), (PlayerInfoManager.Money, GameplayUtils.OnPause));
        Assert.Null(play.Find<DailyBonusesManager>().Left);
    }

    /// <summary>Tomorrow's was on offer a moment later, on a card that nothing closed.</summary>
    [Fact]
    public void WhoeverHasTakenItIsOfferedNoOther()
    {
        using var stage = new HeroStage(calendar: new Calendar());
        Assert.True(IsOffered(stage));
        stage.Play.Tap(Key.Enter);
        for (int second = 0; second < 20; second++)
        {
            stage.Play.Advance(1);
            Assert.Null(stage.Play.Find<DailyBonusesManager>().Offered);
        }
        stage.Play.Find<DailyBonusesManager>().ShowBonusesPanel();
        stage.Play.Advance(1);
        stage.Play.Tap(Key.Enter);
        Assert.Equal((400, false), (PlayerInfoManager.Money, GameplayUtils.OnPause));
    }

    /// <summary>The press with which he means to leap off isn't an answer.</summary>
    [Fact]
    public void NoPressThatWasMeantForALeapTakesIt()
    {
        using var stage = new HeroStage(calendar: new Calendar());
        var pad = new PadPlayer(stage.Play);
        while (!GameplayUtils.OnPause) pad.Rest(0.05f);
        pad.Press(PadButtons.South, 0.5f);
        Assert.Equal((0, true), (PlayerInfoManager.Money, GameplayUtils.OnPause));
        pad.Rest(0.2f);
        pad.Press(PadButtons.South);
        Assert.Equal((400, false), (PlayerInfoManager.Money, GameplayUtils.OnPause));
    }

    /// <summary>Neither who runs on as it comes up nor who pushes a stick afterwards loses the answer.</summary>
    [Fact]
    public void KeysStayOnWhatTakesIt()
    {
        using var stage = new HeroStage(calendar: new Calendar());
        stage.Play.AdvanceUntil(static () => GameplayUtils.OnPause, atMost: 6);
        var at = stage.Play.World.Screen.Focused;
        Assert.IsType<RooftopRedline.Engine.Ui.Button>(at);
        stage.Play.Hold(Key.D);
        stage.Play.Advance(1.5f);
        Assert.Same(at, stage.Play.World.Screen.Focused);
        stage.Play.Release(Key.D);
        stage.Play.Tap(Key.D);
        Assert.Same(at, stage.Play.World.Screen.Focused);
        stage.Play.Tap(Key.Enter);
        Assert.Equal(400, PlayerInfoManager.Money);
    }

    [Fact]
    public void WhoClosesItHasItToo()
    {
        using var stage = new HeroStage(calendar: new Calendar());
        Assert.True(IsOffered(stage));
        stage.Play.Tap(Key.Escape);
        Assert.Equal((400, false), (PlayerInfoManager.Money, GameplayUtils.OnPause));
    }
}
