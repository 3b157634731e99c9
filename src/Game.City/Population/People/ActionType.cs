namespace Game.Enemy;

/// <summary>What somebody does when the peace is disturbed.</summary>
public enum ActionType { Coward, Neutral, Agressive }
