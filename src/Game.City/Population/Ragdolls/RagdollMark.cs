namespace Game.Enemy;

/// <summary>Tells explosions that these hips belong to a ragdoll.</summary>
public sealed class RagdollMark : Component;
