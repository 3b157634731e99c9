using RooftopRedline.Engine.Ui;

namespace Game.UI;

/// <summary>Lets its element slide and fade in each time it is shown, also while the game stands still.</summary>
public sealed class PresentationUIComponent : Component
{
    public Element? m_AnimationTarget;                      // otherwise what it sits on
    public required PresentationConfig m_Config;

    float progress, delay;                                  // from 0 to 1, and seconds

    protected override void Enabled()
    {
        m_AnimationTarget ??= Object.Get<Element>();
        (progress, delay) = (0, 0);
        SetAnimationProgress(0);
    }

    /// <summary>Seconds. Said after it has been switched on, which forgets the last one.</summary>
    public void SetActivationDelay(float value) => delay = value;

    protected override void Frame()
    {
        if (delay > 0)
        {
            delay -= Clock.RealFrameTime;
            return;
        }
        if (progress > 1) return;
        progress += Clock.RealFrameTime * m_Config.animationSpeed;
        SetAnimationProgress(m_Config.alphaCurve[progress]);
    }

    public void SetAnimationProgress(float value)
    {
        m_AnimationTarget!.Alpha = value;
        float rest = (1 - value) * m_Config.deltaPosition;
        m_AnimationTarget.Shift = m_Config.axis == MoveAxis.X ? new(rest, 0) : new(0, rest);
    }
}
