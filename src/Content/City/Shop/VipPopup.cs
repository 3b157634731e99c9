using RooftopRedline.Engine.Ui;

namespace RooftopRedline.Content;

/// <summary>Where one becomes a regular.</summary>
sealed class VipPopup : StepsPopup
{
    public VipPopup() : base("Vip", new("rosalba", "A chair at my table", "The card on it says VIP. Very impatient people. They hear first who pays well."), "Sit down", isGems: true, "You have a key. Nobody gets further than that.",
        static () => ShopManager.Instance!.ActivateVipPanel(false))
    {
        var view = new VipViewController
        {
            m_VipsGameItems = Memberships.Numbers, m_VipRaisePanel = Cards,
            m_VipMaxPanel = Highest, m_UpgradeButton = Upgrade, m_UpgradeCostLabel = Price,
            m_CurrentVipView = Here, m_NextVipView = Next, m_AfterNextVipView = Later, m_GameItemViewObject = Sign,
        };
        Upgrade.Clicked = _ => view.Upgrade();
        Add(view);
    }
}
