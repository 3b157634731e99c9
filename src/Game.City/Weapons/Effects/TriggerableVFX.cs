/// <summary>Particles that somebody else's news start and stop.</summary>
public class TriggerableVFX : Component
{
    public bool ShowDebug;
    public Particles[] ParticleSystems = [];

    protected override void Started()
    {
        // Stops before it subscribes, so news that arrives on subscribing isn't undone.
        StopVFX();
        SetTriggerEvent();
    }

    protected override void Destroyed()
    {
        StopVFX();
        UnsetTriggerEvent();
    }

    /// <summary>
    /// Derived classes hook StartVFX and StopVFX to their events here and must unhook the same ones
    /// in UnsetTriggerEvent, or the source would go on calling a destroyed component.
    /// </summary>
    protected virtual void SetTriggerEvent() { }
    protected virtual void UnsetTriggerEvent() { }

    public void StartVFX()
    {
        Say("We are starting..");
        foreach (var particles in ParticleSystems) particles.Play();
    }

    public void StopVFX()
    {
        Say("Stop this shit!");
        foreach (var particles in ParticleSystems) particles.Stop();
    }

    void Say(string text)
    {
        if (ShowDebug && GameManager.ShowDebugs) World.Log.Message(text, Object);
    }
}
