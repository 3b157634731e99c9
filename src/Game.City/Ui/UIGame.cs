using RooftopRedline.Engine.Ui;

namespace Game.UI;

/// <summary>
/// The interface of the open world: below its object hang all screens that lie over the game. It pauses, and leads back to the menu.
/// </summary>
[Order(-50)]    // others hook its events when they are created
public sealed class UIGame : Component
{
    public Key ScreenshotKey = Key.F12;
    public MenuPanelManager PanelManager = null!;
    public PanelAnimator? PausePanel, LoosePanel, WinPanel;
    public AchievmentCompleteViewController? achievmentUI;
    public QwestCompleteViewController? questCompleteUI;

    /// <summary>Those who keep something in mind save it now.</summary>
    public Action? OnPausePanelOpen, OnExitInMenu;

    static readonly PerWorld<UIGame?> instance = new();

    public static UIGame Instance => instance.Value!;

    protected override void Created()
    {
        GameplayUtils.ResumeGame();         // whoever came here may have left a paused game
        instance.Value = this;
    }

    protected override void Frame()
    {
        if (World.Input.WentDown(ScreenshotKey)) GameplayUtils.PerformScreenshot();
    }

    public void Pause()
    {
        OnPausePanelOpen.Raise();
        GameplayUtils.PauseGame();
    }

    public void Resume() => GameplayUtils.ResumeGame();

    public void ExitInMenu()
        => UniversalYesNoPanel.Instance.DisplayOffer("Exit game", "Are you sure?", Exit, revertButtonsColor: false, onNoAction: null,
            disableYesBitton: false);

    void Exit()
    {
        OnExitInMenu.Raise();
        World.Scenes.Load(nameof(Constants.Scenes.MainGarage));
    }
}
