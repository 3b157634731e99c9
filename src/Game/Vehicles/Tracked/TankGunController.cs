/*
 * Turns a tank's turret and barrel towards the camera's aim point and fires a weapon borrowed from
 * the pool. Init hangs that weapon on the muzzle and hooks up its events, and DeInit unhooks it
 * and gives it back. Step fetches the aimed position and MoveBarrel acts on it, while Frame shows
 * the reload and asks the weapon to attack; the weapon answers through Shot, which adds sound,
 * flash, recoil and the recharge. Init has to come before the first Frame or Step, because both
 * read the controller it stores.
 */
namespace Game.Vehicle;

/// <summary>Turns the turret and lifts the barrel towards what the hero aims at, and fires.</summary>
public sealed class TankGunController : Component
{
    const string ShootStateName = "Fire";

    public Template LauncherPrefab = null!;
    public SoundSource? AudioSource;
    public float FirekickForce = 500;                   // metres per second that the turret gets
    public float RotationTorque = 100;                  // newton metres
    public float MainGunSlerpSpeed = 5;                 // share of the way per second
    public float MaximumAngularVelocity = 1;            // radians per second
    public float MinElevationLimit = 10, MaxElevationLimit = 25;        // degrees down and up
    public bool UseLimitsForRotation = true;            // those of the turret's hinge

    SceneObject Tower = null!, MainGun = null!, MainGunOut = null!;
    Body rigidBody = null!;
    RangeWeaponProjectile tankWeapon = null!;
    TankController currTankController = null!;
    VehicleStatus vehStatus = null!;

    protected override void Created() => AudioSource ??= Object.Find<SoundSource>();

    public void Init(DrivableTank drivableTank, HitEntity driver)
    {
        // The tank must already have its controller, and a controller of another kind fails this
        // cast.
        currTankController = (TankController)drivableTank.controller!;
        vehStatus = drivableTank.GetVehicleStatus();
        (Tower, MainGun, MainGunOut) = (drivableTank.Tower, drivableTank.MainGun, drivableTank.MainGunOut);
        tankWeapon = PoolManager.Instance.GetFromPool<RangeWeaponProjectile>(LauncherPrefab);
        tankWeapon.Object.SetParent(MainGunOut);
        tankWeapon.Transform.PlaceLocally(Vector3.Zero, Quaternion.Identity);
        tankWeapon.Init();
        tankWeapon.SetWeaponOwner(driver);
        // Assigned, not added, so Shot replaces whatever handler the pooled weapon had before. The
        // recharge handler below is added, which is why DeInit has to take it off again.
        tankWeapon.PerformAttackEvent = Shot;
        tankWeapon.RechargeStartedEvent += RechargeStarted;
        rigidBody = Tower.Get<Body>();
        rigidBody.MaximumSpin = MaximumAngularVelocity;
        Tower.Get<HingeJoint>().HasLimits = UseLimitsForRotation;
    }

    /// <summary>The raised barrel shows that nobody is in.</summary>
    public void DeInit()
    {
        tankWeapon.RechargeStartedEvent -= RechargeStarted;
        tankWeapon.DeInit();
        // Negative X points up, so the default limit leaves the barrel 25 degrees high.
        MainGun.Transform.Angles = MainGun.Transform.Angles with { X = -MaxElevationLimit };
        PoolManager.Instance.ReturnToPool(tankWeapon);
    }

    // ---- firing --------------------------------------------------------------------------------------------------------

    protected override void Frame()
    {
        if (!currTankController.EngineEnabled) return;
        TankControlPanel.Instance.ReloadIndicator.Filled = 1 - tankWeapon.GetRechargeStatus();
        if (Controls.GetButton(ShootStateName)) tankWeapon.Attack(null, tankWeapon.Transform.Forward);
    }

    void Shot(Weapon weapon)
    {
        PointSoundManager.Instance?.PlayCustomClipAtPoint(weapon.Transform.Position, weapon.SoundAttack);
        WeaponManager.Instance?.StartShootSFX(weapon.Transform, tankWeapon.ShotSfx);
        // The kick goes against the turret's forward direction and is a change of velocity, so
        // FirekickForce is not divided by the body's mass.
        rigidBody.Add(Push.VelocityChange, Tower.Transform.Forward * -FirekickForce);
        tankWeapon.RechargeCall();
    }

    void RechargeStarted(Weapon weapon) => tankWeapon.PlayRechargeSound(AudioSource);

    // ---- aiming --------------------------------------------------------------------------------------------------------

    protected override void Step()
    {
        // Without a running engine, a target manager or a driver, no new torque is added and the
        // barrel keeps its pose.
        if (!currTankController.EngineEnabled || TargetManager.Instance is not { } targets || vehStatus.GetVehicleDriver() is not { } driver) return;
        MoveBarrel(targets.ShootFromCamera(driver, tankWeapon.GetScatterVector(), tankWeapon).HitPosition);
    }

    void MoveBarrel(Vector3 goal)
    {
        var seen = Tower.Transform.ToLocal(goal);
        // X over length is the sideways share of the direction, so the torque fades as the turret
        // comes round. A goal at (3, 0, 4) gives 0.6, hence 60 of the default 100 newton metres,
        // and a negative X turns it the other way.
        rigidBody.AddTurn(Push.Force, Tower.Transform.Up * (RotationTorque * Safe.Divide(seen.X, seen.Length())));

        var barrel = MainGun.Transform;
        // The barrel covers a share of the remaining angle each step: a step of 0.02 seconds at
        // speed 5 gives a tenth. If no direction can be made from the goal, it keeps its rotation
        // and is only clamped below.
        if (Rotations.Looking(goal - barrel.Position) is { } towards) barrel.Rotation = Blend.Round(barrel.Rotation, towards, Clock.StepLength * MainGunSlerpSpeed);
        float pitch = barrel.LocalAngles.X;
        // Angles above 180 stand for negative ones, that is, upwards. With the default limits 330
        // becomes -30 and is held at -25, while 20 is held at 10.
        pitch = pitch <= 180 ? Math.Min(pitch, MinElevationLimit) : Math.Max(pitch - 360, -MaxElevationLimit);
        // Only the pitch survives; sideways aim is left to the turret that carries the barrel.
        barrel.LocalAngles = new(pitch, 0, 0);
    }
}
