/*
 * Defines the guns mounted on vehicles, as templates, together with the shells that some of them
 * fire. Each gun passes Mounted a name, a sound and a function that makes the weapon; Mounted adds
 * endless ammunition, the sounds, a muzzle and the components that suit the kind of gun. The
 * shells come from Shots.Build, all with hangs off, so they fly without gravity, with glow and
 * rocket sound.
 */
namespace RooftopRedline.Content;

/// <summary>Guns that are part of a vehicle. One sees their shots only, and they never run out.</summary>
public static class VehicleGuns
{
    /// <summary>
    /// Shared by FanRockets and ManagerLauncher, so a change here alters both. Being a
    /// HomingProjectile, it gets the far plume and the broad flame from Shots.Build.
    /// </summary>
    static readonly Template fanCandle = Shots.Build("FanCandle", mass: 4, hangs: false, blast: Blasts.FanCandle, static () => new HomingProjectile
    {
        Speed = 38, FirstPoint = new(0, 0.4f, 2.5f), ProjectileDamage = 80, ExplosionDamage = 260, ExplosionRange = 6,
    });

    static readonly Template lowNote = Shots.Build("LowNote", mass: 12, hangs: false, blast: Blasts.LowNote, static () => new BallisticProjectile
    {
        ProjectileDamage = 200, ExplosionDamage = 520, ExplosionRange = 7, ExplosionForce = 1600,
    });

    /// <summary>
    /// The blast itself is weak. Against armoured vehicles JuryShell adds 6 % of their full health
    /// on contact, so a machine with 1000 loses 60 more, before the ordinary handling of the hit.
    /// </summary>
    static readonly Template note = Shots.Build("Note", mass: 6, hangs: false, blast: Blasts.Note, static () => new JuryShell
    {
        ExplosionDamage = 30, ExplosionRange = 5, ExplosionForce = 70,
    });

    /// <summary>
    /// 120 rounds, 0.09 s apart, last about 10.8 s before the recharge of 3 s.
    /// </summary>
    public static readonly Template FanMinigun = Mounted("FanMinigun", "rifle_2", static () => new RangedWeapon
    {
        Name = "Fan Minigun", Type = WeaponTypes.Heavy, RangedWeaponType = RangedWeaponType.Minigun, AmmoType = AmmoTypes.NATO556mm, Damage = 14,
        AttackDelay = 0.09f, AttackDistance = 400, AmmoCartridgeCapacity = 120, RechargeDelay = 3, ScatterAngle = 1.4f,
    });

    public static readonly Template FanRockets = Mounted("FanRockets", "launcher_2", static () => new RangeWeaponProjectile
    {
        Name = "Fan Rockets", Type = WeaponTypes.Heavy,
        RangedWeaponType = RangedWeaponType.RocketLauncher, AmmoType = AmmoTypes.HomingRocket, Damage = 80,
        AttackDelay = 1.2f, AttackDistance = 300, AmmoCartridgeCapacity = 4, RechargeDelay = 5, Projectile = fanCandle, ProjectileSpeedRate = 60,
    });

    /// <summary>
    /// With a single round in the cartridge, the recharge of 3 s sets the pace and not the attack
    /// delay of 1 s. The same holds for JuryGun with its 7 s.
    /// </summary>
    public static readonly Template PianoGun = Mounted("PianoGun", "tank_gun_1", static () => new RangeWeaponProjectile
    {
        Name = "Piano Gun", Type = WeaponTypes.Heavy, RangedWeaponType = RangedWeaponType.RocketLauncher, AmmoType = AmmoTypes.Rocket, Damage = 200,
        AttackDelay = 1, AttackDistance = 300, AmmoCartridgeCapacity = 1, RechargeDelay = 3, Projectile = lowNote, ProjectileSpeedRate = 90,
    });

    /// <summary>The gun of the police. A shell throws the hero over, and he is up and away before the next.</summary>
    public static readonly Template JuryGun = Mounted("JuryGun", "tank_gun_2", static () => new RangeWeaponProjectile
    {
        Name = "Jury Gun", Type = WeaponTypes.Heavy, RangedWeaponType = RangedWeaponType.RocketLauncher, AmmoType = AmmoTypes.Rocket, Damage = 15,
        AttackDelay = 1, AttackDistance = 100, AmmoCartridgeCapacity = 1, RechargeDelay = 7, Projectile = note, ProjectileSpeedRate = 30,
    });

    /// <summary>
    /// It sets ShotSfx to something other than Gun, which makes Mounted add a LaserTracer with the
    /// beam for that kind.
    /// </summary>
    public static readonly Template ManagerLaser = Mounted("ManagerLaser", "mech_laser_1", static () => new RangedWeapon
    {
        Name = "Manager Laser", Type = WeaponTypes.Heavy, RangedWeaponType = RangedWeaponType.Lasergun, AmmoType = AmmoTypes.Battery, Damage = 26,
        AttackDelay = 0.2f, AttackDistance = 120, AmmoCartridgeCapacity = 60, RechargeDelay = 2.5f,
        ShotSfx = ShotSFXType.AlternativeLaser, WeaponDamageType = DamageType.Energy,
    });

    public static readonly Template ManagerLauncher = Mounted("ManagerLauncher", "launcher_2", static () => new RangeWeaponProjectile
    {
        Name = "Manager Launcher", Type = WeaponTypes.Heavy,
        RangedWeaponType = RangedWeaponType.RocketLauncher, AmmoType = AmmoTypes.HomingRocket, Damage = 80,
        AttackDelay = 1, AttackDistance = 300, AmmoCartridgeCapacity = 2, RechargeDelay = 5, Projectile = fanCandle,
    });

    /// <summary>
    /// The name in shot does two jobs: it finds the sound of the attack, and its beginning picks
    /// the component for the muzzle. Renaming a sound can therefore change how a gun looks when it
    /// fires.
    /// </summary>
    static Template Mounted(string name, string shot, Func<RangedWeapon> make) => new(name, () =>
    {
        var gun = make();
        // Set after make, so it holds for every gun here whatever its function chose.
        gun.IsFiniteAmmo = false;
        (gun.SoundAttack, gun.RechargeSound) = (VehicleControls.Find(shot), VehicleControls.Find("reload_1"));
        var made = new SceneObject(name) { gun, new SceneObject("Muzzle") };
        if (gun.ShotSfx != ShotSFXType.Gun) made.Add(new LaserTracer { LaserPrefab = Beams.OfMachine(gun.ShotSfx) });
        // PianoGun and JuryGun get a Cannon, the others Flashes. The cast makes the whole
        // expression a Component, whichever side is taken.
        made.Add(shot.StartsWith("tank_gun") ? (Component)new Cannon() : new Flashes());
        // Only guns without a projectile of their own get this: FanMinigun and ManagerLaser.
        if (gun is not RangeWeaponProjectile) made.Add(new FarShots());
        return made;
    });
}
