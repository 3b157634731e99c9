namespace Game.GlobalComponent.Qwest;

/// <summary>
/// Runs the quests: offers them at one place, starts, fails and ends them, and shows where the marked one leads. It tells them and the
/// achievements what has just happened.
/// </summary>
public sealed partial class GameEventManager : Component
{
    public SceneObject? questnewStartpoint;                     // where every quest begins
    public MarkForMiniMap? MMMark;                              // follows what the marked quest leads to
    public Transform? MapMarksListTransform;                    // its children mark on the map where quests begin
    public Template? QwestStartPrefab, QwestPointPrefab, QwestVehiclePointPrefab;
    public Template[] questPickUps = [];                        // each with a QuestPickUp
    public StartSpontaiousQuest? startSpontaniousQuest;
    public DirectionArrow? Arrow;
    public bool AchievmentsReset;                               // all of them begin anew with every start

    /// <summary>Whoever runs missions answers: nobody is called away from one.</summary>
    public Func<bool>? IsOnMission;

    /// <summary>Asks the player whether he takes a job that comes to him by itself. Where nobody asks he takes it.</summary>
    public Action<Qwest, Action>? Asks;

    /// <summary>For screens.</summary>
    public Action<Qwest>? Began, Failed, Resolved;

    public Qwest? MarkedQwest;                                  // the player follows it
    public Qwest? CurrentTimeQwest;                             // against the clock; the others hear nothing meanwhile
    public bool MassacreTaskActive;                             // meanwhile the hero stays out of vehicles
    public readonly List<Achievement> activeAchievements = [];  // not reached yet
    public readonly List<Achievement> allAchievements = [];     // those below it
    public readonly List<Qwest> ActiveQwests = [];              // in the order in which they were started
    public readonly List<Qwest> availableQwests = [];           // they wait for the hero
    public List<Qwest> allQwests = [];

    static readonly PerWorld<GameEventManager?> instance = new();

    public GameEventManager() => Event = new GameEvent(this);

    public static GameEventManager Instance => instance.Needed;

    /// <summary>Maps on which one only drives have no quests.</summary>
    public static bool IsHere => instance.Living != null;

    /// <summary>Whoever makes something happen says so here.</summary>
    public IEvent Event { get; }

    /// <summary>He has begun it, whatever he follows just now.</summary>
    public bool Runs(string quest)
    {
        foreach (var active in ActiveQwests)
            if (active.Name == quest) return true;
        return false;
    }

    public bool TaskSelectionAvailable => !MassacreTaskActive;
    public bool TimeQwestActive => CurrentTimeQwest != null;

    protected override void Created()
    {
        if (!instance.Value.IsAlive) instance.Value = this;
        if (UIGame.Instance is { } screens)
        {
            screens.OnExitInMenu += OnExitInMenu;
            screens.OnPausePanelOpen += OnPausePanelOpen;
        }
        OfferQuests();
        BeginAchievements();
    }

    protected override void Frame()
    {
        GoodMoment.Watch();
        WatchFights();
        MoveMapMark();
    }

    public void OnExitInMenu() => SaveAchievements();
    public void OnPausePanelOpen() => SaveAchievements();

    protected override void Destroyed()
    {
        foreach (var quest in ActiveQwests) quest.currentTask.Desert();
    }

    protected override void AppPaused(bool paused)
    {
        if (paused) SaveAchievements();
    }

    protected override void AppQuit() => SaveAchievements();
}
