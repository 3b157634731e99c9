/*
 * Holds the figures of each gun as a template. Armoury.Gun gets a name and a factory, and each run
 * of the factory makes a new weapon, so guns built from one template share no weapon instance.
 * RangedWeaponType decides through Grips how the gun is held and aimed, whatever its Type says.
 * Numbers below that speak of damage per second are Damage / AttackDelay, without reloads, misses
 * or defence.
 */
namespace RooftopRedline.Content;

/// <summary>Everything that shoots.</summary>
public static class Guns
{
    /// <summary>
    /// 15 / 0.3 = 50 damage per second; twelve rounds last about 3.5 seconds. Shares mm9 with the
    /// Sewing Machine, which empties that stock far faster.
    /// </summary>
    public static readonly Template Gull9 = Armoury.Gun("Gull9", static () => new RangedWeapon
    {
        Name = "Gull 9", WeaponNameInList = WeaponNameList.Glock, Type = WeaponTypes.Pistol, RangedWeaponType = RangedWeaponType.Pistol,
        AmmoType = AmmoTypes.mm9, Damage = 15, AttackDelay = 0.3f, AttackDistance = 60, AmmoCartridgeCapacity = 12,
        RechargeDelay = 1.2f, ScatterAngle = 1.8f, FireKickPower = 0.4f, ShootAlarmRange = 45,
    });

    /// <summary>
    /// 42 / 0.7 = 60 per second. Combos.Teach has an entry spelled like the template name, so
    /// change both together or the gun may lose its combo.
    /// </summary>
    public static readonly Template Magistrate = Armoury.Gun("Magistrate", static () => new RangedWeapon
    {
        Name = "Magistrate", WeaponNameInList = WeaponNameList.Magnum, Type = WeaponTypes.Pistol, RangedWeaponType = RangedWeaponType.Revolver,
        AmmoType = AmmoTypes.Magnum357, Damage = 42, AttackDelay = 0.7f, AttackDistance = 80, AmmoCartridgeCapacity = 6,
        RechargeDelay = 1.9f, ScatterAngle = 0.9f, FireKickPower = 1.2f, ShootAlarmRange = 55, DefenceIgnorence = 0.15f,
    });

    /// <summary>
    /// 46 / 0.48 gives about 96 per second, from the same ammunition as the Magistrate, but with a
    /// wider scatter of 1.6 against 0.9.
    /// </summary>
    public static readonly Template Paperweight = Armoury.Gun("Paperweight", static () => new RangedWeapon
    {
        Name = "Paperweight", WeaponNameInList = WeaponNameList.DesertEagle, Type = WeaponTypes.Pistol, RangedWeaponType = RangedWeaponType.Pistol,
        AmmoType = AmmoTypes.Magnum357, Damage = 46, AttackDelay = 0.48f, AttackDistance = 75, AmmoCartridgeCapacity = 8,
        RechargeDelay = 1.6f, ScatterAngle = 1.6f, FireKickPower = 1.4f, ShootAlarmRange = 55, DefenceIgnorence = 0.2f,
    });

    /// <summary>
    /// An SMG by Type but a pistol by RangedWeaponType, so Grips returns no left wrist and the
    /// pistol's aim offset. 10 / 0.1 = 100 per second, and 32 rounds are gone in about 3 seconds.
    /// </summary>
    public static readonly Template SewingMachine = Armoury.Gun("SewingMachine", static () => new RangedWeapon
    {
        Name = "Sewing Machine", WeaponNameInList = WeaponNameList.Uzi, Type = WeaponTypes.SMG, RangedWeaponType = RangedWeaponType.Pistol,
        AmmoType = AmmoTypes.mm9, Damage = 10, AttackDelay = 0.1f, AttackDistance = 45, AmmoCartridgeCapacity = 32,
        RechargeDelay = 1.7f, ScatterAngle = 4.2f, FireKickPower = 0.3f, ShootAlarmRange = 45,
    });

    /// <summary>
    /// With 8 pellets of 9 a full hit makes 72, if each pellet deals the whole Damage. Both shells
    /// are out after half a second, and the reload takes three times as long.
    /// </summary>
    public static readonly Template Doorbell = Armoury.Gun("Doorbell", static () => new RangedWeapon
    {
        Name = "Doorbell", WeaponNameInList = WeaponNameList.ShortShotgun, Type = WeaponTypes.Shotgun, RangedWeaponType = RangedWeaponType.Shotgun,
        AmmoType = AmmoTypes.cal12, Damage = 9, AttackDelay = 0.5f, AttackDistance = 16, AmmoCartridgeCapacity = 2,
        RechargeDelay = 1.5f, ScatterAngle = 7.5f, ShotgunBulletsCount = 8, FireKickPower = 2, ShootAlarmRange = 60,
    });

    /// <summary>
    /// A full hit of 8 * 12 = 96 every 0.95 s, about 101 per second: slower than the Night Porter,
    /// but tighter and a little further.
    /// </summary>
    public static readonly Template TownCrier = Armoury.Gun("TownCrier", static () => new RangedWeapon
    {
        Name = "Town Crier", WeaponNameInList = WeaponNameList.Shotgun, Type = WeaponTypes.Shotgun, RangedWeaponType = RangedWeaponType.Shotgun,
        AmmoType = AmmoTypes.cal12, Damage = 12, AttackDelay = 0.95f, AttackDistance = 28, AmmoCartridgeCapacity = 6,
        RechargeDelay = 2.4f, ScatterAngle = 4.5f, ShotgunBulletsCount = 8, FireKickPower = 1.8f, ShootAlarmRange = 60,
    });

