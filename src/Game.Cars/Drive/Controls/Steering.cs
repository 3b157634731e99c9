/*
 * Restores the saved steering scheme and sensitivities when it starts, and saves each later
 * choice. All three schemes are switched on through one method, which keeps the saved number, the
 * shown controls, the tilt flag and the nitro button in step. Sensitivities are stored as offsets
 * from the slider's middle, clamped on reading and turned into each control's own scale.
 */
using RooftopRedline.Engine.Ui;

namespace Game.Cars;

/// <summary>Three ways to steer, and how far each turns the wheel, as the player has chosen. It hangs beside the controls, on any road.</summary>
public sealed class Steering : Component
{
    /// <summary>Exactly one is shown, so only one writes.</summary>
    public Element arrowsControllerParent = null!, steeringControllerParent = null!, tiltControllerParent = null!;
    public Element nosPivot = null!;                    // holds the nitro button, which makes room for them
    public SteeringWheel steeringWheelController = null!;

    // In the settings, where there are any.
    public Choice? controllerChoice;
    public Slider? arrowSensitivitySlider, steeringWheelSensitivitySlider, tiltSensitivitySlider;

    const float SliderMiddle = 0.5f;

    protected override void Started()
    {
        // Any other number falls back to the arrows, and activating them writes 0 over it.
        switch (Saved.Int(SavedKeys.CurrentControllerType))
        {
            case 1: ActivateSteeringController(); break;
            case 2: ActivateTiltController(); break;
            default: ActivateArrowsController(); break;
        }
        // Applied even where there are no settings; the sliders, if any, only show the result.
        var (arrows, wheel, tilt) = (ApplyArrows(), ApplyWheel(), ApplyTilt());
        arrowSensitivitySlider?.Show(arrows + SliderMiddle);
        steeringWheelSensitivitySlider?.Show(wheel + SliderMiddle);
        tiltSensitivitySlider?.Show(tilt + SliderMiddle);
    }

    public void ActivateArrowsController() => Activate(0, arrowsControllerParent, nitroAt: 0);
    public void ActivateSteeringController() => Activate(1, steeringControllerParent, nitroAt: 40);
    public void ActivateTiltController() => Activate(2, tiltControllerParent, nitroAt: -100);

    void Activate(int type, Element scheme, float nitroAt)
    {
        Saved.Set(SavedKeys.CurrentControllerType, type);
        foreach (var parent in (ReadOnlySpan<Element>)[arrowsControllerParent, steeringControllerParent, tiltControllerParent])
            parent.IsShown = parent == scheme;
        RoadCar.useAccelerometerForSteering = type == 2;
        nosPivot.Shift = new(0, nitroAt);
        controllerChoice?.Show(type);
    }

    public void SetArrowSensitivity() => Keep(SavedKeys.ArrowSensitivity, arrowSensitivitySlider!, ApplyArrows);
    public void SetSteeringWheelSensitivity() => Keep(SavedKeys.SteeringWheelSensitivity, steeringWheelSensitivitySlider!, ApplyWheel);
    public void SetTiltSensitivity() => Keep(SavedKeys.TiltSensitivity, tiltSensitivitySlider!, ApplyTilt);

    /// <summary>
    /// Saves first, because apply reads the value back from the store: a slider at 0.75 is kept as
    /// 0.25.
    /// </summary>
    static void Keep(string key, Slider slider, Func<float> apply)
    {
        Saved.Set(key, slider.Value - SliderMiddle);
        apply();
    }

    /// <summary>Whatever a damaged file says, there is a way to steer.</summary>
    static float Stored(string key) => Math.Clamp(Saved.Float(key), -SliderMiddle, SliderMiddle);

    /// <summary>
    /// Offsets of -0.5, 0 and 0.5 give 0.5, 2 and 3.5.
    /// </summary>
    static float ApplyArrows()
    {
        float stored = Stored(SavedKeys.ArrowSensitivity);
        ArrowsControlButton.sensitivity = (stored * 1.5f + 1) * 2;
        return stored;
    }

    /// <summary>
    /// Divides, since a smaller full turn makes the wheel answer faster: -0.5 gives 1200 degrees, 0
    /// gives 300 and 0.5 about 171.
    /// </summary>
    float ApplyWheel()
    {
        float stored = Stored(SavedKeys.SteeringWheelSensitivity);
        steeringWheelController.maxAngle = 300 / (stored * 1.5f + 1);
        return stored;
    }

    /// <summary>
    /// Runs from 0.05 to 1.55 with 0.8 in the middle, so the lowest setting stays above zero.
    /// </summary>
    static float ApplyTilt()
    {
        float stored = Stored(SavedKeys.TiltSensitivity);
        AccelerometerInputSetter.sensitivity = stored * 1.5f + 0.8f;
        return stored;
    }
}
