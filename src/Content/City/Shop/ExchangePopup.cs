/*
 * Lets the player change gems for money on a slider, and buy in the same step. The constructor
 * makes the labels, slider and buttons, hands them to an ExtendedExchangeController and then lays
 * the same objects out, so what the controller writes appears in the popup. Clicks go through
 * Finish, which closes the money panel after the exchange. Each frame settles which of the two
 * exchange buttons answers to Enter.
 */
using Game.Exchange.UI;
using RooftopRedline.Engine.Ui;

namespace RooftopRedline.Content;

/// <summary>The till of Two-Sugars, who gives money for gems.</summary>
sealed class ExchangePopup : ShopPopup
{
    static readonly TextStyle large = new(64, Weight.Bold, 1.1f, -0.03f);
    /// <summary>
    /// The same object goes to the controller and to the ExchangeRateView, so the price on show and
    /// the one used for changing can't drift apart.
    /// </summary>
    static readonly ExchangeConfig rate = new(currencyCount: 1, rate: 100);

    readonly Neighbour sugars = new("two_sugars");
    readonly Button swap, buy;
    readonly KeyCap enter = new(Key.Enter);

    public ExchangePopup() : base("Exchange", static () => Shop.ActivateMoneyPanel(false))
    {
        var (gems, money, bonus) = (new Text("", large), new Text("", large), new Text("", TextStyle.Strong, Palette.Teal));
        var (left, worth) = (new Text("", TextStyle.Small, Palette.AsphaltLight), new Text("", TextStyle.SmallStrong));
        var (slider, less, more) = (new Slider(0, 1, 0) { Interval = 1 }, Button.Round("minus"), Button.Round("plus"));
        (swap, buy) = (new Button("Change them").With(enter),
            new Button("Change and buy") { Look = Button.Act, Key = Key.Enter }.With(new KeyCap(Key.Enter)));
        var getGems = new Button("Where do they come from?", static () => Shop.ActivateGemsPanel(true));
        var becomeVip = new Text("Regulars get more", TextStyle.SmallStrong, Palette.Ochre).Clickable(static () => Shop.ActivateVipPanel(true));
        // The controller gets this element as well as the label in it, so the label has to stay
        // its child.
        var leaves = new Element("Leaves") { left.Centre() };
        Controller = new()
        {
            m_Config = rate, m_ExchangeSlider = slider, m_PlusButton = more, m_MinusButton = less, m_ExchangeButton = swap, m_ExtendedButton = buy,
            m_InCurrencyLabel = gems, m_OutCurrencyLabel = money, m_RemainigBonusOutCurrencyLabel = bonus,
            m_ProfitLabel = left, m_RemainigBalanceRect = leaves, m_ProfitLabelFormat = "Then you have gems: {g}, money: {m}",
            m_GetVipButton = becomeVip, m_GetGemButton = getGems,
        };
        (less.Clicked, more.Clicked) = (_ => Controller.Decrease(), _ => Controller.Increase());
        // Controller is looked up on the click, and Finish gets the method itself, not its result:
        // the exchange has to run before the panel closes.
        swap.Clicked = _ => Finish(Controller.Exchange);
        buy.Clicked = _ => Finish(ExchangeAndBuy);

        Add(new Column
        {
            sugars,
            new Space(20),
            new Row(10) { new Icon("gem", 24, Palette.Rose), worth, new Icon("money", 24, Palette.Ochre), new Space(14), becomeVip },
            new Space(34),
            new Row(36)
            {
                new Row(14) { new Icon("gem", 60, Palette.Rose), gems },
                new Icon("right", 40, Palette.Pavement),
                new Row(14) { new Icon("money", 60, Palette.Ochre), money, bonus },
            }.Aligned(0.5f, 0.5f),
            new Element("Then") { leaves.Fill() }.High(44),
            new Row(26) { less, slider.Growing(), more },
            new Space(40),
            new Row(18) { getGems, swap, buy }.Aligned(1, 0.5f).Named("Buttons"),
            new ExchangeRateView { m_Config = rate, m_Label = worth },
            Controller,
        }.On(Skin.Floating).Padded(56, 48).Wide(820).Centre());
        StartsAt = slider;
    }

    public ExtendedExchangeController Controller { get; }

    static ShopManager Shop => ShopManager.Instance!;

    /// <summary>
    /// Missing above zero means that a purchase fell short: 250 gives "250 money short". At zero or
    /// below he only offers his trade.
    /// </summary>
    protected override void Enabled()
    {
        base.Enabled();
        (sugars.Heading.Value, sugars.Words.Value) = Shop.Missing > 0
            ? ($"{Shop.Missing:N0} money short", "Happens to everybody. Any gems in your pocket?")
            : ("Gems for money", "A good price. My wife says too good. On the radio as well.");
    }

    /// <summary>Enter does the most that can be done.</summary>
    protected override void Frame()
    {
        // Only one button may hold Enter. While buy is shown, swap turns plain and loses both key
        // and key cap; once buy is hidden, swap takes them over.
        enter.IsShown = !buy.IsShown;
        (swap.Look, swap.Key) = buy.IsShown ? (Button.Plain, Key.None) : (Button.Act, Key.Enter);
    }

    /// <summary>
    /// The exchange comes first, so that whatever the event sets off finds it done.
    /// </summary>
    void ExchangeAndBuy()
    {
        Controller.Exchange();
        Controller.DoOnExchangeEvent();
    }

    /// <summary>
    /// If the exchange throws, the panel stays open.
    /// </summary>
    static void Finish(Action exchange)
    {
        exchange();
        Shop.ActivateMoneyPanel(false);
    }
}
