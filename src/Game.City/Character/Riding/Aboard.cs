namespace Game.Character;

/// <summary>The vehicle is his: its controls, its camera and its place on the map are the player's.</summary>
public abstract class Aboard(Ride ride) : HangsOn(ride)
{
    protected void TakeVehicle()
    {
        if (Vehicle.VehicleSpecificPrefab is { HasRadio: true }) RadioManager.Instance?.EnableRadio();
        Vehicle.Drive(Hero);
        MiniMap.Instance?.SetTarget(Vehicle.Object);
        if (Vehicle.HasHatch) Hero.rootModel?.IsOn = false;
    }

    internal override void Exit(Stage next)
    {
        if (next is Aboard) return;
        var vehicle = Vehicle;
        Ride.Pose.GiveBack(vehicle);
        Hero.rootModel?.IsOn = true;
        Moves.WakeUp();
        base.Exit(next);

        if (vehicle.VehicleSpecificPrefab is { HasRadio: true }) RadioManager.Instance?.DisableRadio();
        var camera = CameraManager.Instance;
        if (!Hero.Dead) camera.ResetCameraMode();           // who has died is looked at, not followed
        camera.GetCurrentCameraMode()?.SetCameraConfigMode("Default");
        camera.SetCameraTarget(Hero.Transform);
        Controls.SetControlsSubPanel(ControlsType.Character, 0);
        MiniMap.Instance?.ResetTarget();
        vehicle.GetOut();
        Ride.Body.GiveBack();
        Ride.LeaveBehind(vehicle);
        Ride.Buttons.Change();
    }
}
