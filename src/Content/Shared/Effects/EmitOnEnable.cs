using Emitter = RooftopRedline.Engine.Particles;

namespace Game.Particles;

/// <summary>Its particles come for as long as its object is on.</summary>
public sealed class EmitOnEnable : Component
{
    Emitter emitter = null!;

    protected override void Created() => emitter = Object.Get<Emitter>();

    protected override void Enabled() => emitter.Play();
    protected override void Disabled() => emitter.Stop();
}
