/*
 * Shows the hero's level and the next two as cards, with the price of the next one. SetupViews
 * redraws them when the panel is enabled and when the amount of the paying currency changes.
 * Upgrade takes the price and hands the matching experience to LevelManager. At the highest level
 * m_VipMaxPanel replaces the offer, and Upgrade does nothing.
 */
using System.Globalization;
using RooftopRedline.Engine.Ui;

namespace Game.UI;

/// <summary>Sells the hero's next level: the whole way there, whatever he has gone of it already.</summary>
public sealed class LevelViewController : Component
{
    public bool m_InGemCost;                                // or in money
    public int m_ExpCost = 10;                              // for a point of experience
    public required Element m_VipRaisePanel, m_VipMaxPanel;
    public required Button m_UpgradeButton;
    public required Text m_UpgradeCostLabel;
    public required VipLevelView m_CurrentVipView, m_NextVipView, m_AfterNextVipView;
    public required Template m_GameItemViewObject;          // the sign of a thing that can be bought from then on

    const int MostSigns = 5;

    static PlayerInfoManager Wallet => PlayerInfoManager.Instance;
    static int Highest => Wallet.GetMaxValue(PlayerInfoType.LvL);

    /// <summary>
    /// Enabled and Disabled both ask for this, so m_InGemCost has to stay the same between them, or
    /// the listener would be taken from the other currency.
    /// </summary>
    PlayerInfoType Currency => m_InGemCost ? PlayerInfoType.Gems : PlayerInfoType.Money;
    /// <summary>
    /// With 200 experience for the next level and 10 for a point, it comes to 2000.
    /// </summary>
    int Cost => LevelManager.Instance!.ExpForNextLevel * m_ExpCost;
    bool CanBuyUpgarde => Wallet.GetInfoValue(Currency) >= Cost;

    protected override void Enabled()
    {
        SetupViews();
        Wallet.AddOnValueChangedEvent(Currency, Changed);
    }

    protected override void Disabled() => Wallet.RemoveOnValueChangedEvent(Currency, Changed);

    void Changed(int amount) => SetupViews();

    public void SetupViews()
    {
        int level = PlayerInfoManager.Level;
        m_VipMaxPanel.IsShown = level == Highest;
        m_VipRaisePanel.IsShown = m_UpgradeButton.IsShown = level < Highest;
        if (level == Highest) return;
        m_UpgradeCostLabel.Value = StringsUtility.FormatNumber(Cost);
        m_UpgradeButton.IsUsable = CanBuyUpgarde;
        Fill(m_CurrentVipView, level);
        Fill(m_NextVipView, level + 1);
        m_NextVipView.m_MoneyBonusLabel.Value = "SP: <color=orange>+1</color>";
        m_AfterNextVipView.Card.IsShown = level + 2 <= Highest;
        if (level + 2 <= Highest) Fill(m_AfterNextVipView, level + 2);
    }

    void Fill(VipLevelView view, int level)
    {
        view.m_VipLevelLabel.Value = level.ToString(CultureInfo.InvariantCulture);
        // Level 1 lists nothing: playerLvl is 1 unless set otherwise, so things without a demand
        // of their own would all count as new there.
        view.ShowUnlocked(terms => level > 1 && terms.playerLvl == level, m_GameItemViewObject, MostSigns);
    }

    /// <summary>What he had learnt already counts towards the level after that.</summary>
    public void Upgrade()
    {
        if (PlayerInfoManager.Level == Highest || !CanBuyUpgarde) return;
        int experience = LevelManager.Instance!.ExpForNextLevel;
        // Cost is worked out at each reading, so it is charged before the added experience can
        // change the level.
        Wallet.ChangeInfoValue(Currency, -Cost, useVipMultipler: false);
        LevelManager.Instance.AddExperience(experience, useVIPmult: false);
        Wallet.SaveAllInfoValues();
        SetupViews();
    }
}
