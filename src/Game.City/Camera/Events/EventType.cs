namespace Game.Character;

/// <summary>What a camera event volume does.</summary>
public enum EventType { Effect, ConfigParam, ConfigMode, LookAt, CustomMessage }
