using RooftopRedline.Engine.Ui;

namespace RooftopRedline.Content;

public sealed class MechPanel : DrivePanel
{
    public MechPanel() : base("Mech")
    {
        var (stick, reload, getOut) = (new MoveStick(), Reload(), GetOut());
        var (fire, aim) = AimArea.Build(Look, "Fire");
        var left = new TouchButton("TurnLeft", "left", 84, Key.Q).BottomLeft(290, 20).Hidden();
        var right = new TouchButton("TurnRight", "right", 84, Key.R).BottomLeft(390, 20).Hidden();
        Add(stick, fire, reload);
        Add(new TouchButton("Fire2", "launcher", 92, Key.MouseRight).BottomRight(184, 20), left, right);
        Add(Transformation(), getOut, GetOutByKey());
        Add(new MechControlPanel
        {
            ControlsType = ControlsType.Mech, AimJoystick = aim, RotatePad = Look.Pad,
            MoveJoystick = stick.Stick, ReloadIndicator = reload, GetOutButton = getOut,
            GetInAnimationLength = 3, RotateLeft = left, RotateRight = right,
        });
    }
}
