/*
 * Shows the end of a race in two steps: the winner's picture with a line of text, then a card of
 * times, deeds and money. The constructor hands the panel and that text to UiManager and leaves
 * the panel hidden. Enabled hides the race's display and starts the wait; ShowCard comes by a
 * press or from the timer and fills the card from the clock, the deeds and the prize. Racer 0 is
 * the player throughout, and race.Place counts from 1, so lists are read at Place - 1.
 */
using RooftopRedline.Engine.Ui;

namespace RooftopRedline.Content;

/// <summary>How it ended. First the picture belongs to the winner; then come everybody's times, what the player did, and what it pays.</summary>
sealed class RaceResults : Panel
{
    const float Cheers = 4.2f;              // seconds; whoever still presses R on the line doesn't miss his victory

    /// <summary>
    /// One row for each place, read at Place - 1, so a third place picks from the row at index 2. A
    /// field of more than four cars needs another row here and another word in places.
    /// </summary>
    static readonly string[][] headings =
    [
        ["First, and everybody saw it", "First. The gulls have gone quiet", "First. Look as if you'd planned it"],
        ["Second, by a lamp post", "Second. One car was in the way", "Second. Silver suits you"],
        ["Third. There's a cup for that", "Third. Hardly anybody was faster", "Third. It's a small cup, but yours"],
        ["Fourth. Nice scenery, though", "Fourth. Very polite of you", "Fourth. You have seen the most of it"],
    ];

    static readonly string[] places = ["First", "Second", "Third", "Fourth"];

    readonly UiManager race;
    readonly RaceClock clock;
    readonly RaceDeeds deeds;
    readonly RacePrize prize;
    readonly RaceScreen screen;
    readonly Text heading = new("", TextStyle.Title), money = new("", TextStyle.Amount);
    readonly Text best = Figure(), led = Figure(), overtaken = Figure(), fastest = Figure();
    readonly Column card, table = new(12);
    readonly Element cheers;                // a press ends them

    public RaceResults(UiManager race, RaceClock clock, RaceDeeds deeds, RacePrize prize, RaceScreen screen, Action leave) : base("Results")
    {
        (this.race, this.clock, this.deeds, this.prize, this.screen) = (race, clock, deeds, prize, screen);
        race.finalMenu = this;
        race.txtFinal = new Text("", new TextStyle(76, Weight.Bold, 1, -0.03f), Palette.Pure) { Haze = 12 };
        this.Hidden();
        Add(new FreeCursor());
        Add(race.txtFinal.BottomLeft(64, 56));
        var goOn = new Button("Go on", leave) { Look = Button.Act, Key = Key.Enter }.With(new KeyCap(Key.Enter));
        goOn.Add(new BackButton());
        StartsAt = goOn;
        card = new Column(10)
        {
            heading, new Space(14), table, new Space(14),
            new Row(0) { Deed("Best lap", best), Deed("In the lead", led), Deed("Overtaken", overtaken), Deed("Fastest", fastest) }.FullWidth(),
            new Space(14),
            new Row(18)
            {
                new Icon("money", 34, Palette.Ochre), money, new Space(), new Button("Again", race.SceneLoad) { Key = Key.R }.With(new KeyCap(Key.R)),
                goOn,
            }.Aligned(0, 0.5f),
            new ElementTween(Motion.Across, 300, 0, 0.45f), new ElementTween(Motion.Alpha, 0, 1, 0.3f),
        }.On(Skin.Floating).Padded(56, 48).Pin(1, 0.5f, -56, 0).Wide(1060).Hidden();
        Add(card, cheers = new Element("Cheers").Fill().Clickable(ShowCard, Key.Enter));
    }

    static Text Figure() => new("", TextStyle.Amount);

    static Column Deed(string name, Text figure) => new Column(0) { figure, new Text(name, TextStyle.Small, Palette.AsphaltLight) }.Growing();

    protected override void Enabled()
    {
        screen.Display.IsShown = card.IsShown = false;
        After(Cheers, () =>
        {
            // A press may have opened the card before the 4.2 seconds are over. Filling it twice
            // would pick another heading under the reader's eyes.
            if (!card.IsShown) ShowCard();
        });
    }

    /// <summary>Seconds to whoever came in right before him, or right behind the winner.</summary>
    float Gap => Enumerable.Range(1, race.car.Length - 1).Select(other => clock.TotalOf(0) - clock.TotalOf(other))
        .Where(late => late > 0 == race.Place > 1).Select(MathF.Abs).DefaultIfEmpty(float.MaxValue).Min();

    /// <summary>
    /// A gap of 0.25 s gives "First, by 0.25 s" to a winner and "Third, 0.25 s behind" to a third.
    /// </summary>
    string Narrowly(string gap) => race.Place == 1 ? $"{places[0]}, by {gap}" : $"{places[race.Place - 1]}, {gap} behind";

    void ShowCard()
    {
        card.IsShown = true;
        cheers.IsShown = false;
        Screen.FocusOn(StartsAt, Screen.UsesKeys);
        // Gap looks only at cars on the side that matters. If the player has 90.0 s and the others
        // 89.8 s and 92.0 s, he is second, so only positive differences count, and the gap is 0.2
        // s. If no car fits it is float.MaxValue, which is never close, and a heading is picked at
        // random.
        heading.Value = Gap is < WinnersPlace.Close and var gap ? Narrowly(gap < 0.01f ? "a coat of paint" : $"{gap:0.00} s") : World.Random.Pick(headings[race.Place - 1]);
        money.Write($"{prize.Cash[race.Place - 1]:N0}");
        LapTime.Write(best, clock.Of(0).BestLap);
        LapTime.Write(led, deeds.Led);
        overtaken.Write($"{deeds.Overtaken}");
        fastest.Write($"{deeds.Fastest} {race.txtKm.Value}");
        // The rows are added anew below, so the old ones have to go first.
        table.Object.Empty();
        // Racers' indices by total time: 90.0, 89.8, 92.0 and 95.0 give 1, 0, 2, 3, and the
        // position in this list plus one is the place shown. Equal totals keep the order of the
        // indices, so the player stands above a rival with the same time.
        int[] order = [.. Enumerable.Range(0, race.car.Length).OrderBy(clock.TotalOf)];
        for (int i = 0; i < order.Length; i++) table.Add(Line(i + 1, order[i]));
    }

    Row Line(int place, int racer)
    {
        string name = race.carControl[racer]._cName;
        Text total = new("", TextStyle.Amount), best = new("", TextStyle.Small, Palette.AsphaltLight);
        LapTime.Write(total, clock.TotalOf(racer));
        // Without a best lap the text stays empty, but its 90 units are kept, so that the totals
        // stay in one column.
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
