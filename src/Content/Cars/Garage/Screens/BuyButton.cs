using RooftopRedline.Engine.Ui;

namespace RooftopRedline.Content;

/// <summary>Stands where one drives off, as long as the car isn't one's own.</summary>
public sealed class BuyButton : Element
{
    public readonly Button Button;

    readonly CarRoster roster;
    readonly Text missing = new("", TextStyle.Strong);

    public BuyButton(MainGarageManager garage) : base("Buy")
    {
        roster = garage.roster;
        garage.lineUp.CarShown += () => IsShown = roster.carLockedParent.IsShown;
        this.Hidden();
        (roster.priceLabel, roster.diamondPriceLabel) = (new("", TextStyle.Button), new("", TextStyle.Button));
        roster.cashPriceParent = new Row(8) { new Icon("money", 26), roster.priceLabel };
        roster.diamondPriceParent = new Row(8) { new Icon("diamond", 26), roster.diamondPriceLabel };
        Button = new Button("Buy", roster.BuyCar) { Look = Engine.Ui.Button.Act }
            .With(roster.cashPriceParent, roster.diamondPriceParent, missing, new KeyCap(Key.Enter));
        Add(Button);
    }

    /// <summary>It can be pressed all the same, and leads to where money is.</summary>
    protected override void Frame()
    {
        Button.Look = roster.CanPay ? Engine.Ui.Button.Act : Engine.Ui.Button.Plain;
        missing.IsShown = !roster.CanPay;
        missing.Write($"{roster.Missing:N0} short");
    }
}

