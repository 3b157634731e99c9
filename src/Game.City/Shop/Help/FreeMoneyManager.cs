using RooftopRedline.Engine.Ui;

namespace Game.GlobalComponent;

/// <summary>Sits beside a button that brings money or gems for an advert, and shows it only while there is one to watch.</summary>
public sealed class FreeMoneyManager : Component
{
    public bool ByGems;
    public required Button MoneyButton;

    HelpfullAdsType Kind => ByGems ? HelpfullAdsType.FreeGems : HelpfullAdsType.FreeMoney;

    protected override void Created() => MoneyButton.Clicked = _ => ButtonClick();

    protected override void Enabled() => SlowUpdate();
    protected override void Frame() => SlowUpdate();

    public void ButtonClick() => HelpfullAdsManager.Instance?.OfferAssistance(Kind, null);

    void SlowUpdate() => MoneyButton.IsShown = HelpfullAdsManager.Instance is { IsReady: true };
}
