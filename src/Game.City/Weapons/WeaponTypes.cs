namespace Game.Weapons;

/// <summary>The shop's kinds. They decide which slot a weapon goes into.</summary>
public enum WeaponTypes { None = -1, Melee, Pistol, Rifle, Heavy, Shotgun, SMG }
