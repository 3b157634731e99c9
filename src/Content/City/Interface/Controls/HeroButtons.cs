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

    /// <summary>Whoever stands beside a vehicle means that. Nobody aims with his fists.</summary>
    protected override void Frame()
    {
        Ways.IsShown = Ground.IsShown && !GetIn.IsOn;
        Aim.IsShown = PlayerManager.Instance?.WeaponController.CurrentWeapon is null or RangedWeapon;
    }

    protected override void Disabled() => Ways.IsShown = false;
}
