using RooftopRedline.Engine.Ui;

namespace RooftopRedline.Content;

/// <summary>Where diamonds become money. One market is made and serves in every scene of the car game.</summary>
static class MarketTemplate
{
    const int Front = 20;                       // before every canvas of the drive

    static readonly (string Sign, string Words, int Diamonds, int Cash)[] offers =
        [("money", "Pocket money", 1, 600), ("gift", "A good month", 5, 3200), ("key", "Rent for a year", 12, 8000)];

    public static readonly Template Template = new("MenuObjects/MarketParent", Build);

    static SceneObject Build()
    {
        var (cash, diamonds) = (new Text("", TextStyle.Amount), new Text("", TextStyle.Amount));
        var shade = new Canvas("Shade", Front - 1) { new Element("Dark") { Catches = true }.On(new Skin(0, Palette.Black.Fade(0.5f))).Fill() };
        var question = new MarketQuestion("Confirmation", "Change diamonds?", "");
        var notEnough = new MarketQuestion("Not enough", "Not enough diamonds", "They lie on roofs, in quarries and where cars should not be.");
        var done = new MarketQuestion("Done", "It's yours", "The diamonds have a good home now.");
        var close = Button.Round("close");
        close.Key = Key.Escape;
        close.Add(new CloseMarketButton());
        var deals = new Grid(offers.Length, 20);
        var buttons = new List<Element> { close };
        var shops = new List<ShopManager1>();
        foreach (var (sign, words, price, gives) in offers)
        {
            var shop = new ShopManager1
            {
                requiredDiamond = price, cashToBuy = gives, cashLabel = cash, diamondLabel = diamonds, background = shade,
                confirmationParent = question, confirmationLabel = question.Words,
                notEnoughDiamondParent = notEnough, notEnoughDiamondPivot = notEnough.Sheet,
                transactionCompletedParent = done, transactionVortex = done.Sheet,
            };
            shops.Add(shop);
            buttons.Add(Deal(sign, words, price, gives, shop, () => question.Asker = notEnough.Asker = done.Asker = shop));
            deals.Add(buttons[^1]);
        }
        foreach (var shop in shops) shop.allButtons = [.. buttons];
        question.Answer(("NO", Button.Plain, static shop => shop.CloseConfirmation()), ("CHANGE", Button.Act, static shop =>
        {
            shop.Confirm();
            shop.TransactionCompleted();
        }));
        notEnough.Answer(("I'LL LOOK", Button.Act, static shop => shop.CloseNotEnoughDiamonds()));
        done.Answer(("GO ON", Button.Act, static shop => shop.ContinueButton()));

        var sheet = new Panel("Sheet")
        {
            new Drawer(Direction.Right, 1060, 36)
            {
                new Row(24)
                {
                    new Text("Market", TextStyle.Title), new Space(), new Price(cash), new Price(diamonds, isGems: true), close,
                },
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

    static Card Deal(string sign, string words, int price, int gives, ShopManager1 shop, Action choose)
    {
        var deal = new Card(words)
        {
            new Column(6)
            {
                new DrawnSign(sign, 132, Palette.Lemon), new Space(8), new Text(words, TextStyle.SmallHeading), new Price(gives), new Space(),
                new Price(price, isGems: true),
            }.Aligned(0, 0.5f).Padded(20, 24).Fill(),
            shop,
        }.High(322);
        deal.Clicked = _ =>
        {
            choose();
            shop.AskConfirmation();
        };
        return deal;
    }
}
