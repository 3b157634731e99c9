/*
 * Builds the board of a drift run and gives its labels, bars and boost elements to
 * menu.DriftExtreme and menu.Boosts, which hold the fields. In each frame it then picks at most
 * one word of advice from the state of the run, the score and the car. The words have a fixed
 * rank: end it, turn, lost, too slow. Each one checks that those above it are hidden, so the order
 * of the lines in Frame matters.
 */
using RooftopRedline.Engine.Ui;

namespace RooftopRedline.Content;

/// <summary>Metres in a drift, against the time or on the way to the last gate.</summary>
sealed class DriftBoard : RunBoard
{
    const float Wide = 460;             // units
    const float LastCall = 4;           // seconds before the end
    const float Reads = 3, Slow = 1;    // seconds
    const float SetsOff = 10, Gains = 2;                // kilometres per hour, and seconds after which whoever sets off isn't slow any more because of that

    static readonly TextStyle beside = new(44, Weight.Bold, 1, -0.03f);

    readonly MenuController menu;
    readonly Element endIt, turnSoon, turnBack, lost, tooSlow;
    readonly Text running = new("", beside);            // metres of the drift that goes on: they join the others when it is over
    /// <summary>
    /// Moments in game time at which something ends. They start at zero, so nothing is shown at
    /// first.
    /// </summary>
    double lostUntil, slowUntil, gainsUntil;

    public DriftBoard(MenuController menu) : base("Drift", Wide)
    {
        var (its, boosts) = (menu.DriftExtreme, menu.Boosts);
        this.menu = menu;
        its.driftExtremeDashboardParent = this;
        (its.driftExtremeTimerLabel, its.driftExtremeRequiredPointsLabel) = (Strong(), Strong());
        (its.driftCurrentCheckpointLabel, its.driftTotalCheckpointsLabel) = (Strong(), Strong());
        its.driftExtremeTimeParent = new Row(8) { new Icon("timer", 28), its.driftExtremeTimerLabel };
        its.driftExtremeCheckpointParent = new Row(7)
        {
            Strong("Gates"), its.driftCurrentCheckpointLabel, Strong("of"), its.driftTotalCheckpointsLabel,
        };
        Write(
            new Row(8) { its.driftExtremeTimeParent, its.driftExtremeCheckpointParent },
            new Row(14)
            {
                (its.driftExtremeCurrentPointsLabel = Figure()), running,
                new Row(7) { Strong("of"), its.driftExtremeRequiredPointsLabel, Strong("m") },
            }.Aligned(0.5f, 0.5f),
            its.driftExtremeSlider = new Bar(Palette.Amber, 0).Wide(Wide - 2 * Margin));
        boosts.doubleDriftButton = new BoostLine(new Icon("drift", 32, Palette.Amber), BoostLine.Words("Everything counts twice"),
            boosts.doubleDriftDiamondLabel = BoostLine.Words(), boosts.DoubleDrift);
        boosts.doubleDriftSlider = new Bar(Palette.Sky).Wide(260);
        boosts.doubleDriftSliderDecrease = new SliderDecreaseValueOverTime { slider = boosts.doubleDriftSlider };
        boosts.doubleDriftParent = new Row(14) { Strong("Twice"), boosts.doubleDriftSlider, boosts.doubleDriftSliderDecrease }
            .On(Skin.Glass).Padded(22, 14).Hidden();
        endIt = Word("End it", "Straighten up now, and it counts");
        turnSoon = Word("Turn soon", "Lovely. Soon the other way", Skin.Glass);
        turnBack = Word("Turn back", "Round once is enough: now the other way");
        // The cost is put into the words once, when the board is built.
        lost = Word("Lost", $"You hit something: your last {DriveScores.KnockCosts:0} m don't count");
        tooSlow = Word("Too slow", "Too slow to count: steer less");
        Tell(endIt, turnSoon, turnBack, lost, tooSlow);
        Offer(boosts.doubleDriftButton, boosts.doubleDriftParent);
    }

    /// <summary>
    /// Red unless a skin is given; it starts hidden, and Frame shows it.
    /// </summary>
    static Element Word(string name, string words, Skin? skin = null)
        => new Row { Strong(words) }.On(skin ?? new Skin(Skin.Strip, Palette.Red)).Padded(22, 12).Hidden().Named(name);

    /// <summary>A drift counts when it is over. Whoever slides on and on would never win.</summary>
    protected override void Frame()
    {
        ShowRunning();
        // Counts the drift that still goes on as if it were over: 300 banked and 120 running are
        // enough for 400.
        bool isEnough = menu.DriftExtreme.currentDriftPoints + menu.Scores.scoreToShow >= menu.Run.requiredPointsToComplete;
        // Only in a run against the clock, not on the way through gates, and only while a drift is
        // running: either it would already be enough, or less than 4 seconds are left. If the
        // clock or the event is null the pattern fails, and the word stays hidden.
        endIt.IsShown = menu is { Run.IsEventRunning: true, Run.timerClass: { } clock, eventProperties.driftCheckpointMode: false }
            && menu.Scores.scoreToShow > 0 && (isEnough || clock.time < LastCall);
        // One of two words, by wrongWay: "Soon the other way" before it is set, "now the other
        // way" once it is.
        bool hasToTurn = !endIt.IsShown && menu.Scores.HasToTurnBack;         // nobody can do both
        (turnSoon.IsShown, turnBack.IsShown) = (hasToTurn && !menu.Scores.wrongWay, hasToTurn && menu.Scores.wrongWay);
        // HasLostDrift may be true for just a moment, so the time is kept and the word can be read
        // for 3 seconds.
        if (menu.Scores.HasLostDrift) lostUntil = Clock.GameTime + Reads;
        lost.IsShown = Clock.GameTime < lostUntil && menu.Run.IsEventRunning && !endIt.IsShown && !hasToTurn;
        // Below 10 this is pushed ahead in every frame, so the 2 seconds begin only when the car
        // gets faster than that.
        if (TheManager.kerv_controller.speed < SetsOff) gainsUntil = Clock.GameTime + Gains;
        // Renewed while the slide is too slow, so the word stays for a second after the last such
        // frame and doesn't flicker when the car is near the limit.
        if (TheManager.kerv_controller.SlidesTooSlowly && Clock.GameTime > gainsUntil) slowUntil = Clock.GameTime + Slow;
        // A drift that does count takes the word away at once, even if its second isn't over.
        tooSlow.IsShown = Clock.GameTime < slowUntil && !TheManager.kerv_controller.driftingNow && menu.Run.IsEventRunning && !endIt.IsShown && !hasToTurn && !lost.IsShown;
    }

    void ShowRunning()
    {
        var scores = menu.Scores;
        // Less than a whole metre isn't shown, which also empties the place between drifts.
        running.IsShown = scores.scoreToShow >= 1;
        if (!running.IsShown) return;
        running.Write($"+{scores.scoreToShow:N0}");
        // Takes the colour the score label has now, so both change together.
        running.Ink = scores.scoreLabel.Ink;
    }
}
