using RooftopRedline.Engine.Ui;

namespace Game.GlobalComponent;

/// <summary>A screen of sticks and buttons. While it is hidden nobody can use them.</summary>
public class ControlPanel : Component
{
    public ControlsType ControlsType;

    PanelAnimator? panelAnimator;

    public ControlsType GetPanelType() => ControlsType;
    public PanelAnimator GetPanelAnimator() => panelAnimator ??= Object.Get<PanelAnimator>();

    public virtual void OnOpen() { }
    public virtual void OnClose() { }
}
