namespace RooftopRedline.Content;

/// <summary>What needs both hands and some room: launchers and the gun with six barrels.</summary>
public static class HeavyGuns
{
    public static readonly Template Cork = Shot("Cork", mass: 3, hangs: true, blast: Blasts.Cork, static () => new BallisticProjectile
    {
        ProjectileDamage = 40, ExplosionDamage = 170, ExplosionRange = 5, ExplosionForce = 700,
    });

    public static readonly Template Candle = Shot("Candle", mass: 5, hangs: false, blast: Blasts.Candle, static () => new EffectAreaProjectile
    {
        ProjectileDamage = 120, ExplosionDamage = 420, ExplosionRange = 8, ExplosionForce = 1400, AreaEffectPrefab = Fires.Wax,
    });

    public static readonly Template CorkGun = Armoury.Gun("CorkGun", "launcher_1", static () => new RangeWeaponProjectile
    {
        Name = "Cork Gun", WeaponNameInList = WeaponNameList.Launcher, Type = WeaponTypes.Heavy, RangedWeaponType = RangedWeaponType.Launcher,
        AmmoType = AmmoTypes.Grenade, WeaponDamageType = DamageType.Explosion, Damage = 40, AttackDelay = 0.9f, AttackDistance = 70, AmmoCartridgeCapacity = 5,
        RechargeDelay = 2.8f, ScatterAngle = 1, FireKickPower = 1.5f, ShootAlarmRange = 45, Projectile = Cork, ProjectileSpeedRate = 32, CurveRate = 0.12f,
    });

    public static readonly Template Birthday = Armoury.Gun("Birthday", "launcher_2", static () => new RangeWeaponProjectile
    {
        Name = "Birthday", WeaponNameInList = WeaponNameList.RPG, Type = WeaponTypes.Heavy, RangedWeaponType = RangedWeaponType.RocketLauncher,
        AmmoType = AmmoTypes.Rocket, WeaponDamageType = DamageType.Explosion, Damage = 120, AttackDelay = 1.4f, AttackDistance = 180, AmmoCartridgeCapacity = 1,
        RechargeDelay = 2.4f, ScatterAngle = 0.4f, FireKickPower = 3, ShootAlarmRange = 60, Projectile = Candle, ProjectileSpeedRate = 60,
    });

    public static readonly Template Carousel = Armoury.Gun("Carousel", "rifle_2", static () => new MinigunRangedWeapon
    {
        Name = "Carousel", WeaponNameInList = WeaponNameList.Minigun, Type = WeaponTypes.Heavy, RangedWeaponType = RangedWeaponType.Minigun,
        AmmoType = AmmoTypes.NATO556mm, Damage = 17, AttackDelay = 0.05f, AttackDistance = 90, AmmoCartridgeCapacity = 200,
        RechargeDelay = 4, ScatterAngle = 3.4f, FireKickPower = 0.3f, ShootAlarmRange = 50, CrankingCounter = 14,
    });

    public static Template Shot(string model, float mass, bool hangs, Template blast, Func<Projectile> make) => new($"shot_{model}", () =>
    {
        var shot = make();
        var trail = new Trail { Width = 0.12f, LifeTime = 0.7f, Colour = Colour.FromHex(0xF4F1EA).Fade(0.6f), Spot = Spot.Smoke };
        (shot.ExplosionPrefab, shot.Trail) = (blast, trail);
        return new SceneObject($"shot_{model}")
        {
            new Body { Mass = mass, IsFast = true, FeelsGravity = hangs },
            new SphereCollider(0.12f),
            shot,
            trail,
            new MovingModel($"Shots/shot_{model}"),
            new SceneObject("Explosion", scale: Vector3.Zero),      // the model brings its own bang
        };
    });
}
