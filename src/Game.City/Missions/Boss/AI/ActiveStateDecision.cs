namespace Game.Mission.Boss.AI;

/// <summary>Is the one whom it chases still there?</summary>
public sealed class ActiveStateDecision : Decision
{
    public override bool Decide(StateController controller) => controller.HasTarget && controller.chaseTarget!.Object.IsActive;
}
