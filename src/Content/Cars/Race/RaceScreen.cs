/*
 * Builds what lies over the picture during a race and decides each frame what of it is seen. The
 * constructor and its helpers make the texts, the dial and the buttons, and put many of them into
 * fields of UiManager, which the layout then reads back. Frame switches between two layers: the
 * film's, with its way to skip, until race.IsOnDisplay, and Display from then on. Display is
 * public because the pause and the results hide it while they are shown. Pausing is left to the
 * action passed in, which the button, Escape and a lost focus all reach.
 */
using RooftopRedline.Engine.Ui;

namespace RooftopRedline.Content;

/// <summary>What one reads and presses during a race: place, lap, rivals, time, pedals.</summary>
sealed class RaceScreen : Element
{
    const float Appears = 3, Rolls = 1;     // per second; metres per second

    public readonly Element Display = new Element("Display") { Alpha = 0 }.Fill().In(Palette.Pure);
    public readonly WayBack WayBack;
    public readonly Steering Steering = new();
    public readonly Element OthersAreIn;

    const float TooLate = 0.6f;             // seconds after the film, in which Escape still means to skip it
    const float QuickLamps = 0.7f;          // seconds from one to the next
    const float FarOut = 15;                // seconds to the line, from which nobody has to drive on for the last place

    readonly UiManager race;
    readonly RaceClock clock;
    readonly Element film;
    readonly Text backwards = new("", new TextStyle(20, Weight.SemiBold), Palette.Pure.Fade(0.7f)) { Side = 0.5f, Haze = 8 };
    readonly Action pause;
    /// <summary>
    /// Minus infinity, so that a pause is allowed at once if no film was ever seen.
    /// </summary>
    double sawFilm = double.NegativeInfinity;

    public RaceScreen(UiManager race, RaceClock clock, Action pause) : base("Race")
    {
        (this.race, this.clock, this.pause) = (race, clock, pause);
        this.Fill();
        // The dial and the two views have to be in the race's fields before the corners are put
        // together, for they are taken from there.
        race.speedometer = Dial(race);
        race.interiorLow = new Element("Outside");
        race.interiorHi = new Element("Inside") { Driver(race).BottomRight(40, 110).Hidden() }.Fill().Hidden();
        race.btoCams = new GlassTool("Camera", "camera", race.NextCamera, Key.C);
        race.txtCamName = new Text("", TextStyle.SmallStrong) { Haze = 8 }.ForFingers();
        var wrongWay = Notice.Warning("reset", Palette.Red, new Text("Wrong way", TextStyle.Strong), new KeyCap(Key.R));
        OthersAreIn = Notice.Sign("trophy", Palette.Plum, new Text("The others are in: drive on, or leave", TextStyle.Strong), new KeyCap(Key.Escape)).TopRight(0, 345);
        // Made before the tools and the bend sign, which take it while they are built. The sign it
        // holds is the same element that the corners lay out below.
        WayBack = new() { race = race, sign = wrongWay.Top(250) };
        var tools = new Row(12)
        {
            race.txtCamName, race.btoCams, new GlassTool("Back on the track", "reset", WayBack.PutBack, Key.R),
            new GlassTool("Pause", "pause", PauseByHand) { new BackButton() },
        }.Aligned(1, 0.5f).TopRight(0, -5);
        var bends = new BendSign(race, WayBack);
        var corners = new Element("Corners")
        {
            new Row(14) { PlaceCard(race), new LapBoard(clock) }.TopLeft(0, -5), new RaceMap(race),
            new Column(14) { new RaceMirror(race), bends }.Aligned(0, 0.5f).Top(-5),
            new RivalList(race, clock).TopRight(0, 84), tools, race.speedometer.BottomRight(8, -16), race.interiorLow, race.interiorHi,
            new StartLamps(race).BottomRight(118, 322), wrongWay, OthersAreIn, new OneAtATime
            {
                new Reminders(() => race.running, DriveSteps.Handbrake(() => bends.IsHairpin), DriveSteps.WayOut(() => WayBack.IsStuck)).Bottom(0),
                new RaceSteps(race, bends, WayBack).Bottom(0),
            }.Bottom(30),
            new StartKeys(() => race.IsOnDisplay && !race.running, "RaceKeys").Bottom(30 + 68),        // above the pedals
        }.InReach();
        corners.Add(new DrivingControls(Steering));
        Display.Add(new Shade(0.34f, 0.24f, 0.4f, 0.24f), corners);
        film = new Element("Film")
        {
            new Element("Skip") { new BackButton() }.Sized(0).Clickable(Skip),
            new Hints { { Key.Escape, "Skip" } }.In(Palette.Pure).On(Skin.Glass).Padded(22, 12).TopRight(48, 48),
            // The garage names the speed on the street.
            new HintLine("Trim", new Text("Race trim: your car is quicker here than on the street", TextStyle.Strong)).In(Palette.Pure).Bottom(48),
        }.Fill().Hidden();
        Add(Display, film);
    }

