using System.Diagnostics;
using RooftopRedline.Engine.Ui;

namespace Game.UI;

/// <summary>
/// The interface of the open world: below its object hang all screens that lie over the game. It pauses, and leads back to the menu.
/// </summary>
[Order(-50)]    // others hook its events when they are created
public sealed class UIGame : Component
{
    public Key ScreenshotKey = Key.F12, PauseKey = Key.F11;         // the second one stops the program for whoever debugs it
    public bool HDScreenshots;              // twice as large as the window
    public MenuPanelManager PanelManager = null!;
    public PanelAnimator? PausePanel, LoosePanel, WinPanel;
    public AchievmentCompleteViewController? achievmentUI;
    public QwestCompleteViewController? questCompleteUI;

    // of a level, as far as it shows them
    public Text? Timer, Score;
    public Gauge? ProgeressBar, HpBar;

    /// <summary>Those who keep something in mind save it now.</summary>
    public Action? OnPausePanelOpen, OnExitInMenu;

    static readonly PerWorld<UIGame?> instance = new();

    bool isCompleted;

    public static UIGame Instance => instance.Value!;

    /// <summary>The level is won or lost, whatever happens now.</summary>
    public static bool IsCompleted => instance.Value is { isCompleted: true };

    protected override void Created()
    {
        GameplayUtils.BeginRunning();
        instance.Value = this;
    }

    protected override void Frame()
    {
        if (World.Input.WentDown(ScreenshotKey)) GameplayUtils.PerformScreenshot(HDScreenshots ? 2 : 1);
        if (World.Input.WentDown(PauseKey) && Debugger.IsAttached) Debugger.Break();
    }

    public void Pause()
    {
        OnPausePanelOpen.Raise();
        PlayerInfoManager.Instance?.SaveAllInfoValues();
        GameplayUtils.PauseGame();
    }

    public void Resume() => GameplayUtils.ResumeGame();

    public void ExitInMenu()
        => UniversalYesNoPanel.Instance.DisplayOffer("Exit game", Warning() ?? "Are you sure? Your money and your quests are kept.", Exit, revertButtonsColor: false, onNoAction: null,
            disableYesBitton: false, yes: "Yes, to the garage");

    /// <summary>What is half done isn't kept.</summary>
    static string? Warning() => GameEventManager.IsHere && GameEventManager.Instance.ActiveQwests is [var quest, ..]
        ? $"You are in the middle of \"{quest.QwestTitle}\". Next time it begins anew." : null;

    void Exit()
    {
        OnExitInMenu.Raise();
        World.Scenes.Load(nameof(Constants.Scenes.MainGarage));
    }

    // ---- levels ----------------------------------------------------------------------------------------------------------

    public void SetProgress(float value) => ProgeressBar?.Share = value;
    public void SetHP(float value) => HpBar?.Share = value;
    public void SetTime(DateTime value) => Timer?.Write($"{value:mm:ss.f}");
    public void SetScore(int score) => Score?.Write($"{score}");

    public void Win() => Complete(true, 2);
    public void Loose() => Complete(false, 0);

    /// <summary>Opens the next level as well. Stars are kept, whatever comes later.</summary>
    public void Complete(bool won, int starsCount)
    {
        if (isCompleted) return;
        isCompleted = true;
        GameplayUtils.PauseGame();
        Show(won ? WinPanel : LoosePanel);
        if (!won) return;
        WinPanel?.Object.Find<WinnerStarsController>()?.SetStarts(starsCount);
        int level = MApplication.CurrentLevel;
        var record = LevelsProfile.GetLevelInfo(level);
        if (record.StarsCount < starsCount)
        {
            record.StarsCount = starsCount;
            LevelsProfile.SetLevelInfo(level, record);
        }
        if (!LevelsProfile.GetLevelInfo(level + 1).IsAvailable) LevelsProfile.SetLevelInfo(level + 1, new() { IsAvailable = true });
    }

    void Show(PanelAnimator? panel)
    {
        if (panel == null) return;
        PanelManager.OpenPanel(panel);
        if (panel.Object.Find<SoundSource>() is { IsActive: true } sound) sound.Play();
    }
}
