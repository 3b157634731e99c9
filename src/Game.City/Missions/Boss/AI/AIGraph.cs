/*
 * Holds a boss's states and the one in which SetupAI starts it.
 */
namespace Game.Mission.Boss.AI;

public sealed class AIGraph
{
    public State[] nodes = [];
    public State? m_StartState;
}
