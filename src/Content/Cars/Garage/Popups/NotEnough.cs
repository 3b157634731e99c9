/*
 * Says how much is missing for what the player wanted, and lists ways to get it.
 * garage.market.wanted gives price and currency; Show compares them with the purse, writes the
 * texts and chooses between the ways to money and the way to diamonds, while ShowWays hides cards
 * that can't be used just now. Both run at the opening; later ShowWays runs in each frame, but
 * Show only when the saved purse differs from shown.
 */
using RooftopRedline.Engine.Ui;

namespace RooftopRedline.Content;

/// <summary>Sol says where money comes from, and where diamonds lie. Driving comes first; what can't be had isn't there.</summary>
public sealed class NotEnough : Ask
{
    const float Sign = 72;

    readonly MainGarageManager garage;
    readonly Neighbour sol = new("sol");
    readonly Text diamonds = Small(""), left = Small(""), onward = new("", TextStyle.Button);
    readonly Element toMoney, toDiamonds, till, film, evenings;
    readonly Lazy<string[]> inTheBay = new(static () => [.. DrivePlace.Read(DriveMap.Bay.Folder).Diamonds.Select(static it => it.diamondID)]);
    (int Cash, int Diamonds) shown;
    /// <summary>
    /// Set by Show together with the label of the onward button and read by GoOn, so the press does
    /// what the label says.
    /// </summary>
    bool canPay;

    public NotEnough(MainGarageManager garage) : base("Store", 900, garage.market.CloseMarket)
    {
        this.garage = garage;
        garage.market.StorePanel = this;
        Unasked = StartMenu.SecondPress;            // whoever buys by two quick presses didn't mean to leave
        var rewards = garage.rewards;
        film = Way(Neighbour.Portrait("captain_paz", Sign), "The film on the beach", Small($"{rewards.Rewardamounts[0]:N0} for whoever takes the last deckchair"),
            () => rewards.ButtonEvents("RewardedVideo1"));
        rewards.Rate = Way(Drawn("letter"), "The guest book", Small($"{rewards.Rewardamounts[0]:N0} for a line that I can read aloud"),
            () => rewards.ButtonEvents("RateTheGame"));
        // These labels have to exist before Series is called, because it puts them into its cards
        // at once.
        rewards.Rewardevideotextamount = [Small(""), Small(""), Small("")];
        evenings = new Grid(2, 16) { Series(0, "RewardedVideo2", rewards.Rewardamounts[2]), Series(1, "RewardedVideo3", rewards.Rewardamounts[3]) };
        till = Way(Neighbour.Portrait("two_sugars", Sign), "Two-Sugars' till", diamonds, garage.market.ChangeDiamonds);
        toMoney = new Column(16)
        {
            Way(Drawn("wheel"), "Win events", Small("Drive into a ring of light on the street, and be quicker than you thought"), Go),
            till, film, rewards.Rate, evenings,
        };
        toDiamonds = Way(Drawn("gems"), "Look around in Marisol Bay", left, Go);
        Sheet.Add(sol, new Space(12), toMoney, toDiamonds);
        // This button has no words of its own: onward is the label inside it, which Show rewrites.
        Answers(new Button("Later", garage.market.CloseMarket), new Button("", GoOn).With(onward).Named("Onward"));

        // The sums lie two places further on than the labels: place 0 goes with Rewardamounts[2],
        // place 1 with Rewardamounts[3].
        Element Series(int place, string name, int cash)
            => Way(Drawn("time"), $"{rewards.Rewardevideototallamount[place]} evenings out, {cash:N0}",
                rewards.Rewardevideotextamount[place], () => rewards.ButtonEvents(name));
    }

    static Text Small(string words) => new(words, TextStyle.Small, Palette.AsphaltLight);

    /// <summary>Back to what one can pay by now, or to where money is.</summary>
    void GoOn()
    {
        if (canPay) garage.market.CloseMarket();
        else Go();
    }

    void Go()
    {
        garage.market.CloseMarket();
        // Only a player who is short of money is sent to an event. For diamonds toMoney is hidden,
        // and it is a plain drive.
        if (toMoney.IsShown) garage.World.Add(new SceneObject("Way to an event") { new EventVisit() });
        garage.gate.FreeModeButton(GarageGate.CarGame);
    }

    protected override void Enabled()
    {
        garage.rewards.ShowAdvertCounts();
        garage.rewards.Rate.IsShown = Saved.Int(SavedKeys.RateTheGamePack) == 0 && !TimeManager.IsFirstDay;
        // ShowWays has to go first, as Ways looks at which cards are shown before it speaks of one
        // way or of several.
        ShowWays();
        Show();
    }

    /// <summary>Rewards may come while it is open.</summary>
    protected override void Frame()
    {
        ShowWays();
        if (Purse != shown) Show();
    }

    void ShowWays()
    {
        // Without an advert service the pattern doesn't match, and the card is hidden as if no
        // film were ready.
        film.IsShown = Adverts.Service is { IsRewardedVideoAvailable: true };
        evenings.IsShown = Adverts.Service is { IsInterstitialReady: true };
        till.IsShown = Purse.Diamonds > 0;
    }

    /// <summary>She promises no more than stands below.</summary>
    string Ways => film.IsShown || evenings.IsShown || till.IsShown || garage.rewards.Rate.IsShown
        ? "There are ways to more money. One of them is fun." : "There is a way to more money, and it is fun.";

    static (int Cash, int Diamonds) Purse => (Saved.Int(SavedKeys.Cash), Saved.Int(SavedKeys.Diamond));

    void Show()
    {
        shown = Purse;
        var (price, inDiamonds) = garage.market.wanted;
        // At a price of 5000 with 3200 in cash, 1800 are missing and canPay is false; with 5000 in
        // cash nothing is missing and the second case applies. A price of 0 means that nothing
        // particular was wanted. It has to be tested first, or an empty purse would already read
        // as "Now you can pay".
        int missing = price - (inDiamonds ? shown.Diamonds : shown.Cash);
        (sol.Heading.Value, sol.Words.Value) = (price, missing, inDiamonds) switch
        {
            (0, _, _) => ("More money", Ways),
            (_, <= 0, _) => ("Now you can pay", "What you wanted is still where you left it."),
            (_, _, true) => ($"{missing:N0} diamonds short", "Not the gems of the shops: these lie on roofs, in the river, and wherever no car should be."),
            _ => ($"{missing:N0} short", Ways),
        };
        canPay = price > 0 && missing <= 0;
        (toMoney.IsShown, toDiamonds.IsShown) = (!inDiamonds, inDiamonds);
        if (inDiamonds) left.Value = $"{inTheBay.Value.Count(static id => Saved.Int(SavedKeys.DiamondCollected(id)) == 0)} still lie there";
        onward.Value = canPay ? "Back to it" : inDiamonds ? "To the bay" : "To the events";
        diamonds.Value = $"He gives 600 or more for a diamond, and you have {shown.Diamonds:N0}";
    }

    static Picture Drawn(string sign) => new Picture("Signs/" + sign).Sized(Sign);

    static Element Way(Picture picture, string name, Text words, Action clicked)
    {
        var card = new Card(name) { Clicked = _ => clicked() }.Padded(18, 16);
        card.Add(new Row(24)
        {
            picture, new Column(4) { new Text(name, TextStyle.Strong), words }.Growing(), new Icon("right", 30),
        }.FullWidth());
        return card;
    }
}
