using RooftopRedline.Engine.Ui;

namespace RooftopRedline.Content;

public sealed class CarPanel : DrivePanel
{
    /// <summary>Shown by the hero, who alone knows when he sits.</summary>
    public readonly Element GetOutButton = GetOut();

    public CarPanel() : base("Car")
    {
        Add(Steering(), Pedals());
        Add(new AxisPair("Radio",
            less: new TouchButton("PreviousStation", "left", 60, Key.Z).BottomRight(384, 20),
            more: new TouchButton("NextStation", "radio", 76, Key.X).BottomRight(312, 12)));
        Add(Transformation(), GetOutButton, GetOutByKey());
        Add(new CarControlPanel { ControlsType = ControlsType.Car });
    }
}
