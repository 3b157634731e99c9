using RooftopRedline.Engine.Ui;

namespace Game.Tests;

public sealed class ExchangeTests
{
    static readonly PlayerInfoType gems = PlayerInfoType.Gems;

    /// <summary>A panel that is off until the test opens it.</summary>
    static ExtendedExchangeController Build(PlaySession play, ExchangeConfig rate)
    {
        play.World.Add(new SceneObject("Purse") { new PlayerInfoManager() });
        Button[] buttons = [.. Enumerable.Range(0, 4).Select(static _ => new Button("OK"))];
        Text[] words = [.. Enumerable.Range(0, 4).Select(static _ => new Text(""))];
        Element[] others = [.. Enumerable.Range(0, 3).Select(static _ => new Element("Other"))];
        var slider = new Slider(0, 1, 0) { Interval = 1 };
        var panel = new ExtendedExchangeController
        {
            m_Config = rate, m_ExchangeSlider = slider, m_ExchangeButton = buttons[0], m_ExtendedButton = buttons[1], m_PlusButton = buttons[2],
            m_MinusButton = buttons[3], m_InCurrencyLabel = words[0], m_OutCurrencyLabel = words[1], m_ProfitLabel = words[2],
            m_RemainigBonusOutCurrencyLabel = words[3], m_RemainigBalanceRect = others[0], m_GetVipButton = others[1], m_GetGemButton = others[2],
        };
        var page = new Element("Page") { slider, panel }.Hidden();
        page.Add(buttons);
        page.Add(words);
        page.Add(others);
        play.World.Add(new SceneObject("UI") { new Canvas { page } });
        return panel;
    }

    /// <summary>The purse tells the panel of the first change, and that moves its slider: he still gets all that he has paid for.</summary>
    [Fact]
    public void HeGetsWhatHePaysFor()
    {
        using var play = PlaySession.Open();
        var panel = Build(play, new(currencyCount: 10, rate: 1000));
        (PlayerInfoManager.Gems, PlayerInfoManager.Money, PlayerInfoManager.VipLevel) = (35, 0, 2);
        panel.Object.IsOn = true;
        for (int i = 0; i < 5; i++) panel.Increase();
        Assert.Equal(3, panel.m_ExchangeSlider.Value);
        panel.Exchange();
        Assert.Equal((5, 3600), (PlayerInfoManager.Gems, PlayerInfoManager.Money));
        Assert.False(panel.m_ExchangeButton.IsUsable);
    }

    /// <summary>One step too many still buys the thing; whoever goes further wants something else.</summary>
    [Theory]
    [InlineData(48, 0, true)]
    [InlineData(48, 1, true)]
    [InlineData(48, 2, false)]
    [InlineData(48, -1, false)]         // not enough any more
    [InlineData(20, 0, false)]          // they don't suffice, and Enter must not change them for nothing
    public void WhatIsMissingIsSetAndBoughtOnce(int owned, int moved, bool canBuy)
    {
        using var play = PlaySession.Open();
        var panel = Build(play, new(rate: 100));
        PlayerInfoManager.Instance.SetInfoValue(gems, owned);
        int bought = 0;
        panel.SetTargetCost(2450);
        panel.SetOnExchangeEvent(() => bought++);
        panel.Object.IsOn = true;
        panel.m_ExchangeSlider.Value += moved;
        Assert.Equal(canBuy, panel.m_ExtendedButton.IsShown);
        if (owned < 25) Assert.Equal(0, panel.m_ExchangeSlider.Value);
        if (!canBuy) return;
        Assert.Equal(25 + moved, panel.m_ExchangeSlider.Value);
        panel.Exchange();
        panel.DoOnExchangeEvent();
        panel.DoOnExchangeEvent();
        Assert.Equal((1, (25 + moved) * 100), (bought, PlayerInfoManager.Money));
    }
}
