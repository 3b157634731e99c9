/*
 * Starts a boss through Setup, and gives its shots the way to its health and eyes.
 */
namespace Game.Mission.Boss;

/// <summary>Ties the parts of a boss together.</summary>
public sealed class BossManager : Component
{
    public required BossShooting m_Shooting;
    public required BossHitEntity m_HitEntity;
    public required StateController m_StateController;
    public HitEntityConfig m_HitEntityConfig = new();
    public List<MissionPoint> m_WayPoints = [];

    public void Setup(List<MissionPoint> wayPoints)
    {
        m_WayPoints = wayPoints;
        // Health is filled before the AI is switched on, because the decisions read its share.
        m_HitEntity.Setup(m_HitEntityConfig);
        m_StateController.SetupAI(true, m_WayPoints);
    }

    public float GetHpStatus() => m_HitEntity.GetHpStatus();
}
