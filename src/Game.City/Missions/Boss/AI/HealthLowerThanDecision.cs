/*
 * True while the health share is strictly below value: 499 of 1000 passes 0.5, 500 doesn't.
 */
namespace Game.Mission.Boss.AI;

public sealed class HealthLowerThanDecision : Decision
{
    public float value = 0.5f;                  // share

    public override bool Decide(StateController controller) => controller.m_HitEntity.GetHpStatus() < value;
}
