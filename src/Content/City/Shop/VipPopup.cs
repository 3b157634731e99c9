using RooftopRedline.Engine.Ui;

namespace RooftopRedline.Content;

/// <summary>Where one becomes a better customer.</summary>
sealed class VipPopup : StepsPopup
{
    public VipPopup() : base("Vip", "crown", "VIP", "UPGRADE", isGems: true, "You have a key. Nobody gets further than that.",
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
