/*
 * Adds up frame times while the boss is active and both he and the player live; the start of a
 * mission sets it to zero, so the sum can still be read afterwards.
 */
namespace RooftopRedline.Content;

/// <summary>How long a fight has taken, or takes.</summary>
sealed class FightClock : Component
{
    public float Seconds { get; private set; }

    protected override void Started()
    {
        var missions = MissionServices.Manager;
        Object.Add(new GameEventListener { Event = missions.OnMissionStarted, Response = () => Seconds = 0 });
    }

    protected override void Frame()
    {
        if (MissionServices.Manager.m_Variables.m_CurrentBoss is { IsActive: true, m_HitEntity.IsDead: false } && !PlayerManager.Instance.Player.Dead)
            Seconds += Clock.FrameTime;
    }
}
