namespace Game.Mission.Boss;

/// <summary>How much a boss can take.</summary>
public sealed class HitEntityConfig
{
    public float m_BaseHp = 1000;
    public float m_BaseHpRegen;                 // a second
    public Defence m_BaseDefence = new();
}
