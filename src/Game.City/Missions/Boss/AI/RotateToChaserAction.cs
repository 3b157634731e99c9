namespace Game.Mission.Boss.AI;

/// <summary>Stands and turns after the one whom it chases.</summary>
public sealed class RotateToChaserAction : Action
{
    public float turnSpeed = 120;               // radians a second

    public override void Act(StateController controller)
    {
        controller.m_Movment.Stoping(true);
        if (controller.HasTarget)
            controller.m_Movment.RotateToTarget(controller.chaseTarget!.Position, turnSpeed * controller.Clock.FrameTime, actionControl: true);
    }
}
