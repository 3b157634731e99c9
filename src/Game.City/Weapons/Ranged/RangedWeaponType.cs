namespace Game.Weapons;

/// <summary>How a gun is held and fired. The animator knows these numbers.</summary>
public enum RangedWeaponType { None = -1, Pistol, Revolver, Shotgun, SemiRiffle, AssaultRifle, Launcher, Lasergun, RocketLauncher, Minigun, FireEyes }
