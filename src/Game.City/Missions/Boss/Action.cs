namespace Game.Mission.Boss;

/// <summary>What a boss does in every frame of a state. Several states and bosses may share one.</summary>
public abstract class Action
{
    public abstract void Act(StateController controller);
}
