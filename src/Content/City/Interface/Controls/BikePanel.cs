using RooftopRedline.Engine.Ui;

namespace RooftopRedline.Content;

/// <summary>Motorcycles and bicycles: a stick that only steers, and a rider who leans forwards and backwards.</summary>
public sealed class BikePanel : DrivePanel
{
    readonly ControlButtonManager pedals = new();
    readonly TouchButton gas = new TouchButton("Gas", "gas", 144, Key.W) { GoesOn = true }.BottomRight(8, 8);
    readonly TouchButton brake = new TouchButton("Brake", "brake", 116, Key.S) { GoesOn = true }.BottomRight(176, 0);

    public BikePanel(string name, ControlsType kind) : base(name)
    {
        var stick = new MoveStick(AxesToUse.OnlyHorizontal);
        var getOut = GetOut();
        Add(stick);
        Add(brake, gas);
        Add(new AxisPair("Lean",
            less: new TouchButton("LeanBack", "up", 76, Key.LeftControl).BottomRight(312, 100),
            more: new TouchButton("LeanForward", "down", 76, Key.LeftShift).BottomRight(312, 8)));
        if (kind == ControlsType.Bike) Add(new TouchButton("Jump", "jump", 92, Key.Space).BottomRight(176, 140));
        Add(Transformation(), getOut, GetOutByKey());
        Add(pedals);
        Add(new BikeControlPanel
        {
            ControlsType = kind, Joysticks = [stick.Stick], ButtonManager = pedals, GetOutButton = getOut, GetInAnimationLength = 2,
        });
    }

    protected override void Frame() => pedals.SetAxis((gas.IsHeld ? 1 : 0) - (brake.IsHeld ? 1 : 0));
}
