using RooftopRedline.Engine.Ui;

namespace RooftopRedline.Content;

/// <summary>Sells the next step of a ladder: where one stands, what comes next, and what after that.</summary>
abstract class StepsPopup : ShopPopup
{
    const float Broad = 330, Gap = 20, Width = Broad * 3 + Gap * 2 + 56 * 2;

    static readonly TextStyle number = new(84, Weight.Bold, 1, -0.03f);

    static readonly Skin raised = Skin.Card with { Edge = (Palette.Red, 8), Shadow = new(14, 15, 0.22f) };

    protected static readonly Template Sign = new("Unlocked", static () => new Icon("", 34).Object);

    protected readonly VipLevelView Here = StepOf("Now", Palette.AsphaltLight), Next = StepOf("Next", Palette.Ochre, isNext: true),
        Later = StepOf("Later", Palette.AsphaltLight);
    protected readonly Text Price = new("", TextStyle.Button);
    protected readonly Button Upgrade;
    protected readonly Element Cards, Highest;

    /// <param name="host">Whose business it is.</param>
    /// <param name="bought">What the button says.</param>
    /// <param name="highest">What those hear who have got to the top.</param>
    protected StepsPopup(string name, Neighbour host, string bought, bool isGems, string highest, Action? close = null) : base(name, close)
    {
        close ??= () => IsShown = false;
        Upgrade = new Button(bought) { Look = Button.Act, Key = Key.Enter }
            .With(new Row(8) { new Icon(isGems ? "gem" : "money", 29), Price }, new KeyCap(Key.Enter)).Named("Upgrade");
        Highest = new Text(highest, ink: Palette.AsphaltLight);
        Cards = new Row(Gap) { Here.Card, Next.Card, Later.Card }.Aligned(0, 0);
        Add(new Column(32)
        {
            new Row(18) { host.Growing(), new Wallet() }.Aligned(0, 1),
            Cards, Highest, new Row(18) { new Button("Later", close).With(new KeyCap(Key.Escape)), Upgrade }.Aligned(1, 0.5f),
        }.On(Skin.Floating).Padded(56, 48).Wide(Width).Centre().Named("Sheet"));
    }

    /// <summary>Paper, like the days of the gifts. The step that one can take lies higher, on the red line.</summary>
    static VipLevelView StepOf(string when, Colour ink, bool isNext = false)
    {
        var (level, money, experience, signs)
            = (new Text("", number, ink), new Text("", TextStyle.Strong), new Text("", TextStyle.Strong), new Grid(6, 8));
        var unlocked = new Column(10) { new Text("You can buy", TextStyle.Small, Palette.AsphaltLight), signs }.FullWidth();
        return new()
        {
            m_VipLevelLabel = level, m_MoneyBonusLabel = money, m_ExpBonusLabel = experience,
            m_UnlockedItemsHolder = unlocked, m_UnlockedItemsContent = signs,
            Card = new Column(6) { new Text(when, TextStyle.Small, Palette.AsphaltLight), level, money, experience, new Space(), unlocked }
                .On(isNext ? raised : Skin.Card).In(Palette.Black).Padded(30, 24).Sized(Broad, 360),
        };
    }
}
