using RooftopRedline.Engine.Ui;

namespace RooftopRedline.Content;

static class ShopButtons
{
    /// <summary>"Buy" for the chosen thing, or the sign of something that goes with it; how many of it, and the price.</summary>
    public static BuyButtonView Buy(string words = "")
    {
        var (sign, currency, amount, price)
            = (new Icon("", 30), new Icon("money", 29), new Text("", TextStyle.Button), new Text("", TextStyle.Button));
        var button = new Button(words) { Look = Button.Act }.Named(words == "" ? "More" : "Buy").Hidden();
        if (words == "") button.With(sign);
        var enter = new KeyCap(Key.Enter).Hidden();
        button.With(amount, new Row(8) { currency, price }, enter);
        button.Add(new WhileStoodOn(enter));
        var view = new BuyButtonView { m_Button = button, m_Icon = sign, m_CurrencyIcon = currency, m_StackLabel = amount, m_PriceLabel = price };
        button.Add(view);
        return view;
    }
}
