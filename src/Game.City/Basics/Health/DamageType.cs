/*
 * The kinds of damage by which Defence finds the share to stop.
 */
namespace Game.Character.CharacterController;

public enum DamageType { Instant, MeleeHit, Bullet, Explosion, Water, Collision, Energy }
