/// <summary>
/// Plays its particles at each start of the effect, and stops them when BaseFX ends it.
/// </summary>
public class BaseParticlesVFX : BaseFX
{
    public Particles[] ParticleEffects = [];

    protected override void ActivateFX()
    {
        foreach (var effect in ParticleEffects) effect.Play();
    }

    protected override void DeactivateFX()
    {
        foreach (var effect in ParticleEffects) effect.Stop();
    }
}
