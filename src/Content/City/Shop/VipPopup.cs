/*
 * Fills the three-step sheet of StepsPopup with the VIP levels. The base makes the cards, the
 * price and the button, and a VipViewController is handed these same elements to work on. The
 * host's words are renewed by Greet, whenever the popup is enabled and after each press of
 * Upgrade.
 */
using RooftopRedline.Engine.Ui;

namespace RooftopRedline.Content;

/// <summary>Where one becomes a regular.</summary>
sealed class VipPopup : StepsPopup
{
    readonly Neighbour rosalba;

    public VipPopup() : this(new("rosalba", "A chair at my table")) { }

    /// <summary>
    /// A second constructor, because the same Neighbour must go to the base and also be kept for
    /// Greet.
    /// </summary>
    VipPopup(Neighbour rosalba) : base("Vip", rosalba, "Sit down", isGems: true, "You have a key. Nobody gets further than that.",
        static () => ShopManager.Instance!.ActivateVipPanel(false))
    {
        this.rosalba = rosalba;
        var view = new VipViewController
        {
            m_VipsGameItems = Memberships.Numbers, m_VipRaisePanel = Cards,
            m_VipMaxPanel = Highest, m_UpgradeButton = Upgrade, m_UpgradeCostLabel = Price,
            m_CurrentVipView = Here, m_NextVipView = Next, m_AfterNextVipView = Later, m_GameItemViewObject = Sign,
        };
        Upgrade.Clicked = _ =>
        {
            // Upgrade comes first, as Greet reads the level that it may have changed.
            view.Upgrade();
            Greet();
        };
        Add(view);
    }

    protected override void Enabled()
    {
        base.Enabled();
        Greet();
    }

    void Greet()
    {
        // The level is the index into Numbers, so level 0 needs an entry there too, and each
        // number must belong to an item.
        var he = ItemsManager.Instance.GetItem(Memberships.Numbers[PlayerInfoManager.VipLevel])!.ShopVariables;
        rosalba.Words.Value = $"The card on it says VIP. Very impatient people. You: {he.Name}. {he.Description}";
    }
}
