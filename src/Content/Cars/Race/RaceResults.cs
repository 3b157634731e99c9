using RooftopRedline.Engine.Ui;

namespace RooftopRedline.Content;

/// <summary>How it ended: everybody's time and best lap, and what it pays.</summary>
sealed class RaceResults : Panel
{
    static readonly string[] headings =
        ["First, and everybody saw it", "Second, by a lamp post", "Third. There's a cup for that", "Fourth. Nice scenery, though"];

    readonly UiManager race;
    readonly RaceClock clock;
    readonly RacePrize prize;
    readonly RaceScreen screen;
    readonly Text heading = new("", TextStyle.Title), money = new("", TextStyle.Amount);
    readonly Column table = new(12);

    public RaceResults(UiManager race, RaceClock clock, RacePrize prize, RaceScreen screen, Action leave) : base("Results")
    {
        (this.race, this.clock, this.prize, this.screen) = (race, clock, prize, screen);
        race.finalMenu = this;
        race.txtFinal = new Text("", TextStyle.Body, Palette.AsphaltLight);
        this.Hidden();
        Add(new FreeCursor());
        Add(new Column(10)
        {
            heading, race.txtFinal, new Space(18), table, new Space(22),
            new Row(18)
            {
                new Icon("money", 34, Palette.Ochre), money, new Space(), new Button("AGAIN", race.SceneLoad) { Key = Key.R }.With(new KeyCap(Key.R)),
                new Button("GO ON", leave) { Look = Button.Act, Key = Key.Enter }.With(new KeyCap(Key.Enter)),
            }.Aligned(0, 0.5f),
        }.On(Skin.Floating).Padded(56, 48).Pin(1, 0.5f, -56, 0).Wide(1060));
    }

    protected override void Enabled()
    {
        screen.Display.IsShown = false;
        heading.Value = headings[race.Place - 1];
        money.Write($"{prize.Cash[race.Place - 1]:N0}");
        table.Object.Empty();
        int[] order = [.. Enumerable.Range(0, race.car.Length).OrderBy(clock.TotalOf)];
        for (int i = 0; i < order.Length; i++) table.Add(Line(i + 1, order[i]));
    }

    Row Line(int place, int racer)
    {
        string name = race.carControl[racer]._cName;
        Text total = new("", TextStyle.Amount), best = new("", TextStyle.Small, Palette.AsphaltLight);
        LapTime.Write(total, clock.TotalOf(racer));
        if (clock.Of(racer).BestLap is > 0 and var lap) LapTime.Write(best, lap);
        var stock = race.car[racer].Object.Get<StockCarProperties>();
        var line = new Row(24)
        {
            new Text($"{place}", new TextStyle(52, Weight.Bold, 1, -0.04f), racer == 0 ? Palette.Red : Palette.Black).Wide(50),
            new RacerPortrait(racer),
            new Column(0) { new Text(name, TextStyle.Strong), new Text(stock.title, TextStyle.Small, Palette.AsphaltLight) }.Growing(),
            total, best.Wide(90),
        }.Aligned(0, 0.5f).Padded(26, 8).High(104);
        return line.On(racer == 0 ? Skin.Card with { Ring = (Palette.Red, 4) } : Skin.Card);
    }
}
