/*
 * Runs an event in which points come from smashed boxes, against a timer and without gates. SetUp
 * clears the counters and the board, and FindTargets collects the boxes that are left on the
 * course, so that there is something to lead to. Finish, Victory and Defeat are inherited; they
 * get this kind's numbers through TimerLabel and Points.
 */
using RooftopRedline.Engine.Ui;

namespace Game.Cars;

/// <summary>Smash the right boxes, and leave the wrong ones alone.</summary>
sealed class StreetShow(MenuController menu) : Discipline(menu)
{
    /// <summary>
    /// EventKind.Find reaches this field through the class name, so both names matter. Lacks
    /// reports the first thing missing: time, then points, then boxes. With 12 boxes and 600 points
    /// required, BoxPoints must be at least 50; at exactly 50 the event passes, but each counting
    /// box is needed.
    /// </summary>
    public static readonly EventKind Kind = new(EventTypes.StreetShow, "Street-X", "STREET-X")
    {
        Does = "smash boxes", Sign = "parcel", MapIcon = "crate", Marker = "marker_street_show", Light = "neon_amber", Colour = Palette.Orange, Next = "Next boxes",
        Goal = static it => $"{it.requiredPointsToComplete:N0} points in {it.TimeWords}. Boxes with a green plus count, red ones cost.",
        Lacks = static it => it.time <= 0 ? "a time" : it.requiredPointsToComplete <= 0 ? "requiredPointsToComplete"
            : it.boxes * CarCollision.BoxPoints < it.requiredPointsToComplete ? "more boxes for its points" : null,
        Begin = static menu => new StreetShow(menu),
    };

    public override string Title => "SMASH-X";
    public override Element Board => Menu.StreetShow.streetShowDashboardParent;
    public override Element Boost => Menu.Boosts.extraTimeSmashButton;
    public override Text BoostPrice => Menu.Boosts.extraTimeSmashDiamondLabel;
    public override ref SceneObject? Course => ref Menu.StreetShow.streetShowParent;
    /// <summary>
    /// Since there is a label, the inherited Victory adds the seconds left on the run's timer, if
    /// there are any.
    /// </summary>
    public override Text TimerLabel => Menu.StreetShow.streetShowTimerLabel;
    public override bool StartsOnCourse => true;
    public override bool ShowsLoading => true;

    /// <summary>
    /// Adds nothing while no course is laid out.
    /// </summary>
    public override void FindTargets(List<SceneObject> targets) => Course?.FindAllTagged("pointbox", targets);

    public override void SetUp()
    {
        Menu.Boosts.extraTimeSmashLabel.Write($"+{Menu.Boosts.ExtraSeconds} secs");
        Menu.StreetShow.smashPoints = Menu.StreetShow.tempSmashPoints = 0;
        Menu.Run.requiredPointsToComplete = Event.requiredPointsToComplete;
        Menu.StreetShow.streetShowCurrentPointsLabel.Value = "0";
        Menu.StreetShow.streetShowRequiredPointsLabel.Write($"{Event.requiredPointsToComplete:N0}");
        Menu.StreetShow.smashPointParent.IsShown = Menu.StreetShow.streetShowFinishParent.IsShown = false;
        Menu.StreetShow.streetShowSlider.Share = 0;
        Menu.Hud.gamePlayParent.Alpha = 1;
    }

    /// <summary>
    /// The inherited Defeat prints this, as in "450 of 600 points."
    /// </summary>
    protected override float Points => Menu.StreetShow.smashPoints;

    public override void Clear() => Menu.StreetShow.streetShowFinishParent.IsShown = false;
}
