/// <summary>Particles that somebody else's news start and stop.</summary>
public abstract class TriggerableVFX : Component
{
    public Particles[] ParticleSystems = [];

    /// <summary>
    /// Hooked up from start to destruction, so disabling the component does not by itself unhook
    /// it.
    /// </summary>
    protected override void Started() => SetTriggerEvent();

    protected override void Destroyed() => UnsetTriggerEvent();

    protected abstract void SetTriggerEvent();
    /// <summary>
    /// Has to undo what SetTriggerEvent did, or the event would keep calling a destroyed component.
    /// </summary>
    protected abstract void UnsetTriggerEvent();

    public void StartVFX()
    {
        foreach (var particles in ParticleSystems) particles.Play();
    }

    public void StopVFX()
    {
        foreach (var particles in ParticleSystems) particles.Stop();
    }
}
