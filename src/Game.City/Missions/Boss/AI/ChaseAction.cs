/*
 * Sends the boss to where its target stands now; without a target the last destination stays.
 */
namespace Game.Mission.Boss.AI;

public sealed class ChaseAction : Action
{
    public override void Act(StateController controller)
    {
        if (controller.HasTarget) controller.m_Movment.SetDestination(controller.chaseTarget!.Position);
        controller.m_Movment.Stoping(false);
    }
}
