namespace Game.Mission.Boss.AI;

/// <summary>Is the one whom it chases nearer than this?</summary>
public sealed class RangeDecision : Decision
{
    public float range;                         // metres

    public override bool Decide(StateController controller)
        => controller.HasTarget && Vector3.Distance(controller.Transform.Position, controller.chaseTarget!.Position) < range;
}
