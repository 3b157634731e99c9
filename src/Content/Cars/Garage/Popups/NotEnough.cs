using RooftopRedline.Engine.Ui;

namespace RooftopRedline.Content;

/// <summary>Where money comes from.</summary>
public sealed class NotEnough : Ask
{
    readonly MainGarageManager garage;
    readonly Text heading = Heading(""), advice = Words(""), diamonds = Small("");
    readonly Element videoWay, adverts;

    public NotEnough(MainGarageManager garage) : base("Store", 900, garage.CloseMarket)
    {
        this.garage = garage;
        garage.StorePanel = this;
        videoWay = Way("money", "Watch something short", Small($"{garage.Rewardamounts[0]:N0} for it"), () => garage.ButtonEvents("RewardedVideo1"));
        Sheet.Add(heading, advice, new Space(12));
        Sheet.Add(Way("clock", "Win events", Small("Drive into a gate on the street, bet, and be quicker than you thought"), Go));
        Sheet.Add(Way("gems", "Change diamonds", diamonds, garage.ChangeDiamonds), videoWay);
        garage.Rate = Way("word", "Tell others", Small($"{garage.Rewardamounts[0]:N0} for a word in the store"),
            () => garage.ButtonEvents("RateTheGame"));
        Sheet.Add(garage.Rate);
        garage.Rewardevideotextamount = [Small(""), Small(""), Small("")];
        adverts = new Grid(2, 16) { Series(0, "RewardedVideo2", garage.Rewardamounts[2]), Series(1, "RewardedVideo3", garage.Rewardamounts[3]) };
        Sheet.Add(adverts);
        Answers(new Button("LATER", garage.CloseMarket), new Button("TO THE EVENTS", Go));

        Element Series(int place, string name, int cash)
            => Way("time", $"{garage.Rewardevideototallamount[place]} adverts, {cash:N0}",
                garage.Rewardevideotextamount[place], () => garage.ButtonEvents(name));
    }

    static Text Small(string words) => new(words, TextStyle.Small, Palette.AsphaltLight);

    void Go()
    {
        garage.CloseMarket();
        garage.FreeModeButton("Freeroam");
    }

    protected override void Enabled()
    {
        bool wantsCar = garage.currentMenu == "Garage" && garage.carLockedParent.IsActive, wantsDiamonds = wantsCar && garage.scp.diamondPrice;
        int missing = garage.currentPrice - Saved.Int(wantsDiamonds ? SavedKeys.Diamond : SavedKeys.Cash);
        bool wantsAnything = missing > 0 && (wantsCar || garage.currentMenu == "Maps");
        heading.Value = !wantsAnything ? "More money" : wantsDiamonds ? $"{missing:N0} diamonds short" : $"{missing:N0} short";
        advice.Value = wantsDiamonds
            ? "They lie on roofs, in the river, and wherever no car should be." : "There are ways to more money. One of them is fun.";
        garage.ShowAdvertCounts();
        garage.Rate.IsShown = Saved.Int(SavedKeys.RateTheGamePack) == 0;
        diamonds.Value = $"Each is worth 600 or more, and you have {Saved.Int(SavedKeys.Diamond):N0}";
    }

    protected override void Frame()
    {
        videoWay.IsShown = Adverts.Service is { IsRewardedVideoAvailable: true };
        adverts.IsShown = Adverts.Service is { IsInterstitialReady: true };
    }

    static Element Way(string sign, string name, Text words, Action clicked)
    {
        var card = new Card(name) { Clicked = _ => clicked() }.Padded(18, 16);
        card.Add(new Row(24)
        {
            new Picture("Signs/" + sign).Sized(72), new Column(4) { new Text(name, TextStyle.Strong), words }.Growing(), new Icon("right", 30),
        }.FullWidth());
        return card;
    }
}
