using RooftopRedline.Engine.Ui;

namespace Game.Cars;

/// <summary>
/// Rules the drive: display and scores, pause, cameras, zones, events. There is one in each drive scene, and each of its concerns has a
/// file of its own.
/// </summary>
[Order(-80)]        // after `GamePlayManager`, which builds the car
public sealed partial class MenuController : Component
{
    static readonly PerWorld<MenuController?> instance = new();

    // ---- what several concerns share ---------------------------------------------------------------------------------

    public GamePlayManager gpm = null!;
    public EventProperties? eventProperties;            // of the event or speed camera that the car has entered last
    public float requiredSpeed;                         // kilometres per hour; of the speed camera entered last
    public int currentReward;
    public bool paused;

    /// <summary>Kilometres to what is shown: 1, or 0.621371 for miles.</summary>
    public float mileMultiplier = 1;

    /// <summary>1 to 10.</summary>
    public int eventLevelNoZero = 1;
    public int eventLevel;

    // ---- sounds ------------------------------------------------------------------------------------------------------

    public SoundSource effectAudioSource = null!, musicAudioSource = null!, clickAudioSource = null!;
    public Sound? musicClip;

    // ---- parts of the screen that more than one concern shows and hides ----------------------------------------------

    /// <summary>Everything that one sees and presses while driving.</summary>
    public Element gamePlayParent = null!;

    /// <summary>What only belongs to driving about, not to a run.</summary>
    public Element freeroamParent = null!;

    /// <summary>The wallet over menus.</summary>
    public Element topBarParent = null!;

    /// <summary>Dark over the whole screen, and clear again by itself.</summary>
    public Element faderpanel = null!;

    public static MenuController? _instance => instance.Living;

    protected override void Created()
    {
        if (instance.Living == null) instance.Value = this;
        eventLevelNoZero = Math.Clamp(eventLevel, 1, 10);
    }
}
