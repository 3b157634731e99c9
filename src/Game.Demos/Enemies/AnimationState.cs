/*
 * Says what an enemy is doing; EnemyAI chooses, its subclasses show it.
 */
namespace Game.Character.Extras;

public enum AnimationState { Idle, Walk, Run, Attack, Dead }
