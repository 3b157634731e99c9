namespace Game.Mech;

/// <summary>The guns of a mech, there while the hero drives: two lasers that fire ahead only, and a launcher.</summary>
public sealed class MechGunController : Component, IVehicleGuns
{
    const string FirstWeaponShootStateName = "Fire", SecondWeaponShootStateName = "Fire2";
    const float Beside = -0.3f, Ahead = 0.92f;          // cosines to where the player looks
    const float LeastBehind = -0.2f;                    // cosine between a shot and the object's forward axis

    public bool LimitedShotDirections;
    public int PermittedAngleForShooting = 25;          // degrees to each side of its front
    public Template RangedWeaponPrefab = null!, LauncherPrefab = null!;

    SoundSource? audioSource;
    RangedWeapon rangedWeapon1 = null!, rangedWeapon2 = null!;
    RangeWeaponProjectile rangeWeaponProjectile = null!;
    VehicleStatus vehStatus = null!;
    DrivableMech currentMech = null!;
    bool isHoming, firesRocket, firesLaser;

    public RangedWeapon Launcher => rangeWeaponProjectile;

    /// <summary>Whoever walks on doesn't stop to turn to somebody: that one gets under its feet.</summary>
    public float LeastAhead => !LimitedShotDirections ? Beside : currentMech.controller is MechController { WalksOn: true } ? Ahead : -2;

    protected override void Created() => audioSource = Object.Find<SoundSource>();

    /// <summary>The hero has to be given: he sits down a little later, and what the guns do shall count as his.</summary>
    public void Init(DrivableMech drivableMech, HitEntity driver)
    {
        (currentMech, vehStatus, WaitsForTurn) = (drivableMech, drivableMech.GetVehicleStatus(), false);
        rangeWeaponProjectile = Mount<RangeWeaponProjectile>(LauncherPrefab, drivableMech.LauncherPoint1.Parent!, driver);
        rangeWeaponProjectile.Muzzle = drivableMech.LauncherPoint1.Transform;
        rangeWeaponProjectile.PerformAttackEvent = LauncherAttackEvent;
        isHoming = rangeWeaponProjectile.Projectile.Prototype.Find<HomingProjectile>() != null;

        rangedWeapon1 = Mount<RangedWeapon>(RangedWeaponPrefab, drivableMech.LasergunPoint1, driver);
        rangedWeapon2 = Mount<RangedWeapon>(RangedWeaponPrefab, drivableMech.LasergunPoint2, driver);
        rangedWeapon1.InflictDamageEvent = rangedWeapon2.InflictDamageEvent = InflictDamageEvent;
        rangedWeapon1.PerformAttackEvent = LaserAttackEvent;
        rangedWeapon2.PerformAttackEvent = null;
    }

    static T Mount<T>(Template template, SceneObject point, HitEntity driver) where T : RangedWeapon
    {
        var weapon = PoolManager.Instance.GetFromPool<T>(template, point);
        weapon.Init();
        weapon.SetWeaponOwner(driver);
        return weapon;
    }

    public void DeInit()
    {
        PutAway(rangedWeapon1);
        PutAway(rangedWeapon2);
        PutAway(rangeWeaponProjectile);
    }

    static void PutAway(RangedWeapon weapon)
    {
        weapon.DeInit();
        PoolManager.Instance.ReturnToPool(weapon);
    }

    // ---- shooting ------------------------------------------------------------------------------------------------------

    /// <summary>From the middle of the machine: its arms are farther apart than whoever stands at its feet is away.</summary>
    public Vector3 Aim => TargetManager.Instance?.FoeAtFeet is { } foe ? (foe.Transform.Position - currentMech.Transform.Position).Level.Normalized : CameraManager.Instance.Ahead;

    /// <summary>He holds a key for it.</summary>
    public bool IsWanted => WaitsForTurn || Controls.GetButton(FirstWeaponShootStateName) || Controls.GetButton(SecondWeaponShootStateName);

    /// <summary>With a rocket that is wanted behind it: there it would burst on its own shoulder.</summary>
    public bool WaitsForTurn { get; private set; }

    /// <summary>A short press may begin and end between two steps.</summary>
    protected override void Frame()
    {
        firesRocket |= Controls.GetButtonDown(SecondWeaponShootStateName);
        firesLaser |= Controls.GetButtonDown(FirstWeaponShootStateName);
    }

    protected override void Step()
    {
        if (TargetManager.Instance is not { } targets || vehStatus.GetVehicleDriver() is not { } driver) return;
        bool wantsRocket = firesRocket || WaitsForTurn || Controls.GetButton(SecondWeaponShootStateName);
        WaitsForTurn = wantsRocket && !DirectionPermittedForShooting(Aim);
        if (wantsRocket && !WaitsForTurn) Launch(targets, driver);
        bool firesLasers = firesLaser || Controls.GetButton(FirstWeaponShootStateName);
        (firesRocket, firesLaser) = (false, false);
        if (firesLasers)
        {
            ShootLaser(rangedWeapon1, targets, driver);
            ShootLaser(rangedWeapon2, targets, driver);
        }
        MechControlPanel.Instance.ReloadIndicator.Filled = rangeWeaponProjectile.GetRechargeStatus();
    }

    void Launch(TargetManager targets, HitEntity driver)
    {
        var launcher = rangeWeaponProjectile;
        var aim = targets.ShootFromCamera(driver, launcher.GetScatterVector(), out var way, launcher.AttackDistance, launcher, humanoidShoot: false);
        if (!isHoming) launcher.Attack(driver, way);
        else if (aim.HitEntity is { } target) launcher.HomingAttack(driver, target);
        else launcher.HomingAttack(driver, aim.HitPosition);
    }

    void ShootLaser(RangedWeapon laser, TargetManager targets, HitEntity driver)
    {
        targets.ShootFromCamera(driver, laser.GetScatterVector(), out var way, laser.AttackDistance, laser, humanoidShoot: false);
        if (DirectionPermittedForShooting(targets.FoeAtFeet == null ? way : Aim)) laser.Attack(driver, way);
    }

    public bool DirectionPermittedForShooting(Vector3 direction)
    {
        if (!LimitedShotDirections) return true;
        var (forward, way) = (currentMech.Transform.Forward, direction.Normalized);
        return Vector3.Dot(forward, way) <= LeastBehind
            && MathF.Abs(MathF.Asin(float.Clamp(Vector3.Cross(way, forward).Y, -1, 1))) * Angles.ToDegrees <= PermittedAngleForShooting;
    }

    /// <summary>What is hit in the seat is not the hero himself, and a kill shall be his.</summary>
    void InflictDamageEvent(Weapon weapon, HitEntity? owner, HitEntity victim, Vector3 hitPos, Vector3 hitVector, float defenceReduction)
        => victim.OnHit(DamageType.Bullet, weapon.WeaponOwner, weapon.Damage, hitPos, hitVector, defenceReduction);

    void LaserAttackEvent(Weapon weapon) => weapon.PlayAttackSound(audioSource);

    void LauncherAttackEvent(Weapon weapon)
    {
        PointSoundManager.Instance?.PlayCustomClipAtPoint(weapon.Transform.Position, weapon.SoundAttack);
        WeaponManager.Instance?.StartShootSFX(weapon.Transform, rangeWeaponProjectile.ShotSfx);
        rangeWeaponProjectile.RechargeCall();
    }
}
