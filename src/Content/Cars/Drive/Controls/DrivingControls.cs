/*
 * Builds the controls for driving and hands each working part to the object that runs it. The
 * constructor that takes a Steering lays out everything: arrows, wheel and tilt under three
 * parents that the Steering receives, then nitro, pedals and handbrake. The one that takes
 * DriveControls runs that first and then fills the gears, which otherwise stay hidden and empty.
 * Button joins a touch button, its key and a DrivingButton.
 */
using RooftopRedline.Engine.Ui;

namespace RooftopRedline.Content;

/// <summary>
/// What one presses while driving, at the lower edge of the display: three ways to steer, pedals, nitro, gears. Gears
/// are for who has a drive's controller.
/// </summary>
public sealed class DrivingControls : Element
{
    /// <summary>
    /// The buttons below name their keys again, so a key that changes here has to change there too.
    /// </summary>
    public static readonly KeyTable Keys = new("Own car", DrivePad.Layout)
    {
        { "Gas, brake", Key.W, Key.S }, { "Steer", Key.A, Key.D }, { "Handbrake", Key.Space }, { "Nitro", Key.LeftShift },
        { "Gears by hand", Key.E, Key.Q },
        { "Back on its wheels, or on the road", Key.R }, { "Mend an engine that smokes", Key.F }, { "Another view", Key.C }, { "Look around", "Mouse", "Right stick" }, { "Lights", Key.L }, { "Sell diamonds", Key.B },
        { "In a run: help for a diamond", Key.V }, { "In a run: begin anew, or leave", Key.X },
    };

    const float WheelSize = 390;

    readonly ArrowsControlButton left = new() { left = true }, right = new() { right = true };
    readonly GasButton gas = new();
    readonly SteeringWheel wheel = new();
    readonly Element arrows = new Element("Arrows").Fill(),
        turned = new Element("Wheel").Fill().Hidden(), tilted = new Element("Tilt").Fill().Hidden();
    readonly Element nitro = new Element("Nitro").Fill(), gears = new Element("Gears").Fill().Hidden();

    public DrivingControls(DriveControls drive) : this(drive.Steering)
    {
        // The other constructor has run by now, so left, right and gas already sit in their touch
        // buttons when drive receives them below.
        gears.Add(new TouchButton("GearUp", "up", 76, Key.E) { Clicked = _ => drive.GearUp() }.BottomLeft(20, 264),
            new TouchButton("GearDown", "down", 76, Key.Q) { Clicked = _ => drive.GearDown() }.BottomLeft(20, 176));
        (drive.leftButton, drive.rightButton, drive.gasButton, drive.manualGearShiftingParent) = (left, right, gas, gears);
    }

    public DrivingControls(Steering? steering = null)
    {
        // Without one given, a new Steering is made and added below, so the three parents have an
        // owner either way.
        steering ??= new();
        (steering.arrowsControllerParent, steering.steeringControllerParent, steering.tiltControllerParent) = (arrows, turned, tilted);
        (steering.nosPivot, steering.steeringWheelController) = (nitro, wheel);
        Add(steering);
        this.Fill();
        arrows.Add(new FreesMouse());
        arrows.Add(Button("Left", "left", 132, Key.A, left).BottomLeft(20, 12), Button("Right", "right", 132, Key.D, right).BottomLeft(176, 12));
        turned.Add(new Element("Hub") { new Icon("steering", WheelSize, Palette.Pure.Fade(0.8f)) { wheel }.Centre() }.Sized(WheelSize).BottomLeft(0, -20));
        tilted.Add(new AccelerometerInputSetter());
        nitro.Add(Button("Nitro", "nitro", 92, Key.LeftShift, new NOSButton()).BottomRight(384, 244));
        Add(new PadKeys(DrivePad.Layout));
        Add(arrows, turned, tilted, nitro, gears);
        Add(Button("Brake", "brake", 116, Key.S, new BrakeButton()).BottomRight(424, 0),
            Button("Handbrake", "handbrake", 92, Key.Space, new HandBrakeButton()).BottomRight(440, 136),
            Button("Gas", "gas", 76, Key.W, gas).BottomRight(165, -8));
    }

    /// <summary>A pedal that is still held when the display comes back goes on.</summary>
    static TouchButton Button(string name, string icon, float size, Key key, DrivingButton action)
    {
        var button = new TouchButton("Drive" + name, icon, size, key) { GoesOn = true };
        button.Add(action);
        // Inactive icons are searched too, so the picture is found even while the button is
        // switched off. Each of the three pedal types keeps it in a field of its own.
        var picture = button.Object.FindBelow<Icon>(alsoInactive: true);
        if (action is GasButton gas) gas.gasSpritePivot = picture;
        if (action is BrakeButton brake) brake.brakeSpritePivot = picture;
        if (action is HandBrakeButton lever) lever.handBrakeSpritePivot = picture;
        // Made as "DriveLeft", for example, it goes on in the tree as plain "Left".
        return button.Named(name);
    }
}
