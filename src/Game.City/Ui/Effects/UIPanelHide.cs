using RooftopRedline.Engine.Ui;

namespace Game.UI;

/// <summary>Makes room: its panel fades while something else is shown, and lets the pointer through meanwhile.</summary>
public sealed class UIPanelHide : Component
{
    public Element? m_AnimationTarget;                      // otherwise what it sits on
    public required List<SceneObject> m_ObservObjects;

    const float Going = 5, Coming = 2;                      // a second

    bool hide;

    protected override void Enabled() => m_AnimationTarget ??= Object.Get<Element>();

    protected override void Frame()
    {
        var panel = m_AnimationTarget!;
        panel.Alpha = Math.Clamp(panel.Alpha + (hide ? -Going : Coming) * Clock.RealFrameTime, 0, 1);
        panel.IsTouchable = !hide;
        hide = m_ObservObjects.Exists(static other => other.IsActive);
    }
}
