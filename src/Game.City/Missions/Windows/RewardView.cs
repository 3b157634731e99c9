/*
 * Shows one row of the start window's reward list, built anew for each reward.
 */
using RooftopRedline.Engine.Ui;

namespace Game.Mission.UI;

/// <summary>One thing that a mission pays.</summary>
public sealed class RewardView : Component
{
    public required Icon m_Icon;
    public required Text m_Label;

    /// <summary>
    /// Changes the sign only and keeps the colour that the icon has.
    /// </summary>
    public void SetIcon(string sign) => m_Icon.Sign = sign;

    public void SetIcon(string sign, Colour colour)
    {
        SetIcon(sign);
        m_Icon.Ink = colour;
    }

    public void SetLabel(string text) => m_Label.Value = text;
}
