namespace Game.Character;

/// <summary>Sets off the camera event volumes that this collider enters.</summary>
public sealed class CameraTrigger : Component;
