/*
 * Lays out the bar at the top: back button, title and help on the left, purse, market and settings
 * on the right. The constructor hands the labels and buttons to garage.bar, while Frame fits
 * colours, wording and visibility to the page that is open. It reads that state anew each time, so
 * other code need not tell the bar about a change of page.
 */
using RooftopRedline.Engine.Ui;

namespace RooftopRedline.Content;

/// <summary>Where one is, what one owns, and the way out.</summary>
public sealed class TopBar : Row
{
    readonly MainGarageManager garage;
    readonly Element left, right, purse, ofCity;
    /// <summary>
    /// Both are written in Frame. Diamonds read their own stored number, and the cash label is only
    /// handed to garage.bar.
    /// </summary>
    readonly Text gems = new("", TextStyle.Amount), whatFor = new("", TextStyle.Hint);

    public TopBar(MainGarageManager garage) : base(24)
    {
        this.garage = garage;
        this.High(64).Top(48).FullWidth(56, 56);
        var bar = garage.bar;
        bar.upBarParent = this;
        bar.mainTitleLabel = new Text("GARAGE", TextStyle.Heading);
        bar.cashLabel1 = new Text("0", TextStyle.Amount);
        bar.settingsButton = Button.Round("settings", garage.settings.OpenSettings);
        bar.openMarketButton = Button.Round("talk", garage.market.OpenMarket);         // Sol knows ways to money
        // Two back buttons with the same action; the second starts hidden, and both are left to
        // garage.bar.
        bar.topLeftButtonsParent = Button.Round("back", garage.StepBack);
        bar.backButtonObject = Button.Round("back", garage.StepBack).Named("Leave").Hidden();
        left = new Row(16) { bar.topLeftButtonsParent, bar.backButtonObject, bar.mainTitleLabel, HelpButton.Build(garage) };
        Add(left, new Space());
        ofCity = new Row(10) { new Icon("gem", 34, Palette.Rose), gems, new Text("gems, for the city", TextStyle.Hint) };
        purse = new Row(28)
        {
            new Row(10) { new Icon("money", 34, Palette.Amber), bar.cashLabel1 },
            new Row(10) { new Icon("diamond", 34, Palette.Sky), new SavedAmount(SavedKeys.Diamond), whatFor },
            ofCity,
        }.On(Skin.Glass).Padded(24, 0).High(64);
        Add(right = new Row(24) { purse, bar.openMarketButton, bar.settingsButton });
    }

    protected override void Frame()
    {
        // Needs the maps page to have been built, since its constructor sets this field. The page
        // is white, so the bar turns to black ink and drops its glass there.
        bool isOnPaper = garage.maps.mapsMenuParent.IsShown;
        Ink = isOnPaper ? Palette.Black : Palette.Pure;
        purse.Skin = isOnPaper ? null : Skin.Glass;
        // Asking where to drive counts as the first page too.
        bool isFirst = garage.page is GaragePage.Start or GaragePage.Drive;
        ofCity.IsShown = isFirst;                              // whoever chooses a game sees what both have brought him
        whatFor.Value = isFirst ? "diamonds, for cars" : "diamonds";
        // Gems are fetched only while they can be seen.
        if (isFirst) gems.Write($"{PlayerInfoManager.Gems:N0}");
        left.IsShown = !isFirst;         // the first page has its own words
        right.IsShown = !garage.tuning.IsAtWorkbench;          // panels beside the car show the purse themselves
    }
}
