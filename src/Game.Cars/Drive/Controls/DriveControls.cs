using RooftopRedline.Engine.Ui;

namespace Game.Cars;

/// <summary>Pedals, wheel, gears and switches, and what the player has chosen for them.</summary>
public sealed class DriveControls : DrivePart
{
    public GasButton gasButton = null!;
    public ArrowsControlButton leftButton = null!, rightButton = null!;
    public SteeringWheel steeringWheelController = null!;

    /// <summary>Three ways to steer. Exactly one is shown, so only one writes.</summary>
    public Element arrowsControllerParent = null!, steeringControllerParent = null!, tiltControllerParent = null!;
    public Element nosPivot = null!;                    // holds the nitro button, which makes room for them
    public Element manualGearShiftingParent = null!;
    public Element headLightButton = null!;

    // In the settings.
    public Choice controllerChoice = null!, shiftingChoice = null!;
    public Slider arrowSensitivitySlider = null!, steeringWheelSensitivitySlider = null!, tiltSensitivitySlider = null!;
    public Toggle absOnObject = null!, espOnObject = null!, driftOnObject = null!;

    public bool headLightsOn;

    const float SliderMiddle = 0.5f;

    protected override void Started()
    {
        if (Drive.gpm.todSky.IsNight) EnableHeadLights();
        else DisableHeadLights();
        switch (Saved.Int(SavedKeys.CurrentControllerType))
        {
            case 1: ActivateSteeringController(); break;
            case 2: ActivateTiltController(); break;
            default: ActivateArrowsController(); break;
        }
        if (TheManager.currentGearShiftingType == 1) EnableManualShifting();
        else EnableAutomaticShifting();
        arrowSensitivitySlider.Show(ApplyArrows(Saved.Float(SavedKeys.ArrowSensitivity)) + SliderMiddle);
        steeringWheelSensitivitySlider.Show(ApplyWheel(Saved.Float(SavedKeys.SteeringWheelSensitivity)) + SliderMiddle);
        tiltSensitivitySlider.Show(ApplyTilt(Saved.Float(SavedKeys.TiltSensitivity)) + SliderMiddle);
        absOnObject.Show(kervController.ABS);
        espOnObject.Show(kervController.ESP);
        driftOnObject.Show(TheManager.driftExtremeMode);
        ResetCarInputs();
    }

    // ---- ways to steer -------------------------------------------------------------------------------------------------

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
        controllerChoice.Show(type);
    }

    public void SetArrowSensitivity() => Keep(SavedKeys.ArrowSensitivity, arrowSensitivitySlider, ApplyArrows);
    public void SetSteeringWheelSensitivity() => Keep(SavedKeys.SteeringWheelSensitivity, steeringWheelSensitivitySlider, ApplyWheel);
    public void SetTiltSensitivity() => Keep(SavedKeys.TiltSensitivity, tiltSensitivitySlider, ApplyTilt);

    static void Keep(string key, Slider slider, Func<float, float> apply)
    {
        Saved.Set(key, slider.Value - SliderMiddle);
        apply(Saved.Float(key));
    }

    static float ApplyArrows(float stored)
    {
        ArrowsControlButton.sensitivity = (stored * 1.5f + 1) * 2;
        return stored;
    }

    float ApplyWheel(float stored)
    {
        steeringWheelController.maxAngle = 300 / (stored * 1.5f + 1);
        return stored;
    }

    static float ApplyTilt(float stored)
    {
        AccelerometerInputSetter.sensitivity = stored * 1.5f + 0.8f;
        return stored;
    }

    // ---- gears ---------------------------------------------------------------------------------------------------------

    public void ManualShiftingButton()
    {
        EnableManualShifting();
        Saved.Set(SavedKeys.CurrentGearShiftingType, 1);
    }

    public void AutomaticShiftingButton()
    {
        EnableAutomaticShifting();
        Saved.Set(SavedKeys.CurrentGearShiftingType, 0);
    }

    public void EnableManualShifting() => ShiftBy(hand: true);
    public void EnableAutomaticShifting() => ShiftBy(hand: false);

    void ShiftBy(bool hand)
    {
        RoadCar.useAutomaticGear = !hand;
        manualGearShiftingParent.IsShown = hand;
        shiftingChoice.Show(hand ? 1 : 0);
    }

    public void GearUp()
    {
        if (kervController.changingGear || kervController.currentGear >= kervController.totalGears - 1) return;
        kervController.ChangeGear(kervController.direction < 0 ? 0 : kervController.currentGear + 1);
    }

    public void GearDown()
    {
        if (kervController.currentGear >= 0) kervController.ChangeGear(kervController.currentGear - 1);
    }

    // ---- lamps ---------------------------------------------------------------------------------------------------------

    public void HeadLightsButton()
    {
        if (headLightsOn) DisableHeadLights();
        else EnableHeadLights();
    }

    public void EnableHeadLights() => SwitchHeadLights(true);
    public void DisableHeadLights() => SwitchHeadLights(false);

    void SwitchHeadLights(bool on)
    {
        headLightsOn = on;
        TheManager.headLightsParent?.IsOn = on;
        TheManager.headLensFlares?.IsOn = on && Drive.Views.currentCameraMode == "TPS";
        headLightButton.Ink = on ? Palette.Pure : Palette.Steel;
    }

    // ---- aids ----------------------------------------------------------------------------------------------------------

    public void AbsButton() => absOnObject.Show(kervController.ABS = !kervController.ABS);

    public void EspButton()
    {
        kervController.ESP = !kervController.ESP;
        kervController.TCS = !kervController.TCS;
        espOnObject.Show(kervController.ESP);
    }

    /// <summary>Slides are easy for good, or only by the handbrake.</summary>
    public void DriftGripButton()
    {
        TheManager.driftMode = TheManager.driftExtremeMode = !TheManager.driftExtremeMode;
        SettleWheels();
        driftOnObject.Show(TheManager.driftExtremeMode);
    }

    void SettleWheels()
    {
        kervController.FrontWheelCollider.SetProperBehaviourSettings();
        kervController.RearWheelCollider.SetProperBehaviourSettings();
    }

    /// <summary>Nothing is pressed any more. What a player still holds counts again as soon as its button is there.</summary>
    public void ResetCarInputs()
    {
        DrivingButton.ForgetAll();
        leftButton.Release();
        rightButton.Release();
        kervController.steerInput = kervController.handbrakeInput = kervController.brakeInput = 0;
        kervController.boostInput = 1;
        TheManager.SetActiveLensFlares(false);
        gasButton.Release();
        gasButton.Pressed();
        CarMaterials.SetBrakeMaterial(CarMaterials.brakeLightsOnDefaultEmmision);
        if (!TheManager.driftExtremeMode) TheManager.driftMode = false;
        SettleWheels();
    }
}
