using RooftopRedline.Engine.Ui;

namespace RooftopRedline.Content;

/// <summary>
/// The hero's controls. Stick, trigger and sprint serve him on foot and in flight: on a part that is switched, keys that are held
/// would be let go at every take-off.
/// </summary>
public sealed class HeroPanel : DrivePanel
{
    public new static readonly KeyTable Keys = new("On foot", CityPad.Layout)
    {
        { "Walk", Key.W, Key.A, Key.S, Key.D }, { "Look around", "Mouse, arrows", "Right stick" }, { "Sprint, stroll", Key.LeftShift, Key.LeftControl },
        { "Jump, climb", Key.Space }, { "Crouch, let go", Key.C }, { "Rope", Key.R }, { "Super-kick", Key.F }, { "Fly", Key.V },
        { "Aim", Key.MouseRight }, { "Strike, shoot", Key.MouseLeft }, { "Both without a mouse", "Right Shift, Ctrl" }, { "Reload", Key.G },
        { "Next weapon", Key.Q, Key.One, Key.Two, Key.Three }, { "All weapons, held: the wheel", Key.Tab }, { "Quests, new level", Key.J, Key.L },
    };

    /// <summary>What he can enter on foot, said where all hints are.</summary>
    public readonly Element Ways = new Element("Ways").Fill().Hidden();

    public HeroPanel(Element getOutOfCar) : base("Character")
    {
        var stick = new MoveStick();
        var (fire, aim) = AimArea.Build(Look, "Aim", "Fire");
        var sprint = new TouchButton("Sprint", "sprint", 84, Key.LeftShift) { GoesOn = true }.BottomRight(318, 10);
        var rope = new TouchButton("ShootRope", "rope", 92, Key.R).BottomRight(164, 124);
        var flees = new TouchButton("ShootRope", "rope", 1, Key.R) { Alpha = 0 };
        var kick = new TouchButton("SuperKick", "kick", 92, Key.F).BottomRight(56, 190).Hidden();
        var getIn = new TouchButton("GetIn", "get_in", 76, Key.E).Named("GetInButton").BottomRight(0, 330).Hidden();
        var metro = new HintLine("Metro", new KeyCap(Key.E), new Text("Take the metro", TextStyle.Strong), new Icon("metro", 30))
            .Clickable(static () => MetroManager.Instance.GetInMetro(), Key.E).Hidden();
        var (takeOff, land) = (Fly().BottomRight(176, 240), Fly().BottomRight(190, 0));

        var ground = Part("OnGroundControls", aim, stick).Fill();
        ground.Add(new TouchButton("GetIn", "get_in", 1, Key.E) { Alpha = 0 });             // before its sign is there
        ground.Add(new TouchButton("Jump", "jump", 104, Key.Space).BottomRight(190, 0),
            new TouchButton("Crouch", "crouch", 84, Key.C).BottomRight(424, 10),
            new TouchButton("Walk", "down", 1, Key.LeftControl) { Alpha = 0 });             // a thumb just pushes its stick less far
        Ways.Add(metro);
        var doors = new Element("Doors") { getIn }.Fill();
        ground.Add(flees, rope, kick, takeOff, doors, Transformation(into: "car"));
        var leap = new LeapGauge();
        ground.Add(leap);
        var flight = Part("OnFlyControls", aim, stick).Fill().Hidden();
        flight.Add(land);

        var aims = new TouchButton("Aim", "aim", 76, Key.MouseRight) { GoesOn = true }.BottomRight(290, 130);
        Add(new TouchButton("Aim", "aim", 1, Key.MouseRight) { Alpha = 0 });                // with fists, too, or a gamepad's trigger would walk backwards
        Add(stick, fire, aims, sprint);
        Add(ground, flight);
        Add(new SubPanelsController { ControlsType = ControlsType.Character, ControlPanels = [ground, flight] });
        Add(new HeroButtons
        {
            Leap = leap, Sprint = sprint, Rope = rope, Flees = flees, Kick = kick, Fly = [takeOff, land], GetIn = getIn, GetOut = getOutOfCar, Metro = metro,
            Ways = Ways, Doors = doors, Ground = ground, Aim = aims,
        });
    }

    Element Part(string name, JoyPad aim, MoveStick stick)
        => new(name) { new SubCharacterPanel { AimJoystick = aim, RotatePad = Look.Pad, MoveJoystick = stick.Stick } };

    static TouchButton Fly() => new("Fly", "fly", 84, Key.V);
}
