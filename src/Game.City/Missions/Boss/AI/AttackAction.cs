namespace Game.Mission.Boss.AI;

/// <summary>Wants to strike, again and again: whether it may is up to the weapon.</summary>
public sealed class AttackAction : Action
{
    public int indexWeapon;
    public bool stopMove, rotateToTarget;

    public override void Act(StateController controller)
    {
        controller.m_Movment.Stoping(stopMove);
        if (rotateToTarget && controller.HasTarget)
            controller.m_Movment.RotateToTarget(controller.chaseTarget!.Position,
                controller.m_EnemyStats.searchingTurnSpeed * 2 * controller.Clock.FrameTime, actionControl: false);
        controller.m_Shooting.Atack(indexWeapon);
    }
}
