/*
 * One row of the skin panel, whose bar places a value between the stat's least and greatest bonus.
 */
using RooftopRedline.Engine.Ui;

namespace Game.UI;

/// <summary>What clothes add to one stat.</summary>
public sealed class StatView : Component
{
    public required Icon m_Icon;
    public required Text m_NameLabel;
    public required Gauge m_Slider;

    public void Show(StatIcon stat, float value)
    {
        m_Icon.Sign = stat.Icon;
        m_NameLabel.Value = stat.ShowedName.ToUpperInvariant();
        // From 10 to 50, a value of 20 gives 10 / 40 = 0.25.
        m_Slider.Share = (value - stat.StatMinBonusValue) / (stat.StatMaxBonusValue - stat.StatMinBonusValue);
    }
}
