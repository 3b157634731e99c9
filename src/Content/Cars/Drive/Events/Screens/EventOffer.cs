/*
 * Builds the card of an event once and fills it anew for each offer. The constructor hands the
 * card and its parent to menu.Offer and listens to EventOffered; Tell then reads the event from
 * menu.eventProperties and its plan. So eventProperties must be set before EventOffered is raised.
 */
using RooftopRedline.Engine.Ui;

namespace RooftopRedline.Content;

/// <summary>What an event offers while the car stands in its ring: what it pays, how long it takes, how hard it is.</summary>
sealed class EventOffer : Element
{
    readonly MenuController menu;
    readonly Element sign = new Element("Sign").Sized(84);
    readonly Text name = new("", TextStyle.Heading), time = new("", TextStyle.Strong), pay = new("", TextStyle.Strong);
    readonly Text does = new("", TextStyle.Small, Palette.AsphaltLight);
    readonly Text stake = new("", TextStyle.Small, Palette.AsphaltLight), car = new("", TextStyle.Small, Palette.AsphaltLight);
    readonly Hardness hardness = new();

    public EventOffer(MenuController menu) : base("Offer")
    {
        var offer = menu.Offer;
        this.menu = menu;
        this.Fill();
        offer.firstParent = this;
        // Made here but not filled in Tell; it is reached through the offer.
        offer.eventTitleLabel = new Text("", TextStyle.SmallStrong, Palette.AsphaltLight);
        // Beside the road that one drives on: most only pass it.
        offer.firstTitlePivot = new Column(14)
        {
            new Row(20)
            {
                sign,
                new Column(2)
                {
                    new Row(14) { offer.eventTitleLabel, does, hardness }, name, new Row(22) { new Row(8) { new Icon("timer", 26), time }, new Price(pay) }, stake, car,
                }.Aligned(0, 0),
            },
            new Button("Look at it", offer.ActivateAcceptBetParent) { Look = Button.Act, Key = Key.Enter }.With(new KeyCap(Key.Enter)).Named("Look"),
            new ElementTween(Motion.Across, -120, 0, 0.32f) { Ease = Ease.OutQuint },
        }.Aligned(0, 0).On(Skin.Floating).Padded(new(20, 18, 26, 18)).In(Palette.Black).TopLeft(0, NextEvent.Below).Named("Card");
        // The card sits in an element of its own, and InReach applies to that one, while this
        // element fills the screen.
        Add(new Element { offer.firstTitlePivot }.InReach());
        offer.EventOffered += Tell;
    }

    void Tell()
    {
        var offered = menu.eventProperties!;
        // Without a plan nothing is touched, and the card keeps its words.
        if (offered.Object.Find<CourseOf>()?.Plan is not { } it) return;
        // Every offer adds a new drawing, so the last one has to go first or they would pile up.
        sign.Object.Empty();
        var kind = it.Kind;
        sign.Add(new DrawnSign(kind.Sign, 84, Palette.Sky));
        does.Value = kind.Does;
        does.IsShown = kind.Does != "";
        (name.Value, time.Value, car.Value) = (it.eventName, offered.TimeWords, $"good with a {EventWords.CarOf(it)}");
        pay.Write($"{it.winCash:N0}");
        // Having won goes before the stake: an event won before says so even if loseCash is 500.
        // One not yet won says "for a stake of 500", and with a stake of 0 the line is empty and
        // hidden.
        stake.Value = it.IsWon ? "won before, so it pays less" : it.loseCash > 0 ? $"for a stake of {it.loseCash:N0}" : "";
        stake.IsShown = stake.Value != "";
        // Counts from zero: 0 already lights one flame, 4 lights all five.
        hardness.Level = it.Hardness;
    }
}
