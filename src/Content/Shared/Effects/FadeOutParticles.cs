// This namespace hides the engine's type of the same name. That is why it lies here, and not in Game, where many need that type.
using Emitter = RooftopRedline.Engine.Particles;

namespace Game.Particles;

/// <summary>Its particles get fewer and fewer until none come: smoke of something that has burnt out.</summary>
public sealed class FadeOutParticles : Component
{
    public float DelayBeforeFade;                   // seconds
    public float StartedFadeProgress = 1;           // share of its particles at first, and the seconds until there are none

    Emitter emitter = null!;
    float fullRate, delay, progress;

    protected override void Created()
    {
        emitter = Object.Get<Emitter>();
        fullRate = emitter.Rate;
    }

    protected override void Enabled()
    {
        (delay, progress) = (DelayBeforeFade, StartedFadeProgress);
        emitter.Rate = fullRate;
        emitter.Play();
    }

    protected override void Frame()
    {
        if (!emitter.IsEmitting) return;
        if (delay > 0)
        {
            delay -= Clock.FrameTime;
            return;
        }
        emitter.Rate = fullRate * progress;
        if (progress > 0) progress -= Clock.FrameTime;
        else emitter.Stop();
    }
}