    protected override void Started()
    {
        // When the race is begun again the lamps are quick from the start, whether or not anybody
        // skips the film.
        if (race.StartsAgain) race.waitTime = QuickLamps;
    }

    /// <summary>Whoever has seen the film waits less for the green light, too.</summary>
    void Skip()
    {
        // The film's camera may not be found; the lamps get quicker all the same.
        World.Find<StartingGridDollyCam>()?.HandOver();
        race.waitTime = QuickLamps;
    }

    /// <summary>The first shot is a film.</summary>
    protected override void Frame()
    {
        bool isFilm = film.IsShown = !race.IsOnDisplay;
        // Renewed in each frame of the film, so that after it this holds the moment it was last
        // seen.
        if (isFilm) sawFilm = Clock.RealTime;
        Display.Alpha = Blend.Towards(Display.Alpha, isFilm ? 0 : 1, Clock.FrameTime * Appears);
        // Slower than a metre per second counts as standing: at -0.5 the words stay hidden, at
        // -1.2 they show. A car that only settles on its wheels doesn't set them off.
        backwards.Alpha = race.car[0].GetCurrentMPS() < -Rolls ? 1 : 0;
        backwards.Write($"Backwards {race.SpeedBackwards}");
        // The player's total has to lie more than 15 s ahead of the clock. At 200 s a total of 230
        // shows the sign and one of 210 doesn't. This works only because TotalOf gives a time for
        // him while he is still driving.
        OthersAreIn.IsShown = clock.OnlyPlayerIsOut && clock.TotalOf(0) > clock.Time + FarOut;
    }

    void PauseByHand()
    {
        // If the film was last seen at 10.0 s, a press at 10.4 is dropped and one at 10.7 pauses.
        // While the film runs the moment moves along with it, so no press pauses then, either.
        if (Clock.RealTime > sawFilm + TooLate) pause();
    }

    /// <summary>Nobody overtakes whoever looks at another window.</summary>
    protected override void AppFocused(bool focused)
    {
        // Goes past the delay in PauseByHand on purpose: a lost window pauses during the film,
        // too. After the finish there is nothing left to lose.
        if (!focused && !race.HasFinished) pause();
    }

    /// <summary>
    /// Only the place and the lap go to the race's fields, as they change. The number of cars and
    /// of laps is written once, so race.totalLaps has to be right before this screen is built.
    /// </summary>
    static Row PlaceCard(UiManager race)
    {
        race.pos1 = new Text("4", new TextStyle(92, Weight.Bold, 1, -0.05f));
        race.txtLap = new Text("1", TextStyle.Amount);
        return new Row(22)
        {
            race.pos1,
            new Column(0)
            {
                new Text($"of {Racer.Rivals.Length + 1}", TextStyle.SmallStrong),
                new Row(0) { new Text("Lap ", TextStyle.Amount), race.txtLap, new Text($"/{race.totalLaps}", TextStyle.Amount) },
            },
        }.Aligned(0, 0.5f).On(Skin.Glass).Padded(new(24, 12, 28, 14));
    }

    /// <summary>
    /// Not static as its neighbours are, because it lays out this screen's own backwards text. The
    /// nitro ring gets a function instead of a car, so the car is looked up when the ring asks and
    /// not while the dial is built.
    /// </summary>
    Element Dial(UiManager race)
    {
        race.rpmSlider = new Dial();
        race.txtSpeed = new Text("000", new TextStyle(102, Weight.Bold, 0.95f, -0.05f)) { Side = 0.5f, Haze = 12 };
        race.imgGear = new Text("1", new TextStyle(34, Weight.Bold), Palette.Black);
        race.txtKm = new Text("", new TextStyle(22, Weight.SemiBold)) { Side = 0.5f, Haze = 8 };
        return new Element("Speedometer")
        {
            new NitroRing(() => race.car[0].Object.Get<RoadCar>()), race.rpmSlider.Fill(),
            new Element("Gear") { race.imgGear.Centre() }.On(new Skin(Skin.Strip, Palette.Pure)).Sized(52).Top(48),
            race.txtSpeed.FullWidth().Pin(0.5f, 1, 0, -110).Wide(390), race.txtKm.Top(206), backwards.Top(234),
        }.Sized(390, 330);
    }

    /// <summary>The same in figures, for who looks out of the car. His dials tell it, so nothing lies over the dashboard.</summary>
    static Column Driver(UiManager race)
    {
        (race.txtSpeedPainel, race.txtRPMPainel) = (new Text("000 Km/h", TextStyle.Heading), new Text("0", TextStyle.Strong));
        return new Column(4) { race.txtSpeedPainel, new Row(8) { race.txtRPMPainel, new Text("rpm", TextStyle.Small) } }
            .On(Skin.Glass).Padded(28, 18);
    }
}
