using RooftopRedline.Engine.Ui;

namespace Game.Cars;

/// <summary>Passing a speed camera: no stake and no run, one look at the speed.</summary>
public sealed class SpeedCameras : DrivePart
{
    public Element fastEventInfoParent = null!;
    public Text fastEventNameLabel = null!, fastEventPurposeLabel = null!, fastEventCashLabel = null!;
    public SceneObject? fastEventObject;                                    // the speed camera that was shown last

    public Element speedCapturedParent = null!, tooSlowParent = null!, flash = null!;
    public Text speedCamCapturedCashLabel = null!, speedCapturedSpeedLabel = null!;
    public Text tooSlowRequiredSpeedLabel = null!, tooSlowCapturedSpeedLabel = null!, lowerSpeedDiamondLabel = null!;
    public Element tooSlowBackground = null!, tooSlowBackEffect = null!, tooSlowCapturedPivot = null!, tooSlowRequiredPivot = null!,
        tooSlowText = null!;
    public Sound? speedCapturedClip;

    public float requiredSpeed;                         // kilometres per hour; of the speed camera entered last
    public int currentReward;
    public Quaternion speedCameraRot;                   // how its sign was turned then

    const float InfoLasts = 4;                  // seconds
    const float Unnoticed = 30;                 // km/h; who is slower than that meant no photo
    const float TooSlowLasts = 2;               // seconds
    const float WakesIn = 1.2f, Slowest = 0.15f;            // real seconds until the drive runs at its pace again, and the share at which it begins
    const float Blinded = 2;                    // seconds for which the next camera, which may stand in the same place, sees nothing

    static readonly Vector3 photographer = new(0, -0.5f, 0.7f);

    const float SleepUntil = 50;                // metres from where the drive begins or goes on

    const float Ahead = 0.8f;                   // cosine of the angle to his way up to which a camera lies on it
    const float Eye = 1.5f;                     // metres above the road

    readonly List<SceneObject> near = [];       // that he hasn't been told of yet
    Vector3? camerasWakeFrom;
    float currentSpeed;
    double capturedAt = double.NegativeInfinity;
    string viewBefore = "";

    /// <summary>Nobody is told that he is too slow who has hardly set out.</summary>
    internal bool Sleeps(Transform camera) => camerasWakeFrom is { } from && Vector3.Distance(from, camera.Position) < SleepUntil;

    protected override void Started() => Sleep();

    /// <summary>Until the car has got some way from here.</summary>
    public void Sleep() => camerasWakeFrom = Car.Position;

    protected override void Frame()
    {
        if (camerasWakeFrom is { } from && Vector3.Distance(Car.Position, from) > SleepUntil) camerasWakeFrom = null;
        for (int i = near.Count - 1; i >= 0; i--)
            if (!near[i].IsAlive) near.RemoveAt(i);
            else if (!Sleeps(near[i].Transform) && IsInSight(near[i].Transform.Position))
            {
                EventInfo(near[i]);
                near.RemoveAt(i);
            }
    }

    /// <summary>He is told of it as soon as it lies ahead of him: not behind his back, and not round a corner.</summary>
    internal void Approach(SceneObject camera) => near.Add(camera);

    internal void Leave(SceneObject camera) => near.Remove(camera);

    bool IsInSight(Vector3 camera)
    {
        var (way, up) = (camera - Car.Position, Vector3.UnitY * Eye);
        return Vector3.Dot(way.Normalized, Car.Forward) > Ahead && !World.Physics.Queries.Line(Car.Position + up, camera + up, out _, Layers.Ground, withTriggers: false);
    }

    /// <summary>What a speed camera further on wants.</summary>
    public void EventInfo(SceneObject eventPropertiesObject)
    {
        if (eventPropertiesObject.Find<EventProperties>() is not { eventName: EventTypes.SpeedCamera } camera) return;
        if (Sleeps(camera.Transform)) return;
        fastEventNameLabel.Value = "SPEED CAMERA";
        fastEventPurposeLabel.Value = InOwnUnit(eventPropertiesObject.Get<SpeedCameraKeeper>().requiredSpeed);
        fastEventCashLabel.Write($"{camera.cashReward}");
        fastEventInfoParent.IsShown = true;
        fastEventObject = eventPropertiesObject;
        CancelCalls(DisableEventInfo);
        After(InfoLasts, DisableEventInfo);
    }

    void DisableEventInfo() => fastEventInfoParent.IsShown = false;

    /// <summary>A speed that must be reached, rounded up, in the player's unit.</summary>
    public static string InOwnUnit(float speed) => $"{(int)MathF.Ceiling(speed * TheManager.mileMultiplier)} {TheManager.currentSpeedUnit}";

