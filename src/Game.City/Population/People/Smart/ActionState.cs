namespace Game.Enemy;

/// <summary>What a disturbed person is busy with.</summary>
public enum ActionState { None, Enemy, RunOut }
