/*
 * True once the health share is off 1 by more than Rounding: 999 of 1000 counts as hurt.
 */
namespace Game.Mission.Boss.AI;

/// <summary>Has it been hurt?</summary>
public sealed class FullHealthDecision : Decision
{
    const float Rounding = 1e-5f;

    public override bool Decide(StateController controller) => MathF.Abs(controller.m_HitEntity.GetHpStatus() - 1) > Rounding;
}
