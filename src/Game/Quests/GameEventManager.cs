namespace Game.GlobalComponent.Qwest;

/// <summary>Runs the quests, and tells them and the achievements what has just happened.</summary>
public sealed partial class GameEventManager : Component
{
    public Qwest? CurrentTimeQwest;                             // against the clock; the others hear nothing meanwhile
    public bool MassacreTaskActive;                             // meanwhile the hero stays out of vehicles
    public readonly List<Achievement> activeAchievements = [];  // not reached yet
    public readonly List<Qwest> ActiveQwests = [];              // in the order in which they were started

    static readonly PerWorld<GameEventManager?> instance = new();

    public GameEventManager() => Event = new GameEvent(this);

    public static GameEventManager Instance => instance.Needed;

    /// <summary>Whoever makes something happen says so here.</summary>
    public IEvent Event { get; }

    protected override void Created()
    {
        instance.Value = this;
        if (UIGame.Instance is not { } screens) return;
        screens.OnExitInMenu += SaveAchievements;
        screens.OnPausePanelOpen += SaveAchievements;
    }

    // ---- what is kept in mind between these moments --------------------------------------------------------------------

    protected override void AppPaused(bool paused)
    {
        if (paused) SaveAchievements();
    }

    protected override void AppQuit() => SaveAchievements();

    public void SaveAchievements() => CollectionPickUpsManager.Instance?.SaveCollections();
}
