using RooftopRedline.Engine.Ui;

namespace RooftopRedline.Content;

/// <summary>Gives the hero and his skills the buttons that they show and hide.</summary>
public sealed class HeroButtons : Component
{
    public required SceneObject Sprint, Rope, Kick, GetIn, GetOut, Metro;
    public required SceneObject[] Fly;
    public required Element Aim;            // with something that shoots
    public required Element Ground;         // his controls on foot
    public required Element Ways;           // to the metro, by the same key as into a vehicle
    public required Element Doors;          // into vehicles
    public required Picture Leap;           // how strong it will be

    protected override void Started()
    {
        var heroes = PlayerManager.Instance;
        if (heroes == null) return;
        var moves = heroes.DefaulPlayer.Object.Get<AnimationController>();
        (moves.SprintButton, moves.ShootRopeButtons, moves.FlyInputs) = (Sprint, [Rope], [.. Fly]);
        moves.jumpPowerFiller = Leap;
        Rope.IsOn = moves.useRope;
        foreach (var button in Fly) button.IsOn = moves.UseSuperFly;
        heroes.DefaulPlayer.Object.FindBelow<SuperKick>(alsoInactive: true)?.SuperKickButton = Kick;

        var riding = PlayerInteractionsManager.Instance;
        (riding.GetInVehicleButton, riding.GetOutVehicleButton, riding.GetInMetroButton, riding.m_EnterButtonIcon)
            = (GetIn, GetOut, Metro, GetIn.FindBelow<Icon>(alsoInactive: true));
    }

    /// <summary>Whoever stands between a vehicle and the stairs means what is nearer. Nobody aims with his fists.</summary>
    protected override void Frame()
    {
        bool meansMetro = Metro.IsOn && (!GetIn.IsOn || IsNearerToStairs());
        Ways.IsShown = Ground.IsShown && meansMetro;
        Doors.IsShown = !meansMetro && !Doorstep.ComesFirst;
        Aim.IsShown = PlayerManager.Instance?.WeaponController.CurrentWeapon is null or RangedWeapon;
    }

    static bool IsNearerToStairs()
    {
        var (riding, station) = (PlayerInteractionsManager.Instance, MetroManager.Instance.CurrentMetro);
        if (station == null || riding.LastDrivableVehicle is not { } vehicle) return station != null;
        var here = riding.GetPlayerPosition();
        float toStairs = Vector3.Distance(here, station.EnterPoint.Position);
        foreach (var door in vehicle.VehiclePoints.EnterFromPositions)
            if (Vector3.Distance(here, door.Position) < toStairs) return false;
        return true;
    }

    protected override void Disabled() => Ways.IsShown = false;
}
