namespace RooftopRedline.Content;

/// <summary>
/// What needs both hands and some room: launchers and the gun with six barrels. A launcher's shot goes to the crosshair also while he still
/// turns round, or it would burst on the ground before him.
/// </summary>
public static class HeavyGuns
{
    public static readonly Template CorkGun = Armoury.Gun("CorkGun", static () => new RangeWeaponProjectile
    {
        Name = "Cork Gun", WeaponNameInList = WeaponNameList.Launcher, Type = WeaponTypes.Heavy, RangedWeaponType = RangedWeaponType.Launcher,
        AmmoType = AmmoTypes.Grenade, WeaponDamageType = DamageType.Explosion,
        Damage = 40, AttackDelay = 0.9f, AttackDistance = 70, AmmoCartridgeCapacity = 5,
        RechargeDelay = 2.8f, ScatterAngle = 1, FireKickPower = 1.5f, ShootAlarmRange = 45,
        Projectile = Shots.Cork, ProjectileSpeedRate = 32, CurveRate = 0.12f,
        IgnoreMuzzleDirection = true,
    });

    public static readonly Template Birthday = Armoury.Gun("Birthday", static () => new RangeWeaponProjectile
    {
        Name = "Birthday", WeaponNameInList = WeaponNameList.RPG, Type = WeaponTypes.Heavy, RangedWeaponType = RangedWeaponType.RocketLauncher,
        AmmoType = AmmoTypes.Rocket, WeaponDamageType = DamageType.Explosion,
        Damage = 120, AttackDelay = 1.4f, AttackDistance = 180, AmmoCartridgeCapacity = 1,
        RechargeDelay = 2.4f, ScatterAngle = 0.4f, FireKickPower = 3, ShootAlarmRange = 60, Projectile = Shots.Candle, ProjectileSpeedRate = 60,
        IgnoreMuzzleDirection = true,
    });

    public static readonly Template Carousel = Armoury.Gun("Carousel", static () => new MinigunRangedWeapon
    {
        Name = "Carousel", WeaponNameInList = WeaponNameList.Minigun, Type = WeaponTypes.Heavy, RangedWeaponType = RangedWeaponType.Minigun,
        AmmoType = AmmoTypes.NATO556mm, Damage = 17, AttackDelay = 0.05f, AttackDistance = 90, AmmoCartridgeCapacity = 200,
        RechargeDelay = 4, ScatterAngle = 3.4f, FireKickPower = 0.3f, ShootAlarmRange = 50, CrankingCounter = 14,
    });
}
