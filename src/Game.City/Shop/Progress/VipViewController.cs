/*
 * Sells membership levels as shop items, one for each step, and shows the present level beside the
 * next two with their bonuses. SetupViews redraws the cards, the price and the button when the
 * panel is enabled and when gems or money change. Upgrade buys the item that Next finds through
 * ShopManager, then redraws. At the highest level m_VipMaxPanel replaces the offer.
 */
using System.Globalization;
using RooftopRedline.Engine.Ui;

namespace Game.UI;

/// <summary>Sells the next level of membership.</summary>
public sealed class VipViewController : Component
{
    public required int[] m_VipsGameItems;                  // by the level that they bring
    public required Element m_VipRaisePanel, m_VipMaxPanel;
    public required Button m_UpgradeButton;
    public required Text m_UpgradeCostLabel;
    public required VipLevelView m_CurrentVipView, m_NextVipView, m_AfterNextVipView;
    public required Template m_GameItemViewObject;          // the sign of a thing that can be bought from then on

    static PlayerInfoManager Wallet => PlayerInfoManager.Instance;
    static int Highest => Wallet.GetMaxValue(PlayerInfoType.VipLvL);

    /// <summary>
    /// The index stops at Highest, so m_VipsGameItems needs entries up to that one: with Highest 5,
    /// level 2 gives entry 3, and level 5 gives entry 5, not 6. Each entry read must be the ID of
    /// an existing item.
    /// </summary>
    GameItem Next => ItemsManager.Instance.GetItem(m_VipsGameItems[Math.Min(PlayerInfoManager.VipLevel + 1, Highest)])!;

    protected override void Enabled()
    {
        SetupViews();
        // Both are watched, because an item's gemPrice decides which of the two it costs.
        Wallet.AddOnValueChangedEvent(PlayerInfoType.Gems, Changed);
        Wallet.AddOnValueChangedEvent(PlayerInfoType.Money, Changed);
    }

    protected override void Disabled()
    {
        Wallet.RemoveOnValueChangedEvent(PlayerInfoType.Gems, Changed);
        Wallet.RemoveOnValueChangedEvent(PlayerInfoType.Money, Changed);
    }

    void Changed(int amount) => SetupViews();

    public void SetupViews()
    {
        int vip = PlayerInfoManager.VipLevel;
        m_VipMaxPanel.IsShown = vip == Highest;
        m_VipRaisePanel.IsShown = m_UpgradeButton.IsShown = vip < Highest;
        if (vip == Highest) return;
        m_UpgradeCostLabel.Value = StringsUtility.FormatNumber(Next.ShopVariables.price);
        m_UpgradeButton.IsUsable = ShopManager.Instance!.EnoughMoneyToBuyItem(Next);
        FillVipView(m_CurrentVipView, vip);
        FillVipView(m_NextVipView, vip + 1);
        // One step below the highest there is a next level but none after it, so the third card
        // goes.
        m_AfterNextVipView.Card.IsShown = vip + 2 <= Highest;
        if (vip + 2 <= Highest) FillVipView(m_AfterNextVipView, vip + 2);
    }

    void FillVipView(VipLevelView view, int level)
    {
        view.m_VipLevelLabel.Value = level.ToString(CultureInfo.InvariantCulture);
        view.m_MoneyBonusLabel.Value = Bonus("MONEY", PlayerInfoType.Money);
        view.m_ExpBonusLabel.Value = Bonus("EXP", PlayerInfoType.Experience);
        // VipLvl is 0 for things that ask for no membership, so level 0 lists nothing rather than
        // all of those.
        view.ShowUnlocked(terms => level > 0 && terms.VipLvl == level, m_GameItemViewObject);

        string Bonus(string what, PlayerInfoType type)
            => $"{what} BONUS: <color=orange>+{Wallet.GetVipMult(type, level).ToString("G7", CultureInfo.InvariantCulture)}%</color>";
    }

    public void Upgrade()
    {
        if (PlayerInfoManager.VipLevel == Highest || !ShopManager.Instance!.EnoughMoneyToBuyItem(Next)) return;
        ShopManager.Instance.Buy(Next);
        SetupViews();
    }
}
