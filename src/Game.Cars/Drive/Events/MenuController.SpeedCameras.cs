/*
 * Judges the car's speed when a speed camera is triggered and shows one of two results.
 * SpeedCamera notes the speed in currentSpeed, drops passes that don't count, then hands over to
 * PassCamera or ShowTooSlow, which both read that field. A pass stops the clock and stays on
 * screen until DisableCapturedSpeed undoes what PassCamera changed: clock, sounds, view and camera
 * pivot. A miss leaves the clock running, and its card goes after TooSlowLasts.
 */
using RooftopRedline.Engine.Ui;

namespace Game.Cars;

// Passing a speed camera: no stake and no run, one look at the speed.
public sealed partial class MenuController
{
    public Element speedCapturedParent = null!, tooSlowParent = null!, flash = null!;
    public Text speedCamCapturedCashLabel = null!, speedCapturedSpeedLabel = null!;
    public Text tooSlowRequiredSpeedLabel = null!, tooSlowCapturedSpeedLabel = null!, lowerSpeedDiamondLabel = null!;
    public Element tooSlowBackground = null!, tooSlowBackEffect = null!, tooSlowCapturedPivot = null!, tooSlowRequiredPivot = null!,
        tooSlowText = null!;
    public Sound? speedCapturedClip;

    const float Unnoticed = 30;                 // km/h; who is slower than that meant no photo
    const float TooSlowLasts = 2;               // seconds
    const float Blinded = 2;                    // seconds for which the next camera, which may stand in the same place, sees nothing

    static readonly Vector3 photographer = new(0, -0.5f, 0.7f);

    const float SleepUntil = 50;                // metres from where the drive begins or goes on

    Vector3? camerasWakeFrom;
    float currentSpeed;
    /// <summary>
    /// Minus infinity makes the time since the last photo infinite, so the first photo is never
    /// held back by Blinded.
    /// </summary>
    double capturedAt = double.NegativeInfinity;
    string viewBefore = "";

    /// <summary>Nobody is photographed who has hardly set out.</summary>
    internal bool CamerasSleep => camerasWakeFrom != null;

    void WakeCameras()
    {
        if (camerasWakeFrom is { } from && Vector3.Distance(Car.Position, from) > SleepUntil) camerasWakeFrom = null;
    }

    public void SpeedCamera()
    {
        currentSpeed = kervController.speed;
        if (Clock.GameTime - capturedAt < Blinded) return;
        // Slow cars are ignored only where they also miss the target: 28 km/h is dropped at a
        // camera that wants 80, but passes at one that wants 25.
        if (currentSpeed < Unnoticed && currentSpeed < requiredSpeed) return;
        speedCapturedClip ??= World.Assets.Find<Sound>("Audios/SpeedCaptured");
        effectAudioSource.PlayOnce(speedCapturedClip);
        flash.IsShown = true;
        if (currentSpeed >= requiredSpeed) PassCamera();
        else ShowTooSlow();
    }

    void PassCamera()
    {
        (viewBefore, capturedAt) = (currentCameraMode, Clock.GameTime);
        // viewBefore is filled first, so that DisableCapturedSpeed can go back to the view the
        // player had.
        UseTPSCamera();
        Clock.Scale = 0;
        SaveEvent();
        SpawnNextLevel();
        var camera = eventProperties!;
        // A cashReward of 500 and a cupReward of 3 give 50 + 30 = 80 points.
        TheManager.AddLevelPoints(camera.cashReward / 10f + camera.cupReward * 10);
        CheckForNextLeague();
        speedCapturedParent.IsShown = true;
        speedCamCapturedCashLabel.Write($"{camera.cashReward}");
        speedCapturedSpeedLabel.Write($"{MathF.Ceiling(currentSpeed * mileMultiplier):#}");
        EnableCarSounds(false);
        gamePlayParent.IsShown = false;
        TurnCameraRound();
        ResetCarInputs();
        Saved.Add(SavedKeys.TotalWin, 1);
        // Comes last, because the points and the cash label are read from this camera.
        camera.Object.Destroy();
    }

    void ShowTooSlow()
    {
        tooSlowParent.IsShown = true;
        // A second miss within two seconds drops the pending call, which would otherwise hide the
        // new card too early.
        CancelCalls(DisableTooSlow);
        After(TooSlowLasts, DisableTooSlow);
        tooSlowRequiredSpeedLabel.Write($"{MathF.Round(requiredSpeed * mileMultiplier):#}");
        // Rounded down, so that with a multiplier of 1 a speed of 99.6 against 100 reads 99, not
        // 100.
        tooSlowCapturedSpeedLabel.Write($"{MathF.Floor(currentSpeed * mileMultiplier):#}");
        TheManager.ScaleTweener(tooSlowCapturedSpeedLabel);
        lowerSpeedDiamondLabel.Write($"{eventLevelNoZero}");
        tooSlowRequiredPivot.Alpha = tooSlowBackEffect.Alpha = tooSlowText.Alpha = 0;
        foreach (var grows in (ReadOnlySpan<Element>)[tooSlowBackground, tooSlowBackEffect]) TheManager.ScaleTweener(grows);
        foreach (var slides in (ReadOnlySpan<Element>)[tooSlowCapturedPivot, tooSlowRequiredPivot, tooSlowText]) TheManager.PositionTweener(slides);
    }

    /// <summary>So that the photo shows the car's face.</summary>
    void TurnCameraRound()
    {
        var camera = TheManager.kerv_camera;
        camera.shakes = false;
        camera.Transform.Angles = new(0, Rotations.ToAngles(speedCameraRot).Y - 180, 0);
        camera.Object.Child("Pivot")!.Transform.LocalPosition = photographer;
    }

    public void DisableTooSlow() => tooSlowParent.IsShown = false;

    public void DisableFlash() => flash.IsShown = false;

    /// <summary>The photo has been looked at: the game goes on.</summary>
    public void DisableCapturedSpeed()
    {
        Clock.Scale = 1;
        speedCapturedParent.IsShown = false;
        gamePlayParent.IsShown = true;
        EnableCarSounds(true);
        var camera = TheManager.kerv_camera;
        camera.Object.Child("Pivot")!.Transform.LocalPosition = Vector3.Zero;
        camera.shakes = true;
        // Any other view needs no call, since the one from UseTPSCamera is still on.
        if (viewBefore == "Inside") UseInsideCamera();
        else if (viewBefore == "Hood") UseHoodCamera();
        ShowNextLeague();
    }
}
