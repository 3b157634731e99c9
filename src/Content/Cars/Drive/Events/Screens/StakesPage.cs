/*
 * Shows an event's course, prize and stake before the start. The constructor builds the page once
 * and shares its labels and buttons with menu.Offer, and Enabled fits them to the current event
 * each time. From here one starts, leaves, goes to the market for cash, or watches a film instead
 * of paying.
 */
using RooftopRedline.Engine.Ui;

namespace RooftopRedline.Content;

/// <summary>The course, what there is to win and to lose, and the last chance to think again.</summary>
sealed class StakesPage : Poster
{
    static readonly TextStyle amount = new(44, Weight.Bold, 1.2f, -0.02f);

    readonly MenuController menu;
    readonly CourseSketch sketch;
    readonly Text name = new("", new TextStyle(56, Weight.Bold, 1.1f, -0.035f)) { Side = 0.5f };
    readonly Text goal = new("", ink: Palette.AsphaltLight) { Side = 0.5f, IsParagraph = true };
    readonly Text broke = new("", TextStyle.Strong, Palette.Red) { Side = 0.5f };
    readonly Element stake, waiver, change;

    /// <summary>
    /// The sketch is needed twice, by the base as the picture at the head and by Enabled to draw
    /// in. It is therefore made here and handed to the private constructor.
    /// </summary>
    public StakesPage(MenuController menu) : this(menu, new CourseSketch().Fill(30, 22, 30, 22)) { }

    StakesPage(MenuController menu, CourseSketch sketch) : base("Stakes", Palette.Sky, sketch, width: 800, head: 280)
    {
        var offer = menu.Offer;
        (this.menu, this.sketch) = (menu, sketch);
        offer.acceptBetParent = this;
        // Both fields hold the same card, so hiding it through one hides it for the other.
        offer.acceptBetPivot = offer.loseBackground = stake = Card("The start costs", offer.acceptLoseCashLabel = new Text("", amount));
        var start = new Button("Start", menu.Start.StartEvent) { Look = Button.Act }.With(new KeyCap(Key.Enter)).Growing();
        offer.startEventButton = offer.cancelBetButton = start;           // one button for both: it starts, if there is enough to lose
        StartsAt = start;
        Back = offer.DisableAcceptBetParent;
        var (ring, watch) = (new Picture("Signs/time").Sized(44), new Button("See the film on the beach, start for nothing", offer.WaiveStake));
        waiver = watch.With(ring).FullWidth();
        // The timer works on the picture and the button that are on screen, so it gets these very
        // objects.
        waiver.Add(new RewardedAdTimer { sprite = (Picture)ring, button = watch });
        Body.Add(name, goal, new Space(14), new Row(18)
        {
            Card("A win pays", offer.acceptWinCashLabel = new Text("", amount, Palette.Teal)).Growing(),
            stake.Growing(),
        }, broke, change = new Button("To Two-Sugars' till", menu.Market.OpenMarket).FullWidth().Named("Change"), waiver, new Space(14), new Row(18)
        {
            new Button("Later", offer.DisableAcceptBetParent).With(new KeyCap(Key.Escape)).Wide(230),
            start,
        });
    }

    static Element Card(string words, Text amount) => new Column(2)
    {
        new Text(words, TextStyle.Small, Palette.AsphaltLight), new Price(amount),
    }.Aligned(0.5f, 0.5f).On(Skin.Card).Padded(20, 18);

    protected override void Enabled()
    {
        base.Enabled();
        // The course is looked up from the object that carries the properties, which is why
        // EventStarter puts a CourseOf beside them on the ring. If either is missing, the page
        // stays as it was.
        if (menu.eventProperties is not { } it || it.Object.Find<CourseOf>()?.Plan is not { } course) return;
        sketch.Show(course);
        (name.Value, goal.Value) = (it.eventName, it.Kind?.Goal(it) ?? "");
        stake.IsShown = it.loseCash > 0;
        // No reason becomes an empty text, and that hides the line.
        broke.Value = menu.Offer.WhyNot ?? "";
        broke.IsShown = broke.Value != "";
        // Only a real shortage shows the way to the till: a stake of 500 with 300 in cash does,
        // with exactly 500 it doesn't.
        change.IsShown = it.loseCash > Saved.Int(SavedKeys.Cash);
        // The pattern also fails when there is no advert service at all, so the film is offered
        // only if one is ready and there is a stake to waive.
        waiver.IsShown = it.loseCash > 0 && Adverts.Service is { IsRewardedVideoAvailable: true };
    }
}
