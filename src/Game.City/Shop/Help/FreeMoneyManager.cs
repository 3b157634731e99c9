using RooftopRedline.Engine.Ui;

namespace Game.GlobalComponent;

/// <summary>Sits beside a button that brings money or gems for an advert, and offers it only while there is one to watch.</summary>
public sealed class FreeMoneyManager : Component
{
    public bool ByGems;
    public bool HideOnDeactivate = true;            // or it stays and can't be pressed
    public required Button MoneyButton;

    HelpfullAdsType Kind => ByGems ? HelpfullAdsType.FreeGems : HelpfullAdsType.FreeMoney;

    protected override void Created() => MoneyButton.Clicked = _ => ButtonClick();

    protected override void Enabled() => SlowUpdate();
    protected override void Frame() => SlowUpdate();

    public void ButtonClick() => HelpfullAdsManager.Instance?.OfferAssistance(Kind, null);

    void SlowUpdate()
    {
        bool isReady = HelpfullAdsManager.Instance is { IsReady: true };
        if (HideOnDeactivate) MoneyButton.IsShown = isReady;
        else MoneyButton.IsUsable = isReady;
    }
}
