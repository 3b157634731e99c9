/*
 * Joins both icons and both amounts of one step into a single label whenever it is enabled; Trim
 * drops the delimiter that an empty gem icon leaves in front.
 */
using RooftopRedline.Engine.Ui;

namespace Game.Exchange.UI;

/// <summary>Says what one step takes and gives.</summary>
public sealed class ExchangeRateView : Component
{
    public required ExchangeConfig m_Config;
    public required Text m_Label;
    public string m_GemIconId = "", m_MoneyIconId = "", m_Delimer = " ";

    protected override void Enabled()
        => m_Label.Value = string.Join(m_Delimer, m_GemIconId, StringsUtility.FormatNumber(m_Config.currencyCount), "=", m_MoneyIconId,
            StringsUtility.FormatNumber(m_Config.rate)).Trim();
}
