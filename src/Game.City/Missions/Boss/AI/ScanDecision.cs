namespace Game.Mission.Boss.AI;

/// <summary>Stands and turns to where it was struck from. Has it looked long enough?</summary>
public sealed class ScanDecision : Decision
{
    public override bool Decide(StateController controller)
    {
        var stats = controller.m_EnemyStats;
        controller.m_Movment.Stoping(true);
        controller.m_Movment.RotateToTarget(controller.m_HitEntity.m_ChaserPosition, stats.searchingTurnSpeed * controller.Clock.FrameTime,
            actionControl: true);
        return controller.CheckIfCountDownElapsed(stats.searchDuration);
    }
}
