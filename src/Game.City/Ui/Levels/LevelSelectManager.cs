using RooftopRedline.Engine.Ui;

/// <summary>Lists the levels and begins the one that is chosen. The first one is always open.</summary>
public sealed class LevelSelectManager : Component
{
    public MenuPanelManager? MenuPanelManager;
    public PanelAnimator? LoadingPanel;
    public required Element List;
    public Template? LevelButtonTemplate;                   // with a LevelButtonController
    public int LevelsCount;

    /// <summary>Leads to the open world, for menus that have a way of their own.</summary>
    public Action? Leave;

    const float Delay = 0.5f;                               // seconds

    static readonly PerWorld<int?> wanted = new();

    bool isLeaving;

    /// <summary>The level that the open world shall begin with. Nothing for whoever just walks about.</summary>
    public static int? Wanted
    {
        get => wanted.Value;
        set
        {
            wanted.Value = value;
            if (value is { } level) MApplication.CurrentLevel = level;
        }
    }

    protected override void Created()
    {
        var first = LevelsProfile.GetLevelInfo(1);
        if (!first.IsAvailable)
        {
            first.IsAvailable = true;
            LevelsProfile.SetLevelInfo(1, first);
        }
        if (LevelButtonTemplate == null) return;
        for (int level = 1; level <= LevelsCount; level++)
        {
            var button = LevelButtonTemplate.Build();
            button.Get<LevelButtonController>().Init(SelectLevel, LevelsProfile.GetLevelInfo(level), level);
            List.Add(button);
        }
    }

    public void SelectLevel(int level)
    {
        if (isLeaving) return;
        isLeaving = true;
        World.Log.Message("LevelSelct");
        if (GameManager.ShowDebugs) World.Log.Message($"Selected level = {level}");
        Wanted = level;
        if (LoadingPanel != null) MenuPanelManager?.OpenPanel(LoadingPanel);
        Adverts.ShowInterstitialIfReady();
        After(Delay, LoadLevel);
    }

    public void LoadLevel()
    {
        if (Leave != null) Leave();
        else World.Scenes.Load(nameof(Constants.Scenes.Game));
    }
}
