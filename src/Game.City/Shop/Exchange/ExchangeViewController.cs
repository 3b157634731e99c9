/*
 * Lets the player pick a number of steps on a slider and swaps one wallet currency for another at
 * that size. A moved slider goes through OnSliderValueChanged, which sets the processor and then
 * redraws; a changed wallet only redraws. The labels and Exchange read their amounts from the
 * processor, so it has to be set whenever the slider is. Enabled subscribes to the wallet and
 * Disabled takes that back, while the slider's handler is attached once, in Created.
 */
using RooftopRedline.Engine.Ui;

namespace Game.Exchange;

/// <summary>Turns one currency into another, as many steps as the player sets.</summary>
public class ExchangeViewController : Component
{
    public required ExchangeConfig m_Config;
    public PlayerInfoType m_InCurrencyType = PlayerInfoType.Gems, m_OutCurrencyType = PlayerInfoType.Money;
    public required Slider m_ExchangeSlider;                        // counts steps
    public required Button m_ExchangeButton, m_PlusButton, m_MinusButton;
    public required Text m_InCurrencyLabel, m_OutCurrencyLabel;     // what is taken and given
    public required Text m_ProfitLabel;                             // what he has then
    public required Element m_RemainigBalanceRect;                  // around it
    public string m_ProfitLabelFormat = "{gem}  {g} {down}  {money}  {m} {up}";
    public required Text m_RemainigBonusOutCurrencyLabel;           // what his membership adds
    public required Element m_GetVipButton, m_GetGemButton;         // for those who lack them

    ExchangeCurrency? m_Processor;

    protected ExchangeCurrency Processor => m_Processor ??= new(m_Config);

    static PlayerInfoManager Wallet => PlayerInfoManager.Instance;

    protected virtual bool NeedsGems => Wallet.GetInfoValue(m_InCurrencyType) <= 0;
    /// <summary>
    /// Whole steps that the purse can pay: 25 gems at 10 a step make 2, and the other 5 stay where
    /// they are.
    /// </summary>
    protected int Most => Processor.StepsIn(Wallet.GetInfoValue(m_InCurrencyType));

    PlayerInfoType[] Watched => [m_InCurrencyType, m_OutCurrencyType, PlayerInfoType.VipLvL];

    protected override void Created() => m_ExchangeSlider.Changed += OnSliderValueChanged;

    protected override void Enabled()
    {
        foreach (var type in Watched) Wallet.AddOnValueChangedEvent(type, WalletChanged);
        Reset();
    }

    protected override void Disabled()
    {
        foreach (var type in Watched) Wallet.RemoveOnValueChangedEvent(type, WalletChanged);
    }

    void WalletChanged(int amount) => UpdateViews();

    public void Reset() => SetSteps(0);

    protected void SetSteps(int steps)
    {
        m_ExchangeSlider.SetRange(0, Most);
        m_ExchangeSlider.Show(steps);
        // Called by hand with the slider's own value, so the processor and the labels follow
        // whether or not Show raises Changed.
        OnSliderValueChanged(m_ExchangeSlider.Value);
    }

    protected virtual void OnSliderValueChanged(float value)
    {
        // Steps become currency here and SetCurrency divides them back: 3 steps at 10 are 30,
        // which count as 3 again.
        Processor.SetCurrency((int)value * Processor.GetStepCurrency());
        UpdateViews();
    }

    void UpdateViews()
    {
        int most = Most, steps = (int)m_ExchangeSlider.Value, taken = Processor.GetCurrency(), given = Processor.GetExchangeCurrency();
        m_ExchangeSlider.SetRange(0, most);
        m_ExchangeSlider.IsUsable = most > 0;
        (m_PlusButton.IsUsable, m_MinusButton.IsUsable) = (steps < most, steps > 0);
        m_ExchangeButton.IsUsable = m_RemainigBalanceRect.IsShown = given > 0;
        m_InCurrencyLabel.Value = StringsUtility.FormatNumber(taken);
        m_OutCurrencyLabel.Value = StringsUtility.FormatNumber(given);
        // Only {g} and {m} are filled in; the other signs reach the label as they are. A purse of
        // 50 gems and 1000 money, with 30 taken and 300 given, shows 20 and 1300. The membership
        // bonus isn't in that sum but has its own label.
        m_ProfitLabel.Value = m_ProfitLabelFormat
            .Replace("{g}", StringsUtility.FormatNumber(Wallet.GetInfoValue(m_InCurrencyType) - taken))
            .Replace("{m}", StringsUtility.FormatNumber(Wallet.GetInfoValue(m_OutCurrencyType) + given));

        bool isMember = PlayerInfoManager.VipLevel > 0;
        m_RemainigBonusOutCurrencyLabel.IsShown = isMember;
        m_RemainigBonusOutCurrencyLabel.Value = "+" + StringsUtility.FormatNumber(Wallet.GetVipAmount(m_OutCurrencyType, given));
        m_GetVipButton.IsShown = !isMember;
        m_GetGemButton.IsShown = NeedsGems;
    }

    // ---- its buttons -----------------------------------------------------------------------------------------------------

    public void Increase() => m_ExchangeSlider.Value++;
    public void Decrease() => m_ExchangeSlider.Value--;

    /// <summary>The first change of the purse shortens the slider, and that would change what is given for it.</summary>
    public void Exchange()
    {
        var (taken, given) = (Processor.GetCurrency(), Processor.GetExchangeCurrency());
        Wallet.ChangeInfoValue(m_InCurrencyType, -taken, useVipMultipler: false);
        // The multiplier applies to the gain alone; the price above is taken without it.
        Wallet.ChangeInfoValue(m_OutCurrencyType, given, useVipMultipler: true);
        Wallet.SaveAllInfoValues();
        Reset();
    }
}
