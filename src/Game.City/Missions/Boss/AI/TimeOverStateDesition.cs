namespace Game.Mission.Boss.AI;

/// <summary>Has it been in this state for longer than this?</summary>
public sealed class TimeOverStateDesition : Decision
{
    public float time;                          // seconds

    public override bool Decide(StateController controller) => controller.stateTimeElapsed > time;
}