    public void SpeedCamera()
    {
        currentSpeed = kervController.speed;
        if (Clock.GameTime - capturedAt < Blinded) return;
        if (currentSpeed < Unnoticed && currentSpeed < requiredSpeed) return;
        speedCapturedClip ??= World.Assets.Find<Sound>("Audios/SpeedCaptured");
        Drive.effectAudioSource.PlayOnce(speedCapturedClip);
        flash.IsShown = true;
        DisableEventInfo();                                             // what was told ahead has been passed
        if (currentSpeed >= requiredSpeed) PassCamera();
        else ShowTooSlow();
    }

    void PassCamera()
    {
        (viewBefore, capturedAt) = (Drive.Views.currentCameraMode, Clock.GameTime);
        Drive.Views.UseTPSCamera();
        Drive.Offer.CancelEventTrigger();
        Clock.Scale = 0;
        Drive.Result.SaveEvent();
        Drive.Result.SpawnNextLevel();
        var camera = Drive.eventProperties!;
        Career.AddLevelPoints(camera.cashReward / 10f + camera.cupReward * 10);
        Drive.Leagues.CheckForNextLeague();
        speedCapturedParent.IsShown = true;
        speedCamCapturedCashLabel.Write($"{camera.cashReward}");
        speedCapturedSpeedLabel.Write($"{MathF.Ceiling(currentSpeed * Drive.Options.mileMultiplier):#}");
        TheManager.EnableCarSounds(false);
        Drive.Hud.gamePlayParent.IsShown = false;
        TurnCameraRound();
        Drive.Controls.ResetCarInputs();
        // While he looks back at himself, nobody drives into the way of his first second.
        foreach (float ahead in (ReadOnlySpan<float>)[10, 28]) Drive.Rescue.MakeRoom(Car.Position + Car.Forward * ahead);
        Saved.Add(SavedKeys.TotalWin, 1);
        camera.Object.Destroy();
    }

    void ShowTooSlow()
    {
        tooSlowParent.IsShown = true;
        CancelCalls(DisableTooSlow);
        After(TooSlowLasts, DisableTooSlow);
        tooSlowRequiredSpeedLabel.Write($"{MathF.Round(requiredSpeed * Drive.Options.mileMultiplier):#}");
        tooSlowCapturedSpeedLabel.Write($"{MathF.Floor(currentSpeed * Drive.Options.mileMultiplier):#}");
        Tweeners.ScaleTweener(tooSlowCapturedSpeedLabel);
        lowerSpeedDiamondLabel.Write($"{Drive.Leagues.eventLevelNoZero}");
        foreach (var fadesIn in (ReadOnlySpan<Element>)[tooSlowRequiredPivot, tooSlowBackEffect, tooSlowText]) Tweeners.AlphaTweener(fadesIn);
        foreach (var grows in (ReadOnlySpan<Element>)[tooSlowBackground, tooSlowBackEffect]) Tweeners.ScaleTweener(grows);
        foreach (var slides in (ReadOnlySpan<Element>)[tooSlowCapturedPivot, tooSlowRequiredPivot, tooSlowText]) Tweeners.PositionTweener(slides);
    }

    /// <summary>So that the photo shows the car's face, or its side where a wall or another car stands before it.</summary>
    void TurnCameraRound()
    {
        var camera = TheManager.kerv_camera;
        camera.shakes = false;
        camera.Transform.Angles = new(0, camera.Object.Get<CameraFollow>().ClearView(Rotations.ToAngles(speedCameraRot).Y - 180, photographer), 0);
        camera.Object.Child("Pivot")!.Transform.LocalPosition = photographer;
    }

    public void DisableTooSlow() => tooSlowParent.IsShown = false;

    public void DisableFlash() => flash.IsShown = false;

    /// <summary>The photo took his eyes off the road: time comes back softly, so that he sees what he is about to hit.</summary>
    public void DriveOn()
    {
        DisableCapturedSpeed();
        if (Clock.Scale == 1) StartRoutine(Wake());
    }

    IEnumerator<Wait> Wake()
    {
        for (float share = 0; share < 1; share += Clock.RealFrameTime / WakesIn)
        {
            float pace = Clock.Scale = Blend.Linear(Slowest, 1, share * share);
            yield return Wait.NextFrame;
            if (Clock.Scale != pace) yield break;           // a pause, which ends at full pace
        }
        Clock.Scale = 1;
    }

    /// <summary>The photo has been looked at: the game goes on.</summary>
    public void DisableCapturedSpeed()
    {
        Clock.Scale = 1;
        speedCapturedParent.IsShown = false;
        Drive.Hud.gamePlayParent.IsShown = true;
        TheManager.EnableCarSounds(true);
        var camera = TheManager.kerv_camera;
        camera.Object.Child("Pivot")!.Transform.LocalPosition = Vector3.Zero;
        camera.shakes = true;
        camera.Object.Get<CameraFollow>().BeginAnew();          // behind the car: he drives on
        if (viewBefore == "Inside") Drive.Views.UseInsideCamera();
        else if (viewBefore == "Hood") Drive.Views.UseHoodCamera();
    }
}
