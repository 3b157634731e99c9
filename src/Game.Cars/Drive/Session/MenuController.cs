using RooftopRedline.Engine.Ui;

namespace Game.Cars;

/// <summary>
/// Where the concerns of a drive find each other. There is one in each drive scene, and beside it hangs a component for each concern, with
/// its rules and with the parts of the screen that it fills.
/// </summary>
[Order(-80)]        // after `GamePlayManager`, which builds the car
public sealed class MenuController : Component
{
    static readonly PerWorld<MenuController?> instance = new();

    // What one sees and does on the road.
    public readonly DriveHud Hud = new();
    public readonly DriveViews Views = new();
    public readonly DriveControls Controls = new();
    public readonly DriveScores Scores = new();
    public readonly CashBonus Bonus = new();
    public readonly DriveTotals Totals = new();
    public readonly CarRescue Rescue = new();
    public readonly CarDamage Damage = new();
    public readonly RoadBack Way = new();

    // What lies beside it.
    public readonly RoadFinds Finds = new();
    public readonly Signposts Signposts = new();
    public readonly DriveZones Zones = new();
    public readonly MapAreas Areas = new();
    public readonly SpeedCameras SpeedCameras = new();

    // An event, from its ring to the way back.
    public readonly RingOffer Offer = new();
    public readonly EventStart Start = new();
    public readonly EventRun Run = new();
    public readonly RunGates Gates = new();
    public readonly Boosts Boosts = new();
    public readonly EventResult Result = new();
    public readonly Leagues Leagues = new();
    public readonly TimeTrialDashboard TimeTrial = new();
    public readonly ParkourDashboard Parkour = new();
    public readonly StreetShowDashboard StreetShow = new();
    public readonly DriftExtremeDashboard DriftExtreme = new();

    // What lies over it while it stands still.
    public readonly DrivePause Pause = new();
    public readonly DriveOptions Options = new();
    public readonly DriveMarket Market = new();
    public readonly LastPlace LastPlace = new();
    public readonly MenuWallet Wallet = new();
    public readonly DriveFades Fades = new();

    /// <summary>All of these, in this order, for the object that carries them.</summary>
    public IEnumerable<DrivePart> Parts
        => typeof(MenuController).GetFields().OrderBy(static member => member.MetadataToken).Select(member => member.GetValue(this)).OfType<DrivePart>();

    public GamePlayManager gpm = null!;
    public RoadCar kervController = null!;

    public EventProperties? eventProperties;            // of the event or speed camera that the car has entered last

    public SoundSource effectAudioSource = null!, musicAudioSource = null!;
    public Sound? musicClip;

    const float MusicStartsAfter = 0.1f;                // seconds

    public static MenuController? _instance => instance.Living;

    protected override void Created()
    {
        if (instance.Living == null) instance.Value = this;
        Adverts.Service?.LoadInterstitial();
        TheManager.burnedTires = false;
    }

    protected override void Started()
    {
        kervController = TheManager.kerv_controller;
        TheManager.carCollision.menuController = this;
        After(MusicStartsAfter, PlayLoop);
    }

    void PlayLoop()
    {
        (musicAudioSource.Sound, musicAudioSource.Loops) = (musicClip, true);
        musicAudioSource.Play();
    }
}
