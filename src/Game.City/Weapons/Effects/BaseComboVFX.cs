/// <summary>Each start is seen, also while it lasts already.</summary>
public class BaseComboVFX : BaseParticlesVFX
{
    public Particles[] OneshotParticles = [];

    protected override void ActivateFX()
    {
        base.ActivateFX();
        foreach (var particles in OneshotParticles) particles.Emit(1);
    }
}
