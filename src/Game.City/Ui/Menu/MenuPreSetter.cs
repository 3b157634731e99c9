using RooftopRedline.Engine.Ui;

/// <summary>Lets the menu begin with the panel that the last scene asked for.</summary>
[Order(-20)]
public sealed class MenuPreSetter : Component
{
    public MenuPanelManager MenuPanelManager = null!;
    public PanelAnimator? LevelsPanel;

    protected override void Created()
    {
        GameplayUtils.BeginRunning();
        if (MApplication.MenuState != Constants.MenuState.Levels) return;
        MenuPanelManager.FirstOpen = LevelsPanel ?? MenuPanelManager.FirstOpen;
        MApplication.MenuState = Constants.MenuState.None;
    }
}
