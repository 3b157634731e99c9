using RooftopRedline.Engine.Ui;

namespace Game.Cars;

/// <summary>Over roads in the air. Whoever falls returns to the last gate, as often as it takes.</summary>
sealed class Parkour(MenuController menu) : Discipline(menu)
{
    public static readonly EventKind Kind = new(EventTypes.Parkour, "Sky parkour", "PARKOUR")
    {
        Does = "stunts in the air", Sign = "roof", MapIcon = "ramp", Marker = "marker_parkour", Light = "neon_pink", Colour = Palette.Plum, HasFalls = true,
        Goal = static it => $"{it.gates} gates high above the ground. Fall as often as you like.",
        Begin = static menu => new Parkour(menu),
    };

    public override string Title => "PARKOUR CHALLENGE";
    public override Element Board => Menu.Parkour.parkourDashboardParent;
    public override Element Boost => Menu.Boosts.nextCheckpointParkourButton;
    public override Text BoostPrice => Menu.Boosts.nextCheckpointDiamondLabel;
    public override ref SceneObject? Course => ref Menu.Parkour.parkourParent;
    public override (string, Colour)? Gate => ("Events/CheckpointColliderParkour", new(0.3f, 0, 1, 0.2f));
    public override Text GatesPassed => Menu.Parkour.parkourCompleted;
    public override Text GatesInAll => Menu.Parkour.parkourTotal;

    public override void SetUp() => TheManager.dontApplyDownforce = true;

    public override void Release() => ReturnInsteadOfReset(true);

    /// <summary>And where it goes on. The arrow leads to his own mark first.</summary>
    public override (string, string) Victory => ("Nothing but air!", $"{Event.eventName} in {TimeTaken}."
        + (Menu.Offer.NextParkour(after: Event.eventNo) is not { } next ? ""
            : Menu.Way.ToMark?.Invoke(Event.Transform.Position) != null ? $" The next one is {next.eventName}."
            : $" The arrow below the map leads to the next one: {next.eventName}."));

    public override void End()
    {
        ReturnInsteadOfReset(false);
        Board.IsShown = false;
        Menu.Rescue.StopCar();              // there is no road behind the last gate
        Menu.Zones.ExitNoGravityZone();     // its trigger goes with the course, and nobody would leave it any more
    }

    public override void Clear()
    {
        End();
        Menu.Parkour.DisableReturnParkourAdvisor();
        Menu.Run.PutCarBackToStart();   // or it would fall from the sky
    }

    void ReturnInsteadOfReset(bool isOn)
    {
        Menu.Start.restartCarButton.IsShown = !isOn;
        Menu.Parkour.returnParkourButton.IsShown = isOn;
    }
}
