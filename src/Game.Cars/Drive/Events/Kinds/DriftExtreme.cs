/*
 * Scores a run by the metres driven sideways, in one of two modes that the event's
 * driftCheckpointMode picks. With gates there is no timer label, and Finish judges the metres at
 * the last gate; without them there is a timer, a loading screen and a start on the course itself.
 * SetUp switches the drift scoring on and resets its display, Release loosens the car, and End
 * undoes both. The points themselves live in Menu.DriftExtreme and not in this object.
 */
using RooftopRedline.Engine.Ui;

namespace Game.Cars;

/// <summary>Metres in a drift: as many as it takes within a time, or along a way with gates, where the last one counts them.</summary>
sealed class DriftExtreme(MenuController menu) : Discipline(menu)
{
    /// <summary>
    /// EventKind.Find gets this by reflection, from the class name and the field name "Kind". The
    /// class must therefore be called what EventTypes.DriftExtreme says, and the field must stay
    /// public and static. Lacks asks for a time where there are no gates, but for points in both
    /// modes.
    /// </summary>
    public static readonly EventKind Kind = new(EventTypes.DriftExtreme, "Drift", "DRIFT-X")
    {
        Sign = "wheel", MapIcon = "drift", Marker = "marker_drift", Light = "neon_green", Colour = Palette.Teal,
        Goal = static it => $"{it.requiredPointsToComplete:N0} m sideways "
            + (it.driftCheckpointMode ? "before the last gate. Your rear tyres are loose." : $"in {it.TimeWords}. Your rear tyres are loose. Once round is enough: then turn the other way."),
        Lacks = static it => it.time <= 0 && !it.driftCheckpointMode ? "a time" : it.requiredPointsToComplete <= 0 ? "requiredPointsToComplete" : null,
        Begin = static menu => new DriftExtreme(menu),
    };

    /// <summary>
    /// Read from the event each time, so the properties below switch together.
    /// </summary>
    bool HasGates => Event.driftCheckpointMode;

    public override Element Board => Menu.DriftExtreme.driftExtremeDashboardParent;
    public override Element Boost => Menu.Boosts.doubleDriftButton;
    public override Text BoostPrice => Menu.Boosts.doubleDriftDiamondLabel;
    public override ref SceneObject? Course => ref Menu.DriftExtreme.driftExtremeParent;
    public override Text? TimerLabel => HasGates ? null : Menu.DriftExtreme.driftExtremeTimerLabel;
    public override (string, Colour)? Gate => HasGates ? ("Events/DriftCheckpoint", new(0, 1, 0.1f, 0.2f)) : null;
    public override Text GatesPassed => Menu.DriftExtreme.driftCurrentCheckpointLabel;
    public override Text GatesInAll => Menu.DriftExtreme.driftTotalCheckpointsLabel;
    public override bool StartsOnCourse => !HasGates;
    public override bool StaysInPlace => !HasGates;
    public override bool ShadesCourse => HasGates;
    public override bool ShowsLoading => !HasGates;

    public override void SetUp()
    {
        Menu.Scores.driftEventMode = true;
        Menu.DriftExtreme.currentDriftPoints = 0;
        // Finish compares with this copy, while Defeat prints the event's own number, so the two
        // must stay equal during a run.
        Menu.Run.requiredPointsToComplete = Event.requiredPointsToComplete;
        Menu.DriftExtreme.driftExtremeCurrentPointsLabel.Value = "0";
        Menu.DriftExtreme.driftExtremeRequiredPointsLabel.Write($"{Event.requiredPointsToComplete:N0}");
        Menu.DriftExtreme.driftExtremeSlider.Share = 0;
        Menu.DriftExtreme.driftExtremeTimeParent.IsShown = !HasGates;
        Menu.DriftExtreme.driftExtremeCheckpointParent.IsShown = HasGates;
    }

    public override void Release()
    {
        Menu.Scores.driftMultiplier = 1;
        // Drift(false) in End is the counterpart.
        Menu.Controls.Drift(true);
    }

    public override bool Finish()
    {
        Menu.Scores.FinishedScore();    // the drift that is still going on counts
        // Reaching the number exactly is enough: of 2,000 m required, 2,000 wins and 1,999 loses.
        // Both ways return true, so the course is not driven a second time.
        if (Menu.DriftExtreme.currentDriftPoints >= Menu.Run.requiredPointsToComplete) return base.Finish();
        Lose();
        return true;
    }

    public override (string, string) Victory => ($"{Menu.DriftExtreme.currentDriftPoints:N0} m sideways", $"{Event.eventName}, {TimeTaken}");

    /// <summary>
    /// The inherited words would say "Out of time" and print Points, which this class leaves at 0.
    /// </summary>
    public override (string, string) Defeat
        => ("Not sideways enough", $"{Menu.DriftExtreme.currentDriftPoints:N0} of {Event.requiredPointsToComplete:N0} m.");

    public override void End()
    {
        Menu.Scores.driftEventMode = false;
        Menu.Scores.ForgetCircles();
        Menu.Controls.Drift(false);
    }

    /// <summary>
    /// End may already have run by now, so whatever is added to it must bear being done twice.
    /// </summary>
    public override void Clear() => End();
}
