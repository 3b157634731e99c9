namespace Game.Mission.Boss.AI;

/// <summary>Walks to one place of its rounds, and goes on from there later.</summary>
public sealed class WalkToPoint : Action
{
    public int indexLevelPoint;

    public override void Act(StateController controller)
    {
        controller.nextWayPoint = indexLevelPoint;
        controller.m_Movment.SetDestination(controller.m_WayPoints[indexLevelPoint].position);
        controller.m_Movment.Stoping(false);
    }
}
