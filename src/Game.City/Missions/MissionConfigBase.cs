namespace Game.Mission;

/// <summary>All that makes one mission. Only how often it was won changes in play, and is kept under its id.</summary>
public abstract class MissionConfigBase
{
    public string missionId = "";
    public string title = "", definition = "", objective = "";
    public string icon = "";                            // a picture of the interface
    public string sceneName = "";                       // its arena, which is laid over the city
    public MissionPoint startPosition;                  // in the city
    public MissionPoint teleportPosition, bossSpawnPosition;
    public MissionPoint exitPosition;                   // where he comes out after he has won
    public Template bossObject = null!;                 // with a `BossManager`
    public MarkMiniMapConfig m_MarkMapConfig = new();
    public List<MissionReward> m_RewardList = [];
    public List<MissionPoint> m_LevelPoints = [];       // on the boss's rounds

    public string Title => title;
    public string Definition => definition;
    public string Objective => objective;
    public string Icon => icon;
    public string SceneName => sceneName;
    public MissionPoint StartPosition => startPosition;
    public MissionPoint TeleportPosition => teleportPosition;
    public MissionPoint ExitPosition => exitPosition;
    public MissionPoint BossSpawnPosition => bossSpawnPosition;
    public Template BossObject => bossObject;
    public MarkMiniMapConfig MarkMapConfig => m_MarkMapConfig;

    public int CompleteCount { get; set; }

    /// <summary>Its machine has been beaten. Whoever goes down again wakes it for as long as he stays.</summary>
    public bool IsAsleep => CompleteCount > 0;

    public void Load() => CompleteCount = World.Current.Store.GetInt(missionId);

    public void Save()
    {
        var store = World.Current.Store;
        store.Set(missionId, CompleteCount);
        store.Save();
    }

    public void IncreaseComleteCount()
    {
        CompleteCount++;
        Save();
    }
}
