using RooftopRedline.Engine.Ui;

namespace RooftopRedline.Content;

public sealed class HelicopterPanel : DrivePanel
{
    public HelicopterPanel() : base("Helicopter")
    {
        var (stick, reload, getOut) = (new MoveStick(keySpeed: 4), Reload(), GetOut());
        var (fire, aim) = AimArea.Build(Look, "Fire");
        Add(stick, fire, reload);
        Add(new TouchButton("Fire2", "launcher", 92, Key.MouseRight).BottomRight(184, 20));
        Add(new AxisPair("Vertical_Heli",
            less: new TouchButton("Sink", "down", 84, Key.LeftControl).BottomRight(300, 8),
            more: new TouchButton("Climb", "up", 84, Key.Space).BottomRight(300, 112)));
        Add(Transformation(), getOut, GetOutByKey(), new RotorSign().Bottom(150));
        Add(new HelicopterControlPanel
        {
            ControlsType = ControlsType.Copter, AimJoystick = aim, RotatePad = Look.Pad,
            MoveJoystick = stick.Stick, ReloadIndicator = reload, GetOutButton = getOut,
        });
    }
}
