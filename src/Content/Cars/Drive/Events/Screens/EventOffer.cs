using RooftopRedline.Engine.Ui;

namespace RooftopRedline.Content;

/// <summary>What an event offers while the car stands in its ring: what it pays, how long it takes, how hard it is.</summary>
sealed class EventOffer : Element
{
    readonly MenuController menu;
    readonly Element sign = new Element("Sign").Sized(108);
    readonly Text name = new("", TextStyle.Heading), time = new("", TextStyle.Strong), pay = new("", TextStyle.Strong);
    readonly Text stake = new("", TextStyle.Small, Palette.AsphaltLight), car = new("", TextStyle.Small, Palette.AsphaltLight);
    readonly Hardness hardness = new();

    public EventOffer(MenuController menu) : base("Offer")
    {
        var offer = menu.Offer;
        this.menu = menu;
        this.Fill();
        offer.firstParent = this;
        offer.eventTitleLabel = new Text("", TextStyle.SmallStrong, Palette.AsphaltLight);
        offer.firstTitlePivot = new Row(26)
        {
            sign,
            new Column(4)
            {
                new Row(14) { offer.eventTitleLabel, hardness, car },
                name,
                new Row(22) { new Row(8) { new Icon("timer", 26), time }, new Price(pay), stake },
            }.Aligned(0, 0),
            new Button("Look at it", offer.ActivateAcceptBetParent) { Look = Button.Act, Key = Key.Enter }.With(new KeyCap(Key.Enter)).Named("Look"),
            new ElementTween(Motion.Up, 120, 0, 0.32f) { Ease = Ease.OutQuint },
        }.On(Skin.Floating).Padded(new(22, 22, 30, 22)).In(Palette.Black).Top(-5).Named("Card");
        Add(new Element { offer.firstTitlePivot }.InReach());
        offer.EventOffered += Tell;
    }

    void Tell()
    {
        var offered = menu.eventProperties!;
        if (offered.Object.Find<CourseOf>()?.Plan is not { } it) return;
        sign.Object.Empty();
        sign.Add(new DrawnSign(EventKind.Find(it.eventType)!.Sign, 108, Palette.Sky));
        (name.Value, time.Value, car.Value) = (it.eventName, offered.TimeWords, $"good with a {EventWords.CarOf(it)}");
        pay.Write($"{it.winCash:N0}");
        stake.Value = it.loseCash > 0 ? $"for a stake of {it.loseCash:N0}" : "";
        hardness.Level = it.Level;
    }
}