    /// <summary>
    /// 8 * 11 = 88 every 0.45 s, nearly 196 per second for a full hit; the longer reload and wider
    /// scatter weigh against it.
    /// </summary>
    public static readonly Template NightPorter = Armoury.Gun("NightPorter", static () => new RangedWeapon
    {
        Name = "Night Porter", WeaponNameInList = WeaponNameList.SPAS, Type = WeaponTypes.Shotgun, RangedWeaponType = RangedWeaponType.Shotgun,
        AmmoType = AmmoTypes.cal12, Damage = 11, AttackDelay = 0.45f, AttackDistance = 25, AmmoCartridgeCapacity = 8,
        RechargeDelay = 2.6f, ScatterAngle = 5.5f, ShotgunBulletsCount = 8, FireKickPower = 1.6f, ShootAlarmRange = 60,
    });

    /// <summary>
    /// 23 / 0.14 gives about 164 per second. AssaultRifle has no case in Grips and takes the
    /// default hold, from below.
    /// </summary>
    public static readonly Template Ferryman = Armoury.Gun("Ferryman", static () => new RangedWeapon
    {
        Name = "Ferryman", WeaponNameInList = WeaponNameList.Ak74, Type = WeaponTypes.Rifle, RangedWeaponType = RangedWeaponType.AssaultRifle,
        AmmoType = AmmoTypes.mm762, Damage = 23, AttackDelay = 0.14f, AttackDistance = 110, AmmoCartridgeCapacity = 30,
        RechargeDelay = 2.3f, ScatterAngle = 2.8f, FireKickPower = 0.7f, ShootAlarmRange = 60,
    });

    /// <summary>
    /// 24 / 0.12 = 200 per second. Its NATO556mm rounds also feed the Carousel.
    /// </summary>
    public static readonly Template Surveyor = Armoury.Gun("Surveyor", static () => new RangedWeapon
    {
        Name = "Surveyor", WeaponNameInList = WeaponNameList.M4A1, Type = WeaponTypes.Rifle, RangedWeaponType = RangedWeaponType.AssaultRifle,
        AmmoType = AmmoTypes.NATO556mm, Damage = 24, AttackDelay = 0.12f, AttackDistance = 150, AmmoCartridgeCapacity = 30,
        RechargeDelay = 1.9f, ScatterAngle = 1.2f, FireKickPower = 0.5f, ShootAlarmRange = 60, DefenceIgnorence = 0.1f,
    });

    /// <summary>
    /// Held like a pistol. Sound and damage type are set together, as they are on the other two
    /// energy guns here; ShotSfx also reaches the muzzle flash through Flashes.
    /// </summary>
    public static readonly Template Sunlamp = Armoury.Gun("Sunlamp", static () => new RangedWeapon
    {
        Name = "Sunlamp", WeaponNameInList = WeaponNameList.Blaster, Type = WeaponTypes.Pistol, RangedWeaponType = RangedWeaponType.Pistol,
        AmmoType = AmmoTypes.Battery, Damage = 30, AttackDelay = 0.26f, AttackDistance = 70, AmmoCartridgeCapacity = 18,
        RechargeDelay = 1.5f, ScatterAngle = 1, FireKickPower = 0.3f, ShootAlarmRange = 10, DefenceIgnorence = 0.3f,
        ShotSfx = ShotSFXType.Laser, WeaponDamageType = DamageType.Energy,
    });

    /// <summary>
    /// The one gun here without ammunition or magazine: it pays 1.6 energy a shot, 10 per second at
    /// full fire, for 36 / 0.16 = 225 damage.
    /// </summary>
    public static readonly Template Ruler = Armoury.Gun("Ruler", static () => new EnergyAmmoRangedWeapon
    {
        Name = "Ruler", WeaponNameInList = WeaponNameList.Lasergun, Type = WeaponTypes.Rifle, RangedWeaponType = RangedWeaponType.Lasergun,
        AmmoType = AmmoTypes.None, Damage = 36, AttackDelay = 0.16f, AttackDistance = 120,
        RechargeDelay = 1, ScatterAngle = 0, FireKickPower = 0.1f, ShootAlarmRange = 8, DefenceIgnorence = 0.3f, EnergyPerShot = 1.6f,
        ShotSfx = ShotSFXType.AlternativeLaser, WeaponDamageType = DamageType.Energy,
    });

    /// <summary>
    /// Heavy by Type but held like the Ruler, since Grips looks at Lasergun. One shot deals 240,
    /// which is about 185 per second over the delay of 1.3.
    /// </summary>
    public static readonly Template FullStop = Armoury.Gun("FullStop", static () => new RangedWeapon
    {
        Name = "Full Stop", WeaponNameInList = WeaponNameList.Railgun, Type = WeaponTypes.Heavy, RangedWeaponType = RangedWeaponType.Lasergun,
        AmmoType = AmmoTypes.HVBattery, Damage = 240, AttackDelay = 1.3f, AttackDistance = 300, AmmoCartridgeCapacity = 4,
        RechargeDelay = 2.2f, ScatterAngle = 0, FireKickPower = 2.5f, ShootAlarmRange = 60, DefenceIgnorence = 0.6f,
        ShotSfx = ShotSFXType.Laser, WeaponDamageType = DamageType.Energy,
    });
}
