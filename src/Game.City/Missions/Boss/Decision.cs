namespace Game.Mission.Boss;

/// <summary>A question that a boss asks itself. Several states and bosses may share one.</summary>
public abstract class Decision
{
    public abstract bool Decide(StateController controller);
}
