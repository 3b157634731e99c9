namespace Game.Mission.Boss.AI;

/// <summary>What a boss does for a while, and where that leads.</summary>
public sealed class State
{
    public string Name = "";
    public Action[] actions = [];
    public Transition[] transitions = [];       // the first one that leads somewhere is taken

    public override string ToString() => Name;
}
