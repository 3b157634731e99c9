using RooftopRedline.Engine.Ui;

namespace RooftopRedline.Content;

/// <summary>Gems for money. Who has none reads where money lies.</summary>
sealed class ExchangePopup : ShopPopup
{
    static readonly ExchangeConfig rate = new(currencyCount: 1, rate: 100);

    readonly Element exchange, advice;

    public ExchangePopup() : base("Exchange")
    {
        var (gems, money, bonus) = (new Text("", TextStyle.Heading), new Text("", TextStyle.Heading), new Text("", TextStyle.Strong, Palette.Teal));
        var slider = new Slider(0, 1, 0) { Interval = 1 };
        var (swap, buy) = (new Button("EXCHANGE"), new Button("EXCHANGE AND BUY") { Look = Button.Act });
        Controller = new()
        {
            m_Config = rate, m_ExchangeSlider = slider, m_InCurrencyLabel = gems, m_OutCurrencyLabel = money, m_RemainigBonusOutCurrencyLabel = bonus,
            m_ExchangeButton = swap, m_ExtendedButton = buy,
        };
        swap.Clickable(() => Finish(Controller.Exchange));
        buy.Clickable(() => Finish(Controller.ExchangeAndGoOn), Key.B);
        exchange = new Column(26)
        {
            new Text("Not enough money", TextStyle.Heading),
            new Row(16)
            {
                new Icon("gem", 38, Palette.Sea),
                gems,
                new Icon("right", 32, Palette.Pavement),
                new Icon("money", 38, Palette.Ochre),
                money,
                bonus,
            },
            slider,
            new Row(18) { swap, buy }.Aligned(1, 0.5f).Named("Buttons"),
            Controller,
        }.On(Skin.Floating).Padded(52, 44).Wide(760).Centre();
        advice = new Column(26)
        {
            new Text("Not enough money", TextStyle.Heading),
            new Text($"Look where nobody looks. Whatever glitters on a roof, by the water or behind a corner is worth {CollectionPickup.Worth:N0}.")
            {
                IsParagraph = true,
            },
            new Row { new Button("I'LL LOOK", () => IsShown = false) }.Aligned(1, 0.5f),
        }.On(Skin.Floating).Padded(52, 44).Wide(760).Centre().Named("Advice");
        Add(exchange, advice);
    }

    public ExtendedExchangeController Controller { get; }

    protected override void Enabled()
    {
        base.Enabled();
        exchange.IsShown = PlayerInfoManager.Gems > 0;
        advice.IsShown = !exchange.IsShown;
    }

    void Finish(Action exchange)
    {
        exchange();
        IsShown = false;
        ShopManager.Instance!.UpdateInfo();
    }
}
