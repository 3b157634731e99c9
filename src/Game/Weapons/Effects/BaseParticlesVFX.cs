/// <summary>
/// Plays or stops its particle systems on request, bypassing the base class's timer, whose
/// bookkeeping neither override calls.
/// </summary>
public sealed class BaseParticlesVFX : BaseFX
{
    public Particles[] ParticleEffects = [];

    public override void StartEffect()
    {
        foreach (var effect in ParticleEffects) effect.Play();
    }

    public override void StopEffect()
    {
        foreach (var effect in ParticleEffects) effect.Stop();
    }
}
