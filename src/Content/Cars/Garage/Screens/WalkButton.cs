using RooftopRedline.Engine.Ui;

namespace RooftopRedline.Content;

/// <summary>Walks around the car for as long as somebody holds it: for keys, and for fingers that don't like to drag.</summary>
sealed class WalkButton : Component
{
    const float Speed = 1.3f;               // units of the orbit in a second

    readonly CameraRotateAroundObject orbit;
    readonly int side;
    bool isHeld;

    WalkButton(CameraRotateAroundObject orbit, int side) => (this.orbit, this.side) = (orbit, side);

    public static Button Build(MainGarageManager garage, int side)
    {
        var button = Button.Round(side < 0 ? "left" : "right");
        var walk = new WalkButton(garage.rig.cameraRotateAround, side);
        (button.Key, button.IsFocusable) = (side < 0 ? Key.Left : Key.Right, false);
        button.Pressed += _ => walk.Begin();
        button.Released += _ => walk.isHeld = false;
        button.Add(walk);
        return button;
    }

    void Begin()
    {
        orbit.Begin(new(orbit.xCurrent, orbit.yCurrent));
        isHeld = true;
    }

    protected override void Disabled() => isHeld = false;

    protected override void Frame()
    {
        if (isHeld) orbit.xCurrent += side * Speed * Clock.RealFrameTime;
    }
}
