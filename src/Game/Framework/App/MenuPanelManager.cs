/*
 * Remembers the open panel and switches it off before the next goes on; opening null leaves none
 * showing.
 */
using RooftopRedline.Engine.Ui;

namespace Game.UI;

/// <summary>Shows one panel at a time.</summary>
public sealed class MenuPanelManager : Component
{
    public PanelAnimator? FirstOpen;

    PanelAnimator? currentPanelAnimator;

    public PanelAnimator? GetCurrentPanel() => currentPanelAnimator;

    /// <summary>
    /// A panel opened before this point stays, since OpenPanel returns at once for the current one.
    /// </summary>
    protected override void Started() => OpenPanel(currentPanelAnimator ?? FirstOpen);

    public void OpenPanel(PanelAnimator? panelAnimator)
    {
        if (panelAnimator == currentPanelAnimator) return;
        currentPanelAnimator?.Object.IsOn = false;
        panelAnimator?.Object.IsOn = true;
        currentPanelAnimator = panelAnimator;
    }
}
