using RooftopRedline.Engine.Ui;

namespace RooftopRedline.Content;

/// <summary>Stands where one drives off, as long as the car isn't one's own.</summary>
public sealed class BuyButton : Element
{
    public readonly Button Button;

    public BuyButton(MainGarageManager garage) : base("Buy")
    {
        garage.CarShown += () => IsShown = garage.carLockedParent.IsShown;
        this.Hidden();
        (garage.priceLabel, garage.diamondPriceLabel) = (new("", TextStyle.Button), new("", TextStyle.Button));
        garage.cashPriceParent = new Row(8) { new Icon("money", 26), garage.priceLabel };
        garage.diamondPriceParent = new Row(8) { new Icon("gem", 26), garage.diamondPriceLabel };
        Button = new Button("BUY", garage.BuyCar) { Look = Engine.Ui.Button.Act }.With(garage.cashPriceParent,
            garage.diamondPriceParent, new KeyCap(Key.Enter));
        Add(Button);
    }}
