using RooftopRedline.Engine.Ui;

namespace RooftopRedline.Content;

/// <summary>Where one becomes a better customer: this level, the next, and the one after.</summary>
sealed class VipPopup : ShopPopup
{
    static readonly TextStyle number = new(84, Weight.Bold, 1, -0.03f);

    public VipPopup() : base("Vip", static () => ShopManager.Instance!.ActivateVipPanel(false))
    {
        var (now, next, later) = (Level("Now", Palette.Pavement), Level("Next", Palette.Amber), Level("Later", Palette.Pavement));
        var price = new Text("", TextStyle.Button);
        var upgrade = new Button("UPGRADE") { Look = Button.Act }.With(new Row(8) { new Icon("gem", 29), price });
        var highest = new Text("You have a key. Nobody gets further than that.", ink: Palette.AsphaltLight);
        var cards = new Row(20) { now.Card, next.Card, later.Card }.Aligned(0, 0);
        var view = new VipViewController
        {
            m_VipsGameItems = Memberships.Numbers, m_VipRaisePanel = cards,
            m_VipMaxPanel = highest, m_UpgradeButton = upgrade, m_UpgradeCostLabel = price,
            m_CurrentVipView = now, m_NextVipView = next, m_AfterNextVipView = later,
            m_GameItemViewObject = new("Unlocked", static () => new Icon("", 34).Object),
        };
        upgrade.Clickable(view.Upgrade, Key.B);
        Add(new Column(28) { new Text("VIP", TextStyle.Heading), cards, highest, upgrade, view }.On(Skin.Floating).Padded(52, 44).Centre());
    }

    static VipLevelView Level(string when, Colour ink)
    {
        var (level, money, experience, signs)
            = (new Text("", number, ink), new Text("", TextStyle.SmallStrong), new Text("", TextStyle.SmallStrong), new Grid(6, 8));
        var unlocked = new Column(10) { new Text("You can buy", TextStyle.Small, Palette.Pavement), signs };
        return new()
        {
            m_VipLevelLabel = level, m_MoneyBonusLabel = money, m_ExpBonusLabel = experience,
            m_UnlockedItemsHolder = unlocked, m_UnlockedItemsContent = signs,
            Card = new Column(8) { new Text(when, TextStyle.Small, Palette.Pavement), level, money, experience, new Space(8), unlocked }
                .On(Skin.Tag with { Radius = 26 }).In(Palette.Pure).Padded(30, 24).Sized(320, 330),
        };
    }
}
