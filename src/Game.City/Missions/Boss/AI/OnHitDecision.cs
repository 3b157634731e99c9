namespace Game.Mission.Boss.AI;

/// <summary>Has somebody struck it just now?</summary>
public sealed class OnHitDecision : Decision
{
    const float JustNow = 0.3f;                 // seconds

    public override bool Decide(StateController controller) => controller.Clock.GameTime - controller.m_HitEntity.m_LastHitTime < JustNow;
}
