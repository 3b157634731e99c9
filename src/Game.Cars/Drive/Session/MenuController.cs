using RooftopRedline.Engine.Ui;

namespace Game.Cars;

/// <summary>
/// Rules the drive: display and scores, pause, cameras, zones, events. There is one in each drive scene, and each of its concerns has a
/// file of its own. Screens hand it their parts; buttons call it.
/// </summary>
[Order(-80)]        // after `GamePlayManager`, which builds the car
public sealed partial class MenuController : Component
{
    static readonly PerWorld<MenuController?> instance = new();

    // Its concerns. Each is a component of its own beside this one.
    public readonly Leagues Leagues = new();
    public readonly SpeedCameras SpeedCameras = new();
    public readonly Boosts Boosts = new();
    public readonly DriveMarket Market = new();
    public readonly RoadFinds Finds = new();
    public readonly Signposts Signposts = new();
    public readonly DriveZones Zones = new();
    public readonly MapAreas Areas = new();

    public GamePlayManager gpm = null!;
    public RoadCar kervController = null!;

    public EventProperties? eventProperties;            // of the event or speed camera that the car has entered last

    public SoundSource effectAudioSource = null!, musicAudioSource = null!, clickAudioSource = null!;
    public Sound? musicClip, generalClick, boxImpactClip;

    const float MusicStartsAfter = 0.1f;                // seconds

    public static MenuController? _instance => instance.Living;

    protected override void Created()
    {
        if (instance.Living == null) instance.Value = this;
        Adverts.Service?.LoadInterstitial();
        TheManager.burnedTires = false;
        faderpanel.IsShown = true;
        ShowSettings();
        RememberTotals();
        World.Store.Changed += ShowPurse;
        World.Store.Remembering += Remember;
        UpdateTopBar();
    }

    protected override void Started()
    {
        kervController = TheManager.kerv_controller;
        TheManager.carCollision.menuController = this;
        lastCarPosition = currentCarPosition = Car.Position;
        Every(1, UpdateDriveKM);
        StartRoutine(KeepCarSamePlace());
        SetGuiSizes();
        UseTPSCamera();
        if (gpm.todSky.IsNight) EnableHeadLights();
        else DisableHeadLights();
        ShowControls();
        ResetCarInputs();
        After(MusicStartsAfter, PlayLoop);
        GiveStakeBack();
    }

    void PlayLoop()
    {
        (musicAudioSource.Sound, musicAudioSource.Loops) = (musicClip, true);
        musicAudioSource.Play();
    }

    /// <summary>Whichever way one leaves, also by closing the window.</summary>
    protected override void Destroyed()
    {
        World.Store.Changed -= ShowPurse;
        World.Store.Remembering -= Remember;
        Remember();
    }

    static Transform Car => TheManager.carObject.Transform;
    static Body CarBody => TheManager.carObject.Get<Body>();
}
