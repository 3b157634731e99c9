namespace Game.Character;

/// <summary>The camera looks through this collider, whose model fades while it is in the way.</summary>
public sealed class TransparentCollision : Component;
