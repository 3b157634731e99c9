using RooftopRedline.Engine.Ui;

namespace Game.Cars;

/// <summary>
/// What a button of the drive does when it is pressed and let go: by a finger, a key or a gamepad, which all press the button itself.
/// </summary>
public abstract class DrivingButton : Component
{
    static readonly PerWorld<int> letGo = new();        // how often all were let go at once

    const float MoveTime = 0.1f;                        // seconds
    const float Pushed = 0.77f;                         // of its height: a pedal pressed down by 40 degrees

    TouchButton button = null!;
    bool isPressed;
    int known;

    protected static RoadCar Car => TheManager.kerv_controller;

    protected abstract void OnPress(bool pressed);

    /// <summary>The picture of a pedal goes down and comes up.</summary>
    protected static void Push(Element? pedal, bool pressed) => pedal?.Play(Motion.Scale, null, pressed ? Pushed : 1, MoveTime, Ease.InQuadratic);

    /// <summary>That of a lever leans over by some degrees.</summary>
    protected static void Pull(Element? lever, float degrees) => lever?.Play(Motion.Angle, null, degrees, MoveTime, Ease.InQuadratic);

    /// <summary>Everything that is pressed counts as new: the car's inputs have been written by somebody else.</summary>
    public static void ForgetAll() => letGo.Value++;

    protected override void Created() => (button, known) = (Object.Get<TouchButton>(), letGo.Value);

    protected override void Frame()
    {
        if (known != letGo.Value) (known, isPressed) = (letGo.Value, false);
        if (button.IsHeld != isPressed) Turn(!isPressed);
    }

    /// <summary>Nobody holds a button that has gone.</summary>
    protected override void Disabled()
    {
        if (isPressed) Turn(false);
    }

    void Turn(bool pressed)
    {
        isPressed = pressed;
        if (Car.IsAlive) OnPress(pressed);
    }
}
