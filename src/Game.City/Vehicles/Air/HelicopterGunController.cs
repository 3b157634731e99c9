/*
 * Takes a gun and a rocket launcher from the pool, mounts them on the helicopter and fires them
 * while it is in the air. Init must come first, as Step and DeInit use what it mounts. Step reads
 * the buttons and sends both weapons through ShootFromWeapon, and the launcher's attack event
 * moves on to the next launch point. DeInit unhooks the weapons and gives them back.
 */
namespace Game.Vehicle;

/// <summary>The guns of a helicopter, there while the hero flies: one under the nose, and rockets on both sides.</summary>
public sealed class HelicopterGunController : Component, IVehicleGuns
{
    const string MinigunShootStateName = "Fire", LauncherShootStateName = "Fire2";

    public Template MinigunPrefab = null!, LauncherPrefab = null!;

    SceneObject[] launcherPoints = [];
    int currentLauncherPointIndex;                      // of the next rocket
    RangedWeapon minigunInstance = null!;
    RangeWeaponProjectile launcherInstance = null!;
    DrivableHelicopter currentHelicopter = null!;
    HelicopterController? helicopterController;
    VehicleStatus vehStatus = null!;
    SoundSource? audioSource;

    public RangedWeapon Launcher => launcherInstance;
    public float LeastAhead => -2;

    protected override void Created() => audioSource = Object.Find<SoundSource>();

    public void Init(DrivableHelicopter drivableHelicopter, HitEntity driver)
    {
        currentHelicopter = drivableHelicopter;
        // Read once, so the helicopter must already have its controller; with another kind, or
        // none, Step does nothing.
        helicopterController = drivableHelicopter.controller as HelicopterController;
        vehStatus = drivableHelicopter.GetVehicleStatus();
        (launcherPoints, currentLauncherPointIndex) = (drivableHelicopter.RocketsPoints, 0);

        minigunInstance = Mount<RangedWeapon>(MinigunPrefab, drivableHelicopter.MinigunPoint!, driver);
        // Assigned, not added, so a handler left from an earlier use in the pool is replaced.
        minigunInstance.InflictDamageEvent = InflictDamageEvent;
        minigunInstance.PerformAttackEvent = OverallWeaponAttackEvent;

        // Needs at least one launch point, as does the step to the next one.
        launcherInstance = Mount<RangeWeaponProjectile>(LauncherPrefab, launcherPoints[0], driver);
        launcherInstance.BaseRigidbody = drivableHelicopter.MainRigidbody;
        launcherInstance.PerformAttackEvent = LauncherAttackEvent;
        launcherInstance.PerformAttackEvent += OverallWeaponAttackEvent;
        // Added to whatever is there, so DeInit has to take it off, or a reused launcher would
        // call it twice.
        launcherInstance.RechargeStartedEvent += RechargeStartedEvent;
    }

    static T Mount<T>(Template template, SceneObject point, HitEntity driver) where T : RangedWeapon
    {
        var weapon = PoolManager.Instance.GetFromPool<T>(template, point.Transform.Position, point.Transform.Rotation);
        // As a child of the point it moves along with the helicopter.
        weapon.Object.SetParent(point);
        weapon.Muzzle = point.Transform;
        weapon.Init();
        weapon.SetWeaponOwner(driver);
        return weapon;
    }

    public void DeInit()
    {
        minigunInstance.DeInit();
        launcherInstance.RechargeStartedEvent -= RechargeStartedEvent;
        launcherInstance.DeInit();
        PoolManager.Instance.ReturnToPool(minigunInstance);
        PoolManager.Instance.ReturnToPool(launcherInstance);
    }

    // ---- shooting ------------------------------------------------------------------------------------------------------

    protected override void Step()
    {
        // The controller counts as initialized only once getting in is over, so the guns are
        // silent until then and on the ground.
        if (helicopterController is not { IsInitialized: true, IsGrounded: false }) return;
        // Runs against the recharge: a status of 0.25 fills three quarters.
        HelicopterControlPanel.Instance.ReloadIndicator.Filled = 1 - launcherInstance.GetRechargeStatus();
        if (Controls.GetButton(MinigunShootStateName)) ShootFromWeapon(minigunInstance);
        if (!Controls.GetButton(LauncherShootStateName)) return;
        // Only the muzzle moves, the launcher stays on the first point. It is set before the shot,
        // so that the rocket starts from the point whose turn it is.
        launcherInstance.Muzzle = launcherPoints[currentLauncherPointIndex].Transform;
        ShootFromWeapon(launcherInstance);
    }

    /// <summary>Whatever he aims at, nothing flies backwards into his own tail. Straight below there is none.</summary>
    void ShootFromWeapon(RangedWeapon weapon)
    {
        if (TargetManager.Instance is not { } targets || vehStatus.GetVehicleDriver() is not { } driver) return;
        targets.ShootFromCamera(driver, weapon.GetScatterVector(), out var way, weapon.AttackDistance, weapon, humanoidShoot: false);
        var turn = currentHelicopter.Transform.Rotation;
        // The conjugate undoes the helicopter's rotation, which gives the direction as seen from
        // its own axes.
        var seen = Vector3.Transform(way, Quaternion.Conjugate(turn));
        // A local direction of (0.6, 0, -0.8) becomes (0.6, 0, 0.8) and is turned back into the
        // world; with a foe at the feet it stays as aimed.
        weapon.Attack(driver, targets.FoeAtFeet != null ? way : Vector3.Transform(seen with { Z = MathF.Abs(seen.Z) }, turn));
    }

    /// <summary>What is hit in the seat is not the hero himself, and a kill shall be his.</summary>
    void InflictDamageEvent(Weapon weapon, HitEntity? owner, HitEntity victim, Vector3 hitPos, Vector3 hitVector, float defenceReduction)
        => victim.OnHit(DamageType.Bullet, weapon.WeaponOwner, weapon.Damage, hitPos, hitVector, defenceReduction);

    void OverallWeaponAttackEvent(Weapon weapon) => weapon.PlayAttackSound(audioSource);

    void RechargeStartedEvent(Weapon weapon) => ((RangedWeapon)weapon).PlayRechargeSound(audioSource);

    /// <summary>
    /// Runs on the attack event, not on the button. With two points the index goes 0, 1, 0.
    /// </summary>
    void LauncherAttackEvent(Weapon weapon) => currentLauncherPointIndex = (currentLauncherPointIndex + 1) % launcherPoints.Length;
}
