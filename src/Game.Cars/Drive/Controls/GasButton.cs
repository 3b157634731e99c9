using RooftopRedline.Engine.Ui;

namespace Game.Cars;

/// <summary>The accelerator goes down softly, and up a little faster.</summary>
public sealed class GasButton : DrivingButton
{
    public Element? gasSpritePivot;         // the pedal's picture
    public float input;                     // from 0 to 1
    public float direction = Lifts;         // change per second

    const float Sinks = 8, Lifts = -10;

    static readonly PerWorld<bool> isDown = new();

    public static bool pressed { get => isDown.Value; set => isDown.Value = value; }

    protected override void Created()
    {
        base.Created();
        pressed = false;
    }

    protected override void OnPress(bool pressed)
    {
        GasButton.pressed = pressed;
        Push(gasSpritePivot, pressed);
        direction = pressed ? Sinks : Lifts;
    }

    protected override void Frame()
    {
        base.Frame();
        input = Math.Clamp(input + Clock.FrameTime * direction, 0, 1);
        if (Car.IsAlive) Pressed();
    }

    public void Pressed()
    {
        Car.gasInput = input;
        // In reverse the accelerator brakes, and the lamps say so.
        if (pressed && Car.direction > 0) TheManager.SetActiveLensFlares(false);
    }

    public void Release() => (input, direction, pressed) = (0, Lifts, false);
}
