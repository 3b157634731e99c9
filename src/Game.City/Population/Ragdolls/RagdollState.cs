/*
 * Tells how far he is: Ragdolled, then BlendToAnim, then Animated.
 */
namespace Game.Enemy;

public enum RagdollState { Animated, Ragdolled, BlendToAnim }
