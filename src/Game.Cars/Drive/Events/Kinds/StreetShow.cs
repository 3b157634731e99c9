using RooftopRedline.Engine.Ui;

namespace Game.Cars;

/// <summary>Smash the right boxes, and leave the wrong ones alone.</summary>
sealed class StreetShow(MenuController menu) : Discipline(menu)
{
    public static readonly EventKind Kind = new(EventTypes.StreetShow, "Street-X", "STREET-X")
    {
        Legend = "Street-X: smash boxes", Sign = "parcel", MapIcon = "crate", Marker = "marker_street_show", Light = "neon_amber", Colour = Palette.Orange,
        Goal = static it => $"{it.requiredPointsToComplete:N0} points in {it.TimeWords}. Boxes with a green plus count, red ones cost.",
        Lacks = static it => it.time <= 0 ? "a time" : it.requiredPointsToComplete <= 0 ? "requiredPointsToComplete"
            : it.boxes * CarCollision.BoxPoints < it.requiredPointsToComplete ? "more boxes for its points" : null,
        Begin = static menu => new StreetShow(menu),
    };

    public override string Title => "SMASH-X";
    public override Element Board => Menu.streetShowDashboardParent;
    public override Element Boost => Menu.Boosts.extraTimeSmashButton;
    public override Text BoostPrice => Menu.Boosts.extraTimeSmashDiamondLabel;
    public override ref SceneObject? Course => ref Menu.streetShowParent;
    public override Text TimerLabel => Menu.streetShowTimerLabel;
    public override bool StartsOnCourse => true;
    public override bool ShowsLoading => true;

    public override void SetUp()
    {
        Menu.Boosts.extraTimeSmashLabel.Write($"+{Menu.Boosts.ExtraSeconds} secs");
        Menu.smashPoints = Menu.tempSmashPoints = 0;
        Menu.requiredPointsToComplete = Event.requiredPointsToComplete;
        Menu.streetShowCurrentPointsLabel.Value = "0";
        Menu.streetShowRequiredPointsLabel.Write($"{Event.requiredPointsToComplete:N0}");
        Menu.smashPointParent.IsShown = Menu.streetShowFinishParent.IsShown = false;
        Menu.streetShowSlider.Share = 0;
        Menu.gamePlayParent.Alpha = 1;
    }

    protected override float Points => Menu.smashPoints;

    public override void Clear() => Menu.streetShowFinishParent.IsShown = false;
}
