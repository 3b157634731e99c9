using RooftopRedline.Engine.Ui;

namespace Game.UI;

/// <summary>Presses its button again and again while somebody holds it, also while the game stands still.</summary>
public sealed class ButtonRepeat : Component
{
    public float m_repeatDelay = 1;                                                         // seconds until the second press
    public Curve m_RepeatRetriggerIntervalCurve = new((0, 0.12f), (0.4f, 0.05f));           // seconds between two others, by how long it goes on

    Button button = null!;
    Pointer? finger;
    double next;
    float active;

    protected override void Created()
    {
        button = Object.Get<Button>();
        button.Pressed += pointer => (finger, next, active) = (pointer, Clock.RealTime + m_repeatDelay, 0);
        button.Released += _ => finger = null;
    }

    protected override void Disabled() => finger = null;

    protected override void Frame()
    {
        if (finger == null || Clock.RealTime < next) return;
        button.Click();
        next = Clock.RealTime + m_RepeatRetriggerIntervalCurve[active];
        active += Clock.RealFrameTime;
    }
}
