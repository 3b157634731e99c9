using RooftopRedline.Engine.Ui;

namespace RooftopRedline.Content;

/// <summary>For whoever has more money than patience: the hero's next level.</summary>
sealed class LevelPopup : StepsPopup
{
    public LevelPopup(Action? close = null) : base("Level", new("amparo", "An afternoon with me", "I ran it for sixty years. You may have a week of that, if you listen."), "Learn it", isGems: false, "Nobody has ever learnt more.", close)
    {
        var view = new LevelViewController
        {
            m_ExpCost = 7,                          // less than in a lesson: nobody shall pay more for all of it at once
            m_VipRaisePanel = Cards, m_VipMaxPanel = Highest, m_UpgradeButton = Upgrade, m_UpgradeCostLabel = Price,
            m_CurrentVipView = Here, m_NextVipView = Next, m_AfterNextVipView = Later, m_GameItemViewObject = Sign,
        };
        (Next.m_ExpBonusLabel.Value, Next.m_ExpBonusLabel.Ink) = ("A point for your skills", Palette.AsphaltLight);
        Upgrade.Clicked = _ => view.Upgrade();
        Add(view);
    }
}
