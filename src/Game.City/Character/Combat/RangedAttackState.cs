/*
 * A gun's answer to a wish to attack; UpdateAttackState allows the attack on Shoot alone.
 */
namespace Game.Character.CharacterController;

public enum RangedAttackState { None = -1, Idle, Shoot, Recharge, ShootInFriendly }
