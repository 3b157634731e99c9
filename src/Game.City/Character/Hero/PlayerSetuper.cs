namespace Game.Tools;

/// <summary>Points camera, map and controls at a hero.</summary>
public static class PlayerSetuper
{
    const string OnGround = "Canvas/Game/Controls/Character/OnGroundControls/";

    static readonly ControlsType[] allControlsPanels = [ControlsType.Moto, ControlsType.Car, ControlsType.Copter, ControlsType.Mech,
        ControlsType.Tank];

    public static void SetUpManagers(PlayerSetuperHelper hero)
    {
        CameraManager.Instance.SetCameraTarget(hero.Transform);
        MiniMap.Instance?.SetTarget(hero.Object);
    }

    /// <summary>Hands him the displays and buttons of the usual hero, and shows those that fit him.</summary>
    public static void SetUpUI(PlayerSetuperHelper hero, PlayerSetuperHelper usual, SceneObject? ui = null)
    {
        (hero.WeaponController.AmmoText, hero.WeaponController.WeaponImage) = (usual.WeaponController.AmmoText, usual.WeaponController.WeaponImage);
        if (hero.Object.FindBelow<SuperKick>(alsoInactive: true) is { } kick)
            kick.SuperKickButton = usual.Object.FindBelow<SuperKick>(alsoInactive: true)?.SuperKickButton;

        var (moves, others) = (hero.AnimationController, usual.AnimationController);
        (moves.SprintButton, moves.ShootRopeButtons, moves.FlyInputs) = (others.SprintButton, others.ShootRopeButtons, others.FlyInputs);
        moves.jumpPowerFiller = others.jumpPowerFiller;     // he would fail at his first jump
        // What he has learnt counts as well as what he was born with.
        foreach (var button in moves.ShootRopeButtons) button.IsOn = hero.Rope || moves.useRope;
        foreach (var button in moves.FlyInputs) button.IsOn = hero.SuperFly || moves.UseSuperFly;
        hero.PlayerScript.Health.StatDisplay = usual.PlayerScript.Health.StatDisplay;
        hero.PlayerScript.stats.stamina.StatDisplay = usual.PlayerScript.stats.stamina.StatDisplay;

        bool transforms = hero.TransformationControlsPanels.Length > 0;
        ui ??= UIGame.Instance?.Object;
        ui?.Child(OnGround + "Transformation")?.IsOn = transforms;
        foreach (var type in allControlsPanels)
        {
            if (ControlsPanelManager.Instance?.GetControlPanel(type)?.Object is not { } panel) continue;
            panel.Child("Transformation")?.IsOn = hero.TransformationControlsPanels.Contains(type);
            panel.Child("GetOutButton")?.IsOn = !transforms;
        }
    }
}
