/// <summary>Particles that belong together. Whoever needs them lets them burst.</summary>
public sealed class ParticleSimulator : Component
{
    public Particles[] ps = [];
}
