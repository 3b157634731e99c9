namespace Game.GlobalComponent;

/// <summary>The hero's panel: one of its parts is shown, on foot or in flight.</summary>
public sealed class SubPanelsController : ControlPanel
{
    public SceneObject[] ControlPanels = [];

    int currentPanelIndex;

    public void OnOpen(int index)
    {
        if (index == currentPanelIndex || index >= ControlPanels.Length) return;
        ControlPanels[currentPanelIndex].IsOn = false;
        ControlPanels[currentPanelIndex].Find<ControlPanel>()?.OnClose();
        ControlPanels[index].IsOn = true;
        ControlPanels[index].Find<ControlPanel>()?.OnOpen();
        currentPanelIndex = index;
    }
}
