using RooftopRedline.Engine.Ui;

namespace Game.Exchange;

/// <summary>Turns gems into money, step by step. When something is too dear, it is set to what is missing, and buys it in the same go.</summary>
public sealed class ExtendedExchangeController : Component
{
    public required ExchangeConfig m_Config;
    public PlayerInfoType m_InCurrencyType = PlayerInfoType.Gems, m_OutCurrencyType = PlayerInfoType.Money;
    public required Slider m_ExchangeSlider;                // counts steps
    public required Text m_InCurrencyLabel, m_OutCurrencyLabel, m_RemainigBonusOutCurrencyLabel;
    public required Button m_ExchangeButton, m_ExtendedButton;

    int m_targetCost, m_targetSliderValue;
    Action? onExchangeEvent;

    static PlayerInfoManager Wallet => PlayerInfoManager.Instance;

    int Steps => (int)m_ExchangeSlider.Value;
    int Most => Wallet.GetInfoValue(m_InCurrencyType) / m_Config.currencyCount;

    /// <summary>What is missing, and what shall be done once it is there. Said before the panel opens.</summary>
    public void SetTarget(int cost, Action onExchange) => (m_targetCost, onExchangeEvent) = (cost, onExchange);

    protected override void Created() => m_ExchangeSlider.Changed += _ => OnSliderValueChanged();

    protected override void Enabled()
    {
        m_targetSliderValue = (int)Math.Ceiling((decimal)m_targetCost / m_Config.rate);
        m_ExtendedButton.IsShown = onExchangeEvent != null && m_targetSliderValue <= Most;
        m_ExchangeSlider.SetRange(0, Most);
        m_ExchangeSlider.IsUsable = Most > 0;
        m_ExchangeSlider.Show(m_ExtendedButton.IsShown ? m_targetSliderValue : 0);
        UpdateViews();
    }

    protected override void Disabled() => (m_targetCost, onExchangeEvent) = (0, null);

    /// <summary>One step more than is missing will do, too.</summary>
    void OnSliderValueChanged()
    {
        if (Steps < m_targetSliderValue || Steps > m_targetSliderValue + 1) m_ExtendedButton.IsShown = false;
        UpdateViews();
    }

    void UpdateViews()
    {
        int given = Steps * m_Config.rate;
        m_ExchangeButton.IsUsable = given > 0;
        m_InCurrencyLabel.Value = StringsUtility.FormatNumber(Steps * m_Config.currencyCount);
        m_OutCurrencyLabel.Value = StringsUtility.FormatNumber(given);
        m_RemainigBonusOutCurrencyLabel.IsShown = PlayerInfoManager.VipLevel > 0;
        m_RemainigBonusOutCurrencyLabel.Value = "+" + StringsUtility.FormatNumber(Wallet.GetVipAmount(m_OutCurrencyType, given));
    }

    public void Exchange()
    {
        int steps = Steps;
        Wallet.ChangeInfoValue(m_InCurrencyType, -steps * m_Config.currencyCount, useVipMultipler: false);
        Wallet.ChangeInfoValue(m_OutCurrencyType, steps * m_Config.rate, useVipMultipler: true);
        Wallet.SaveAllInfoValues();
    }

    public void ExchangeAndGoOn()
    {
        var goOn = onExchangeEvent;
        Exchange();
        goOn?.Invoke();
    }
}
