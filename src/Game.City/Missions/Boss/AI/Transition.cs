namespace Game.Mission.Boss.AI;

/// <summary>A question and where each answer leads; nothing means on to the next question.</summary>
public sealed class Transition
{
    public required Decision decision;
    public State? trueState, falseState;
}
