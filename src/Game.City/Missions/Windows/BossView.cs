using RooftopRedline.Engine.Ui;

namespace Game.Mission.UI;

/// <summary>The health of a boss. Each hit shakes it.</summary>
public sealed class BossView : Component
{
    public required Picture m_Icon;
    public required Text m_Label;
    public required Gauge m_Slider;
    public required Element m_Holder;                                   // what shakes
    public float m_ShakePower = 1, m_ShakeSpeed = 1;                    // units, and shakes a second
    public Curve m_OffsetX = new((0, 0)), m_OffsetY = new((0, 0));      // from 0 to 1
    public float m_TimerShake = 1;                                      // from 1 on it is still

    /// <summary>The small picture beside that of the mission.</summary>
    public void SetIcon(string picture) => m_Icon.Texture = World.Current.Assets.Get<Texture>($"Interface/Pictures/{picture}_icon");
    public void SetLabel(string text) => m_Label.Value = text;

    public void SetSliderValue(float value)
    {
        m_Slider.Share = value;
        if (value < 1) m_TimerShake = 0;
    }

    protected override void Enabled() => m_TimerShake = 1;

    protected override void Frame()
    {
        m_Holder.Shift = m_TimerShake < 1 ? new Vector2(m_OffsetX[m_TimerShake], m_OffsetY[m_TimerShake]) * m_ShakePower : Vector2.Zero;
        if (m_TimerShake < 1) m_TimerShake += Clock.FrameTime * m_ShakeSpeed;
    }
}
