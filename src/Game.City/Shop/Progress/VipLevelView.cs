using RooftopRedline.Engine.Ui;

namespace Game.UI;

/// <summary>One level of membership and what it brings.</summary>
public sealed class VipLevelView : Component
{
    public required Element Card, m_UnlockedItemsHolder, m_UnlockedItemsContent;
    public required Text m_VipLevelLabel, m_MoneyBonusLabel, m_ExpBonusLabel;
}
