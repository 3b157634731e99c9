using RooftopRedline.Engine.Ui;

namespace Game.IAP;

/// <summary>One way to gems: what it brings and the button for it. Some pay only after several films.</summary>
public sealed class InAppView : Component
{
    public string datasavestring = "";                      // under which films are counted
    public int RewardAmount, Requiredamount;
    public Text? Rewardamounteext, Requiredamounttext;      // for those that count
    public Action? OnBuyClick;
    public required Text m_CountLabel;
    public required Icon m_Icon;
    public required Button m_BuyButton;
    public PresentationUIComponent? m_Presenter;            // how the row comes in

    int Counted => World.Store.GetInt(datasavestring);

    protected override void Started()
    {
        m_BuyButton.Clicked = _ => BuyClick();
        Rewardamounteext?.Value = $"X!{RewardAmount}";
        ShowCount();
    }

    public void SetActivationDelay(float value) => m_Presenter?.SetActivationDelay(value);
    public void SetCount(string text) => m_CountLabel.Value = text;
    public void SetIcon(string sign) => m_Icon.Sign = sign;

    /// <summary>What can't be had isn't there.</summary>
    public void SetInteractable(bool value) => Object.IsOn = m_BuyButton.IsUsable = value;

    public void BuyClick() => OnBuyClick.Raise();

    /// <summary>Another film; the last one pays.</summary>
    public void Rewardamount1()
    {
        if (Adverts.Service is not { IsRewardedVideoAvailable: true } adverts) return;
        adverts.ShowRewardedVideo();
        World.Store.Set(datasavestring, Counted + 1);
        if (Counted >= Requiredamount)
        {
            PlayerInfoManager.Gems += RewardAmount;
            World.Store.Delete(datasavestring);
        }
        ShowCount();
    }

    void ShowCount() => Requiredamounttext?.Value = $"{Counted}/{Requiredamount}";
}
