/// <summary>Its particles go on while the game stands still.</summary>
public sealed class UnscaledTimeParticle : Component
{
    const float StandsStill = 0.01f;        // of the usual pace

    Particles emitter = null!;

    protected override void Enabled() => emitter = Object.Get<Particles>();

    protected override void Frame()
    {
        if (Clock.Scale < StandsStill) emitter.Advance(Clock.RealFrameTime);
    }
}
