/*
 * Puts a yes-or-no question before a new game and before leaving, and hands the dialogue what to
 * do on yes.
 */
using RooftopRedline.Engine.Ui;

namespace Game.UI;

/// <summary>What the menu asks before it does it.</summary>
public sealed class UIMenu : Component
{
    public MenuPanelManager PanelManager = null!;
    public LoadSceneController SceneController = null!;
    public PanelAnimator? LoadingPanel;

    public void StartNewGame() => Ask("START A NEW GAME?", "All progress will be lost.", () =>
    {
        // The saves go before the scene is loaded, and the loading panel opens before that begins.
        PanelManager.ResetSaves();
        PanelManager.OpenPanel(LoadingPanel);
        SceneController.Load();
    });

    public void CloseApplication() => Ask("EXIT GAME", "Are you sure?", PanelManager.ExitApplication);

    static void Ask(string header, string message, Action then)
        => UniversalYesNoPanel.Instance.DisplayOffer(header, message, then, revertButtonsColor: false, onNoAction: null, disableYesBitton: false);
}
