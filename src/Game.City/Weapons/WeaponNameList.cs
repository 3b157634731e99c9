namespace Game.Shop;

/// <summary>Weapons and abilities. Their names are names in the save store.</summary>
public enum WeaponNameList
{
    SuperKick = -11, Ability = -10, Any = -2, None = -1,
    Fists, Baton, Bat, SmallKnife, Crowbar, GolfClub, Knife, Axe,
    Glock, Magnum, DesertEagle, Ak74, M4A1, PKM, Shotgun, ShortShotgun, SPAS, Uzi,
    Launcher, Blaster, Lasergun, Railgun, FLASH, RPG, Minigun, PlasmaBlades,
}
