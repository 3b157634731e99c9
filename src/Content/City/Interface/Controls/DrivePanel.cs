using RooftopRedline.Engine.Ui;

namespace RooftopRedline.Content;

/// <summary>What all panels share. Each fades in, with the pad to look around behind its buttons.</summary>
public abstract class DrivePanel : Element
{
    public static readonly KeyTable Keys = new("Driving", CityPad.Layout)
    {
        { "Get in and out", Key.E }, { "Gas, brake", Key.W, Key.S }, { "Steer", Key.A, Key.D }, { "Radio", Key.Z, Key.X },
        { "Lean back, forwards", Key.LeftControl, Key.LeftShift }, { "Robot to car, and back", Key.T },
    };

    const float Quick = 15, Calm = 80;              // kilometres per hour
    const float Backwards = 2.2f;                   // times as calm: there it turns about its nose, and spins

    protected readonly LookPad Look = new();

    protected DrivePanel(string name) : base(name)
    {
        this.InReach().Hidden();
        Add(new PanelAnimator(Motion.Alpha, away: 0));
        Add(Look);
    }

    /// <summary>For a hero who turns into a car and back.</summary>
    protected static TouchButton Transformation(string into = "mech")
        => new TouchButton("Action", into, 76, Key.T).Named("Transformation").BottomRight(0, 450).Hidden();

    /// <summary>A finger waits until its sign is there, the key doesn't.</summary>
    protected static TouchButton GetOutByKey() => new("GetOut", "get_out", 1, Key.E) { Alpha = 0 };

    protected static TouchButton GetOut() => new TouchButton("GetOut", "get_out", 76, Key.E).Named("GetOutButton").BottomRight(0, 356).Hidden();

    /// <summary>From 0 to 1, by speed. A tap shall move him aside in his lane, not off the road.</summary>
    protected static float CalmHands()
    {
        float speed = PlayerInteractionsManager.Instance?.LastDrivableVehicle is { } driven ? driven.Speed() : 0;
        return Blend.ShareOf(speed < 0 ? -speed * Backwards : speed, Quick, Calm);
    }

    protected static AxisPair Steering() => new("Horizontal",
        less: new TouchButton("Left", "left", 132, Key.A).BottomLeft(20, 12),
        more: new TouchButton("Right", "right", 132, Key.D).BottomLeft(176, 12)) { FollowsStick = true, Calm = CalmHands };

    protected static AxisPair Pedals() => new("Vertical",
        less: new TouchButton("Brake", "brake", 116, Key.S).BottomRight(176, 0),
        more: new TouchButton("Gas", "gas", 144, Key.W).BottomRight(8, 8));

    /// <summary>Full right after a shot, empty when the gun is ready: a thin line between the map and the hero's health.</summary>
    protected static Picture Reload() => new Picture { Filled = 0, Radius = 3, Tint = Palette.Amber, FillsTowards = Direction.Right }
        .Named("Reload").Sized(SmallMap.Size, 6).TopLeft(0, SmallMap.Size + 2);
}
