namespace Game.GlobalComponent.Qwest;

/// <summary>Runs the quests, and tells them and the achievements what has just happened.</summary>
public sealed partial class GameEventManager : Component
{
    public Qwest? CurrentTimeQwest;                             // against the clock; the others hear nothing meanwhile
    public bool MassacreTaskActive;                             // meanwhile the hero stays out of vehicles
    public bool AchievmentsReset;                               // all of them begin anew with every start
    public readonly List<Achievement> activeAchievements = [];  // not reached yet
    public readonly List<Achievement> allAchievements = [];     // those below it
    public readonly List<Qwest> ActiveQwests = [];              // in the order in which they were started

    const string ResetDue = nameof(AchievmentsReset);

    static readonly PerWorld<GameEventManager?> instance = new();

    public GameEventManager() => Event = new GameEvent(this);

    public static GameEventManager Instance => instance.Needed;

    /// <summary>Whoever makes something happen says so here.</summary>
    public IEvent Event { get; }

    protected override void Created()
    {
        instance.Value = this;
        if (UIGame.Instance is { } screens)
        {
            screens.OnExitInMenu += SaveAchievements;
            screens.OnPausePanelOpen += SaveAchievements;
        }
        BeginAchievements();
    }

    // ---- achievements --------------------------------------------------------------------------------------------------

    /// <summary>A new game is begun in the menu, where nobody knows what there is to achieve: they are reset here.</summary>
    void BeginAchievements()
    {
        Object.FindAllBelow(allAchievements);
        bool begins = AchievmentsReset || BaseProfile.ResolveValue(ResetDue, false);
        foreach (var achievement in allAchievements)
        {
            achievement.Init();
            if (begins) achievement.SaveAchiev();
        }
        if (begins) BaseProfile.StoreValue(false, ResetDue);
        LoadAchievements();
        activeAchievements.AddRange(allAchievements.Where(static achievement => !achievement.achiveParams.isDone));
    }

    public void LoadAchievements()
    {
        foreach (var achievement in allAchievements) achievement.LoadAchiev();
    }

    /// <summary>And whatever else is kept in mind between such moments.</summary>
    public void SaveAchievements()
    {
        foreach (var achievement in allAchievements) achievement.SaveAchiev();
        CollectionPickUpsManager.Instance?.SaveCollections();
    }

    public static void ClearAchievements() => BaseProfile.StoreValue(true, ResetDue);

    protected override void AppPaused(bool paused)
    {
        if (paused) SaveAchievements();
    }

    protected override void AppQuit() => SaveAchievements();
}
