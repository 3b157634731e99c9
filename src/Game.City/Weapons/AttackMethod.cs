/*
 * Tells which of the weapon's attacks a request asks for.
 */
namespace Game.Weapons;

public enum AttackMethod { None = -1, Attack, AttackByDirection, AttackEntity }
