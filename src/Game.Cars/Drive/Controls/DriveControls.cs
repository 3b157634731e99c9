/*
 * Carries what the player presses or chooses over to the car, and keeps the buttons and switches
 * on the screen in step with it. At the start it takes lamps from the sky, gears from the stored
 * choice and aids from the car, then clears the inputs. Later the buttons call in here for gears,
 * lamps and aids, while pedals and arrows write their inputs to the car themselves, frame by
 * frame. ResetCarInputs brings both sides back to rest together.
 */
using RooftopRedline.Engine.Ui;

namespace Game.Cars;

/// <summary>Pedals, wheel, gears and switches, and what the player has chosen for them.</summary>
public sealed class DriveControls : DrivePart
{
    public GasButton gasButton = null!;
    public ArrowsControlButton leftButton = null!, rightButton = null!;
    public readonly Steering Steering = new();
    public Element manualGearShiftingParent = null!;
    public Element headLightButton = null!;

    // In the settings.
    public Choice shiftingChoice = null!;
    public Toggle absOnObject = null!, espOnObject = null!, driftOnObject = null!;

    public bool headLightsOn;

    protected override void Started()
    {
        if (Drive.gpm.todSky.IsNight) EnableHeadLights();
        else DisableHeadLights();
        if (TheManager.currentGearShiftingType == 1) EnableManualShifting();
        else EnableAutomaticShifting();
        absOnObject.Show(kervController.ABS);
        espOnObject.Show(kervController.ESP);
        driftOnObject.Show(TheManager.driftExtremeMode);
        ResetCarInputs();
    }

    // ---- gears ---------------------------------------------------------------------------------------------------------

    public void ManualShiftingButton()
    {
        // Only the two button methods save the choice; Started goes through EnableManualShifting
        // or EnableAutomaticShifting, which leave what is saved alone.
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
        // Gears count from 0: with totalGears 6 the highest is 5, and at 5 nothing happens.
        if (kervController.changingGear || kervController.currentGear >= kervController.totalGears - 1) return;
        // While direction is negative it goes to gear 0, whatever currentGear says; otherwise from
        // 2 to 3.
        kervController.ChangeGear(kervController.direction < 0 ? 0 : kervController.currentGear + 1);
    }

    public void GearDown()
    {
        // At gear 0 it still asks for -1; below 0 it asks for nothing.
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
        // Flares show only from outside. DriveViews reads headLightsOn when the view changes, so
        // that field must hold the state even while they are hidden.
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
    public void DriftGripButton() => Drift(!TheManager.driftExtremeMode);

    /// <summary>Also for an event that is about it.</summary>
    internal void Drift(bool isEasy)
    {
        TheManager.driftMode = TheManager.driftExtremeMode = isEasy;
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
        // Raises a count that each button compares in its next frame, so one still held reports
        // its press anew after the zeros below.
        DrivingButton.ForgetAll();
        leftButton.Release();
        rightButton.Release();
        kervController.steerInput = kervController.handbrakeInput = kervController.brakeInput = 0;
        // Boost rests at 1, unlike the other inputs.
        kervController.boostInput = 1;
        TheManager.SetActiveLensFlares(false);
        gasButton.Release();
        // Hands the zero just set by Release to the car now, without waiting for the pedal's next
        // frame; the other way round the old value would go out.
        gasButton.Pressed();
        CarMaterials.SetBrakeMaterial(CarMaterials.brakeLightsOnDefaultEmmision);
        // Easy slides chosen for good outlast a reset; otherwise driftMode ends here, before the
        // wheels are settled.
        if (!TheManager.driftExtremeMode) TheManager.driftMode = false;
        SettleWheels();
    }
}
