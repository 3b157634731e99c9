/*
 * Builds the scene object in which diamonds are changed for money: a sheet with one card for each
 * offer, and three question panels over it. Each card carries its own ShopManager1, while the
 * panels, the two amount labels and the shade are shared between the offers. A click on a card
 * first makes its shop the Asker of all three panels, then has that shop ask for confirmation. The
 * answer buttons look up Asker only when they are pressed, so one set of panels serves whichever
 * offer was clicked last.
 */
using RooftopRedline.Engine.Ui;

namespace RooftopRedline.Content;

/// <summary>Two-Sugars' till, where diamonds become money. One is made and serves in every scene of the car game.</summary>
static class MarketTemplate
{
    const int Front = 20;                       // before every canvas of the drive

    /// <summary>
    /// The larger the offer, the more a diamond brings: 600 / 1 = 600, 3200 / 5 = 640, 8000 / 12 =
    /// about 667. A row added here gets its card and its shop from the loop in Build.
    /// </summary>
    static readonly (string Words, int Diamonds, int Cash)[] offers =
        [("Pocket money", 1, 600), ("A good month", 5, 3200), ("Rent for a year", 12, 8000)];

    public static readonly Template Template = new("MenuObjects/MarketParent", Build);

    static SceneObject Build()
    {
        var (cash, diamonds) = (new Text("", TextStyle.Amount), new Text("", TextStyle.Amount));
        var shade = new Canvas("Shade", Front - 1) { new Element("Dark") { Catches = true }.On(new Skin(0, Palette.Black.Fade(0.5f))).Fill() };
        var question = new MarketQuestion("Confirmation", "Shall we?", "");
        var notEnough = new MarketQuestion("Not enough", "I count fewer", "They lie on roofs, in quarries and where cars should not be.");
        var done = new MarketQuestion("Done", "A pleasure", "They have a good home now. In a biscuit tin.");
        var close = Button.Round("close");
        close.Key = Key.Escape;
        close.Add(new CloseMarketButton());
        var deals = new Column(14);
        // The close button goes in first, so the cards begin at index 1; sheet.StartsAt below
        // counts on that.
        var buttons = new List<Element> { close };
        var shops = new List<ShopManager1>();
        foreach (var (words, price, gives) in offers)
        {
            var shop = new ShopManager1
            {
                requiredDiamond = price, cashToBuy = gives, cashLabel = cash, diamondLabel = diamonds, background = shade,
                confirmationParent = question, confirmationLabel = question.Words,
                notEnoughDiamondParent = notEnough, notEnoughDiamondPivot = notEnough.Sheet,
                transactionCompletedParent = done, transactionVortex = done.Sheet,
            };
            shops.Add(shop);
            // Each turn of the loop has its own shop variable, so each card's action keeps the
            // shop it was made with.
            buttons.Add(Deal(words, price, gives, shop, () => question.Asker = notEnough.Asker = done.Asker = shop));
            deals.Add(buttons[^1]);
        }
        // Waits until the loop is over, because each shop needs all four buttons, also those of
        // the offers made after it.
        foreach (var shop in shops) shop.allButtons = [.. buttons];
        // The order matters: "No" comes first and so is what going back does, while "Change them"
        // comes last and is where the panel starts.
        question.Answer(("No", Button.Plain, static shop => shop.CloseConfirmation()), ("Change them", Button.Act, static shop =>
        {
            shop.Confirm();
            shop.TransactionCompleted();
        }));
        // With a single answer it is first and last at once, so Escape and Enter do the same.
        notEnough.Answer(("I'll look", Button.Act, static shop => shop.CloseNotEnoughDiamonds()));
        done.Answer(("Thank you", Button.Act, static shop => shop.ContinueButton()));

        var sheet = new Panel("Sheet")
        {
            new Drawer(Direction.Right, 1060, 36)
            {
                new Row(24)
                {
                    new Space(), new Price(cash), new Price(diamonds, isDiamonds: true), close,
                },
                new Neighbour("two_sugars", "What have you found?", "I give money for diamonds. I don't ask which roof."), new Space(16),
                new NoDiamonds(), deals,
                new Space(),
                new Hints { { Key.Enter, "Take it" }, { Key.Escape, "Back" } },
            }.Padded(64, 48),
            new FreeCursor(),
        };
        sheet.StartsAt = buttons[1];
        return new SceneObject("Market")
        {
            new MarketParent(),
            shade,
            new Canvas("Market", Front)
            {
                sheet, question, notEnough, done,
            },
        };
    }

    static Card Deal(string words, int price, int gives, ShopManager1 shop, Action choose)
    {
        var deal = new Card(words)
        {
            new Row(24)
            {
                new Price(price, isDiamonds: true).Wide(90), new Icon("right", 26, Palette.Pavement), new Price(gives).Wide(150),
                new Text(words, ink: Palette.AsphaltLight),
            }.Padded(32, 0).Fill(),
            shop,
        }.High(84);
        // choose has to run before the shop asks: otherwise the answers would go to the offer
        // clicked before, or to null on the first click.
        deal.Clicked = _ =>
        {
            choose();
            shop.AskConfirmation();
        };
        return deal;
    }
}
