using RooftopRedline.Engine.Ui;

namespace Game.UI;

/// <summary>Hides a panel and keeps its place. What can't be seen can't be pressed.</summary>
public sealed class UIHiderComponent : Component
{
    public required Element m_CanvasGroup;

    public void SetVisible(bool value) => (m_CanvasGroup.Alpha, m_CanvasGroup.IsUsable) = (value ? 1 : 0, value);
}
