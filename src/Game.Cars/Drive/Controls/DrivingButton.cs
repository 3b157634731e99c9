using RooftopRedline.Engine.Ui;

namespace Game.Cars;

/// <summary>
/// What a button of the drive does when it is pressed and let go: by a finger, a key or a gamepad, which all press the button itself.
/// </summary>
public abstract class DrivingButton : Component
{
    static readonly PerWorld<int> letGo = new();        // how often all were let go at once

    TouchButton button = null!;
    bool isPressed;
    int known;

    protected static RoadCar Car => TheManager.kerv_controller;

    protected abstract void OnPress(bool pressed);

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
