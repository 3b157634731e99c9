using RooftopRedline.Engine.Ui;

namespace Game.Shop;

/// <summary>Slides the smaller facts in and out.</summary>
public sealed class ShopInfoExpander : Component
{
    public required Element m_FullInfoPanel, m_Arrow;
    public float m_AnimationTime = 0.3f;                    // seconds

    const float Aside = 50;                                 // from where it slides in

    bool m_ExpandFullInfo;

    public void ShowFullInfoToggle() => Show(!m_ExpandFullInfo, m_AnimationTime);

    /// <summary>At once: something else is shown now.</summary>
    public void Collapse() => Show(false, 0);

    void Show(bool expanded, float seconds)
    {
        m_ExpandFullInfo = expanded;
        float share = expanded ? 1 : 0;
        m_FullInfoPanel.IsTouchable = expanded;
        m_FullInfoPanel.Play(Motion.Alpha, null, share, seconds).Play(Motion.Across, null, (1 - share) * Aside, seconds);
        m_Arrow.Play(Motion.Angle, null, share * 180, seconds);
    }
}
