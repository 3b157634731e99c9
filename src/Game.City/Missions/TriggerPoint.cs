namespace Game.Mission;

/// <summary>A place that feels the hero come, once until it is told to wait for him again.</summary>
public sealed class TriggerPoint : Component
{
    public bool m_Once = true;
    public bool triggered;
    public Action? m_OnCharacterEnter, m_OnTriggerReset;
    public Collider? m_Collider;

    protected override void Enabled() => m_Collider ??= Object.Find<Collider>();

    protected override void TriggerEntered(Collider other)
    {
        if (other.Object.Find<CharacterSensor>() == null || triggered && m_Once) return;
        if (!triggered)
        {
            triggered = true;
            if (m_Once) m_Collider?.IsOn = false;
        }
        m_OnCharacterEnter.Raise();
    }

    public void Reset()
    {
        triggered = false;
        m_Collider?.IsOn = true;
        m_OnTriggerReset.Raise();
    }
}
