/*
 * Splits weapons into three broad kinds; Ranged is zero, the default.
 */
namespace Game.Weapons;

public enum WeaponArchetype { Ranged, Grenade, Melee }
