/*
 * Asks for a yes before cash or diamonds are spent on a car, a place, a part or an upgrade. The
 * constructor puts the sheet, both sums and their labels into garage.purchase, whose BuyNo and
 * ConfirmYes take the answers. Enabled only words the question; the amounts start empty and aren't
 * written in this class.
 */
using RooftopRedline.Engine.Ui;

namespace RooftopRedline.Content;

/// <summary>What one has, what it costs, and what is left.</summary>
public sealed class BuyQuestion : Ask
{
    readonly MainGarageManager garage;
    readonly Text heading = Heading(""), part = new("", TextStyle.Strong);

    public BuyQuestion(MainGarageManager garage) : base("Buy", 760, garage.purchase.BuyNo)
    {
        this.garage = garage;
        var purchase = garage.purchase;
        purchase.buyConfirmationParent = this;
        purchase.buyConfirmationPivot = Sheet;
        Sheet.Add(heading, part);
        // Each label is assigned within the call, so purchase holds the very object that stands in
        // the row.
        purchase.cashPriceConfirmationParent = Sum("money", Palette.Ochre, purchase.buyBankLabel = Amount(), purchase.buyPriceLabel = Amount(),
            purchase.buyRestLabel = Amount());
        purchase.diamondPriceConfirmationParent = Sum("diamond", Palette.Sea, purchase.diamondConfirmBankLabel = Amount(),
            purchase.diamondConfirmPriceLabel = Amount(), purchase.diamondConfirmRestLabel = Amount());
        Sheet.Add(purchase.cashPriceConfirmationParent, purchase.diamondPriceConfirmationParent);
        Answers(new Button("No", purchase.BuyNo), new Button("Yes, buy it", purchase.ConfirmYes));
    }

    protected override void Enabled()
    {
        // The order decides: a change that is being tried gives "Shall we?" on whatever page it
        // happens, then come the places, and what remains is taken for a car.
        heading.Value = garage.tuning.change != null || garage.page == GaragePage.Upgrade ? "Shall we?"
            : garage.page == GaragePage.Maps ? "Open it?" : $"Take the {garage.lineUp.scp.title} home?";
        // Only a ListChange has words to show here. For no change, or another kind, the cast gives
        // null, the text is empty and its line is hidden.
        part.Value = (garage.tuning.change as ListChange)?.Tried ?? "";
        part.IsShown = part.Value != "";
    }

    static Text Amount() => new("", TextStyle.SmallHeading);

    static Column Sum(string icon, Colour ink, Text bank, Text price, Text rest)
    {
        return new Column(14)
        {
            Line("You have", bank), Line("It costs", price), new Element().On(new Skin(0, Palette.Kerb)).High(3), Line("You keep", rest),
        };

        Row Line(string words, Text amount)
            => new Row(10) { new Text(words, TextStyle.SmallHeading, Palette.AsphaltLight), new Space(), new Icon(icon, 28, ink), amount }.High(40);
    }
}
