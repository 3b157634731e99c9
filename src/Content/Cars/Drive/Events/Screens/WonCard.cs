/*
 * Shows the card after a won event, over a picture of the player's car. The constructor builds
 * everything and gives the parts that take turns, such as the cash, the counting and the way on,
 * to the EventResult that steers them. Enabled writes the words and makes the card invisible, and
 * Frame lets it appear after a moment. One key press cuts the counting short, a later one leaves.
 */
using RooftopRedline.Engine.Ui;

namespace RooftopRedline.Content;

/// <summary>An event is won: how fast, and the money counts up.</summary>
sealed class WonCard : Poster
{
    const float SeesTheLine = 1.2f, Appears = 0.25f;        // seconds after he has crossed it, before there is anything to read

    static readonly TextStyle gain = new(40, Weight.Bold, 1.1f, -0.02f);

    readonly EventResult result;
    readonly EventRun run;
    readonly Text heading = new("", new TextStyle(56, Weight.Bold, 1.1f, -0.035f)) { Side = 0.5f };
    readonly Text about = new("", ink: Palette.AsphaltLight) { Side = 0.5f, IsParagraph = true };
    readonly Text again = new("", TextStyle.SmallStrong) { Side = 0.5f, IsParagraph = true };

    public WonCard(EventResult result, EventRun run) : base("Won", Palette.Amber, new OwnCar().Fill(), width: 760)
    {
        (this.result, this.run) = (result, run);
        result.finishPanel = this;
        result.finishedCashLabel = new Text("0", gain) { Side = 0.5f };
        result.finalpanelcasttext = new Text("", TextStyle.SmallStrong);
        result.finalpaneldimondtext = new Text("", TextStyle.SmallStrong);
        result.cashBackground = new Element("Glow").On(new Skin(Skin.Strip, Palette.Lemon)).Fill();
        result.cashBackground.Add(new ElementTween(Motion.CrossAlpha, 1, 0, 0.6f));
        // The cash lands with a little bounce, from 30 units below and a quarter too large, while
        // the glow behind it fades.
        result.finishedCashPivot = new Element("Cash")
        {
            result.cashBackground,
            new Column(6) { new Icon("money", 48, Palette.Ochre), result.finishedCashLabel }.Aligned(0, 0.5f).Padded(40, 10),
            new ElementTween(Motion.Scale, 1.25f, 1, 0.3f) { Ease = Ease.OutBack },
            new ElementTween(Motion.Up, -30, 0, 0.3f),
        };
        result.finishedTotalParent = new Element("Total").Hidden();
        var before = new Row(26)
        {
            new Text("You had", TextStyle.Small, Palette.AsphaltLight), new Price(result.finalpanelcasttext),
            new Price(result.finalpaneldimondtext, isDiamonds: true),
        };
        result.eventFinishedContinueButton = new Button("Go on", result.FinishedContinue)
        {
            Look = Button.Act, Key = Key.Enter,
        }.With(new KeyCap(Key.Enter)).FullWidth();
        Back = PressOn;
        result.continueButtonWidgetObject = new Element("Continue")
        {
            result.eventFinishedContinueButton, new ElementTween(Motion.Alpha, 0, 1, 0.25f),
        }.High(76);
        Body.Add(heading, about, again, new Space(8), new Row { result.finishedCashPivot }.Aligned(0.5f, 0.5f));
        Body.Add(new Row { before }.Aligned(0.5f, 0.5f), new Space(8));
        // The outer element keeps its 76 units while the button inside is hidden, so the card
        // doesn't jump when it comes.
        Body.Add(new Element("Way on") { result.continueButtonWidgetObject.FullWidth() }.High(76));
        // While it is shown, this lies over the whole card, and a click anywhere or Enter ends the
        // counting.
        result.counting = new Element("Counting").Fill().Clickable(result.FinishCounting, Key.Enter).Hidden();
        Add(result.counting, new Element("Press on").Sized(0).Clickable(PressOn, Key.Space));

        // Space and going back share this. What it does depends on whether the way on is shown
        // yet, so nobody skips the sum by leaving early.
        void PressOn()
        {
            if (result.continueButtonWidgetObject.IsShown) result.FinishedContinue();
            else result.FinishCounting();
        }
    }

    /// <summary>
    /// Real time at which the card was enabled; Frame counts the delay from here.
    /// </summary>
    double crossed;

    protected override void Enabled()
    {
        base.Enabled();
        (crossed, Alpha) = (Clock.RealTime, 0);
        World.Audio.Play(SoundKit.Any("race_won"));
        World.Audio.Play(SoundKit.Any("crowd_cheer"));
        (heading.Value, about.Value) = run.Victory;
        // Next is used only behind this check, which also keeps the line away when no further
        // event is there.
        again.IsShown = run.FollowsStreets && result.Next.IsAlive;              // after one over the roofs he hears of another
        if (again.IsShown) again.Value = Again(result.Next!);
    }

    /// <summary>Whoever was nearly as quick as somebody else wants to know where to try it once more, and the arrow may lead to another one.</summary>
    string Again(EventProperties next)
    {
        // Below 15 metres no number is given. Above, it is rounded to tens: 87 becomes 90, and 124
        // becomes 120.
        const float here = 15;                  // metres
        float away = Vector3.Distance(next.Transform.Position, TheManager.carObject.Transform.Position);
        string words = $"It waits again {(away < here ? "right here" : $"{MathF.Round(away / 10) * 10:0} m from here")}, for {next.winCash:N0}.";
        // The second sentence needs somebody who answers LeadsOn, and an event other than the one
        // just named.
        return result.LeadsOn?.Invoke() is { } other && other != next ? $"{words} The arrow below the map leads to {other.eventName}." : words;
    }

    protected override void Frame()
    {
        // The card waits 1.2 seconds and then takes 0.25 to appear, in real time, so a slowed game
        // doesn't hold it up. Once counting is hidden the wait is dropped, so it has to be shown
        // from the start for the delay to hold.
        if (Clock.RealTime > crossed + SeesTheLine || !result.counting.IsShown) Alpha = Blend.Towards(Alpha, 1, Clock.RealFrameTime / Appears);
    }
}
