using RooftopRedline.Engine.Ui;

namespace Game.UI;

/// <summary>Warns the player as long as something harms him steadily: a sign says what, and a panel over the whole screen pulses.</summary>
public sealed class DangerIndicator : Component
{
    public required Element Sign, Panel;
    public float Duration = 1, MaxAlpha = 1, MinAlpha;          // seconds from one end to the other

    static readonly PerWorld<DangerIndicator?> instance = new();

    bool isPulsing, increase;

    public static DangerIndicator? Instance => instance.Living;

    protected override void Created()
    {
        instance.Value = this;
        Sign.IsShown = Panel.IsShown = false;
    }

    public void Activate()
    {
        if (isPulsing) return;
        isPulsing = Sign.IsShown = Panel.IsShown = increase = true;
        Panel.CrossAlpha = MinAlpha;
    }

    public void Deactivate()
    {
        if (isPulsing) isPulsing = Sign.IsShown = Panel.IsShown = false;
    }

    protected override void Frame()
    {
        if (!isPulsing) return;
        float way = Clock.FrameTime * (MaxAlpha - MinAlpha) / Duration;
        Panel.CrossAlpha = Math.Clamp(Panel.CrossAlpha + (increase ? way : -way), MinAlpha, MaxAlpha);
        if (Panel.CrossAlpha >= MaxAlpha) increase = false;
        else if (Panel.CrossAlpha <= MinAlpha) increase = true;
    }
}
