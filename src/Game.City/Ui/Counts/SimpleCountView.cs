/*
 * Polls a counter at intervals and moves a badge in or out to match. Frame sets the direction
 * through UpdateState and changes progress by real time, which the ease turns into opacity and
 * shift.
 */
using RooftopRedline.Engine.Ui;

namespace Game.UI;

/// <summary>A badge that slides in while there is something to count. It lives on while the game stands still.</summary>
public sealed class SimpleCountView : Component
{
    const float Slide = 50;

    public required CountScriptable m_Counter;
    public required Text m_CountLabel;
    public required Element m_ViewHolder;
    public Ease m_AlphaCurve = Ease.OutCubic;
    public float m_AnimationSpeed = 1;          // a second

    float progress;
    double nextUpdate;
    bool visible;

    protected override void Enabled()
    {
        // The first look comes only after the delay; until then the badge stays hidden.
        nextUpdate = Clock.RealTime + m_Counter.UpdateDelay;
        (progress, visible) = (0, false);
        SetAnimationProgress(0);
    }

    protected override void Frame()
    {
        if (nextUpdate < Clock.RealTime)
        {
            nextUpdate = Clock.RealTime + m_Counter.UpdateDelay;
            UpdateState();
        }
        // Turning round midway goes on from the present place. At speed 1 the whole way takes one
        // second.
        progress = Math.Clamp(progress + (visible ? 1 : -1) * m_AnimationSpeed * Clock.RealFrameTime, 0, 1);
        SetAnimationProgress(m_AlphaCurve.At(progress));
    }

    public void UpdateState() => (visible, m_CountLabel.Value) = (m_Counter.NeedShow(), m_Counter.GetValue());

    public void SetAnimationProgress(float value)
    {
        m_ViewHolder.Alpha = value;
        // At 0 it stands 50 aside, at 0.5 it is 25, at 1 in place.
        m_ViewHolder.Shift.X = (1 - value) * Slide;
    }
}
