using RooftopRedline.Engine.Ui;

namespace RooftopRedline.Content;

/// <summary>Sells the next step of a ladder: where one stands, what comes next, and what after that.</summary>
abstract class StepsPopup : ShopPopup
{
    const float Broad = 330, Gap = 20, Width = Broad * 3 + Gap * 2 + 56 * 2;

    static readonly TextStyle number = new(84, Weight.Bold, 1, -0.03f);

    protected static readonly Template Sign = new("Unlocked", static () => new Icon("", 34).Object);

    protected readonly VipLevelView Here = StepOf("Now", Palette.Pavement, Palette.Black), Next = StepOf("Next", Palette.Amber, Palette.Charcoal),
        Later = StepOf("Later", Palette.Pavement, Palette.Black);
    protected readonly Text Price = new("", TextStyle.Button);
    protected readonly Button Upgrade;
    protected readonly Element Cards, Highest;

    /// <param name="bought">What the button says.</param>
    /// <param name="highest">What those hear who have got to the top.</param>
    protected StepsPopup(string name, string sign, string title, string bought, bool isGems, string highest, Action? close = null) : base(name, close)
    {
        close ??= () => IsShown = false;
        Upgrade = new Button(bought, icon: sign) { Look = Button.Act, Key = Key.Enter }
            .With(new Row(8) { new Icon(isGems ? "gem" : "money", 29), Price }, new KeyCap(Key.Enter)).Named("Upgrade");
        Highest = new Text(highest, ink: Palette.AsphaltLight);
        Cards = new Row(Gap) { Here.Card, Next.Card, Later.Card }.Aligned(0, 0);
        Add(new Column(32)
        {
            new Row(18) { new Icon(sign, 58, Palette.Ochre), new Text(title, TextStyle.Title), new Space(), new Wallet() },
            Cards, Highest, new Row(18) { new Button("LATER", close).With(new KeyCap(Key.Escape)), Upgrade }.Aligned(1, 0.5f),
        }.On(Skin.Floating with { Radius = 40 }).Padded(56, 48).Wide(Width).Centre().Named("Sheet"));
    }

    static VipLevelView StepOf(string when, Colour ink, Colour ground)
    {
        var (level, money, experience, signs)
            = (new Text("", number, ink), new Text("", TextStyle.Strong), new Text("", TextStyle.Strong), new Grid(6, 8));
        var unlocked = new Column(10) { new Text("You can buy", TextStyle.Small, Palette.Pavement), signs }.FullWidth();
        return new()
        {
            m_VipLevelLabel = level, m_MoneyBonusLabel = money, m_ExpBonusLabel = experience,
            m_UnlockedItemsHolder = unlocked, m_UnlockedItemsContent = signs,
            Card = new Column(6) { new Text(when, TextStyle.Small, Palette.Pavement), level, money, experience, new Space(), unlocked }
                .On(new Skin(26, ground)).In(Palette.Pure).Padded(30, 24).Sized(Broad, 360),
        };
    }
}
