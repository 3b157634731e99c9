/*
 * Switches the joysticks and the button manager together as the panel opens and closes. Both
 * overrides also call the base, which starts or cancels the wait for the get-out button.
 */
namespace Game.GlobalComponent;

/// <summary>For motorcycles and bicycles: sticks steer, buttons drive.</summary>
public sealed class BikeControlPanel : VehicleControlPanel
{
    public Joystick[] Joysticks = [];
    public ControlButtonManager ButtonManager = null!;

    public override void OnOpen()
    {
        Switch(true);
        base.OnOpen();
    }

    public override void OnClose()
    {
        Switch(false);
        base.OnClose();
    }

    void Switch(bool status)
    {
        foreach (var stick in Joysticks) stick.IsOn = status;
        ButtonManager.IsOn = status;
    }
}
