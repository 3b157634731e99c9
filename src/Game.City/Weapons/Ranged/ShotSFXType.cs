/*
 * Kinds of shot effect for ShotSfx, which starts as Gun, 0.
 */
namespace Game.Weapons;

public enum ShotSFXType { None = -1, Gun, Laser, AlternativeLaser }
