using RooftopRedline.Engine.Ui;

namespace RooftopRedline.Content;

/// <summary>Where money comes from.</summary>
public sealed class NotEnough : Ask
{
    readonly MainGarageManager garage;
    readonly Text heading = Heading("");
    readonly Element video;

    public NotEnough(MainGarageManager garage) : base("Store", 900, garage.CloseMarket)
    {
        this.garage = garage;
        garage.StorePanel = this;
        Sheet.Add(heading, Words("There are ways to more money. One of them is fun."), new Space(12));
        var drive = Way("clock", "Win events", "Drive into a gate on the street, bet, and be quicker than you thought", Go);
        video = Way("money", "Watch something short", $"{garage.Rewardamounts[0]:N0} for it", () => garage.ButtonEvents("RewardedVideo1"));
        Sheet.Add(drive, video);
        Answers(new Button("LATER", garage.CloseMarket), new Button("TO THE EVENTS", Go));
    }

    void Go()
    {
        garage.CloseMarket();
        garage.FreeModeButton("Freeroam");
    }

    protected override void Enabled()
    {
        bool wantsCar = garage.currentMenu == "Garage" && garage.carLockedParent.IsActive;
        int missing = garage.currentPrice - Saved.Int(wantsCar && garage.scp.diamondPrice ? SavedKeys.Diamond : SavedKeys.Cash);
        heading.Value = missing > 0 && (wantsCar || garage.currentMenu == "Maps") ? $"{missing:N0} short" : "More money";
    }

    protected override void Frame() => video.IsShown = Adverts.Service is { IsRewardedVideoAvailable: true };

    static Element Way(string sign, string name, string words, Action clicked)
    {
        var card = new Card(name) { Clicked = _ => clicked() }.Padded(18, 16);
        card.Add(new Row(24)
        {
            new Picture("Signs/" + sign).Sized(72),
            new Column(4) { new Text(name, TextStyle.Strong), new Text(words, TextStyle.Small, Palette.AsphaltLight) }.Growing(),
            new Icon("right", 30),
        }.FullWidth());
        return card;
    }
}
