/*
 * Walks the way points in a circle, from whichever one nextWayPoint names.
 */
namespace Game.Mission.Boss.AI;

/// <summary>Walks its rounds.</summary>
public sealed class PatrolAction : Action
{
    public override void Act(StateController controller)
    {
        var movement = controller.m_Movment;
        movement.SetDestination(controller.m_WayPoints[controller.nextWayPoint].position);
        movement.Stoping(false);
        // A pending path has no distance to judge by yet. After the last of 3 points, (2 + 1) % 3
        // leads back to 0.
        if (movement.remainingDistance < movement.stoppingDistance && !movement.pathPending)
            controller.nextWayPoint = (controller.nextWayPoint + 1) % controller.m_WayPoints.Count;
    }
}
