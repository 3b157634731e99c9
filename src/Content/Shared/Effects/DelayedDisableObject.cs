namespace Game.Particles;

/// <summary>Switches its object off after a while: a flash, a spark. Whoever shows it switches it on.</summary>
public sealed class DelayedDisableObject : Component
{
    public float Delay;                     // seconds

    float left;

    protected override void Enabled() => left = Delay;

    protected override void Frame()
    {
        left -= Clock.FrameTime;
        if (left <= 0) Object.IsOn = false;
    }
}
