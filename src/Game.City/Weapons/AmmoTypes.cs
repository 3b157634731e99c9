/*
 * Kinds of rounds by which AmmoManager finds containers; unset means mm9, not None.
 */
namespace Game.Weapons;

public enum AmmoTypes { None = -1, mm9, Magnum357, NATO556mm, mm762, cal12, Rocket, HomingRocket, Grenade, Battery, HVBattery }
