using RooftopRedline.Engine.Ui;

namespace RooftopRedline.Content;

/// <summary>
/// The hero's controls. Stick, trigger and sprint serve him on foot and in flight: on a part that is switched, keys that are held
/// would be let go at every take-off.
/// </summary>
public sealed class HeroPanel : DrivePanel
{
    public HeroPanel() : base("Character")
    {
        var stick = new MoveStick();
        var (fire, aim) = AimArea.Build(Look, "Aim", "Fire");
        var ground = Part("OnGroundControls", aim, stick).Fill();
        var flight = Part("OnFlyControls", aim, stick).Fill().Hidden();

        ground.Add(
            new TouchButton("Jump", "jump", 104, Key.Space).BottomRight(190, 0),
            new TouchButton("Crouch", "crouch", 84, Key.C).BottomRight(424, 10),
            new TouchButton("ShootRope", "rope", 92, Key.R).BottomRight(164, 124),
            new TouchButton("SuperKick", "kick", 92, Key.F).BottomRight(56, 190),
            Fly().BottomRight(176, 240),
            new TouchButton("GetIn", "get_in", 76, Key.E).Named("GetInButton").BottomRight(0, 330).Hidden(),
            Transformation());
        flight.Add(Fly().BottomRight(190, 0));

        Add(stick, fire);
        Add(new TouchButton("Aim", "aim", 76, Key.MouseRight).BottomRight(290, 130));
        Add(new TouchButton("Sprint", "sprint", 84, Key.LeftShift).BottomRight(318, 10));
        Add(ground, flight);
        Add(new SubPanelsController { ControlsType = ControlsType.Character, ControlPanels = [ground, flight] });
    }

    Element Part(string name, JoyPad aim, MoveStick stick)
        => new(name) { new SubCharacterPanel { AimJoystick = aim, RotatePad = Look.Pad, MoveJoystick = stick.Stick } };

    static TouchButton Fly() => new("Fly", "fly", 84, Key.V);
}
