/*
 * Aims and fires a tank's gun for a subclass that decides when. Mount takes the launcher from the
 * pool, hangs it at the muzzle, makes Shot its answer to each attack and sets how fast and how far
 * the turret may turn. From then on MoveBarrel, called with a place in the world, turns the turret
 * by torque and the barrel by rotation. The tower, the gun and the body are set in Mount, so it
 * has to come before Unmount and MoveBarrel.
 */
namespace Game.Vehicle;

/// <summary>Turns a tank's turret and lifts its barrel towards a place. Its launcher hangs at the muzzle while somebody works it.</summary>
public abstract class TankTurret : Component
{
    public Template LauncherPrefab = null!;
    public float FirekickForce = 500;                   // metres per second that the turret gets
    public float RotationTorque = 100;                  // newton metres
    public float MainGunSlerpSpeed = 5;                 // share of the way per second
    public float MaximumAngularVelocity = 1;            // radians per second
    public float MinElevationLimit = 10, MaxElevationLimit = 25;        // degrees down and up
    public bool UseLimitsForRotation = true;
    public float MaximumRotaitonLimit = 160;            // degrees to each side

    protected SceneObject Tower = null!, MainGun = null!, MainGunOut = null!;
    protected RangeWeaponProjectile tankWeapon = null!;
    Body rigidBody = null!;

    protected void Mount(DrivableTank tank, HitEntity driver)
    {
        (Tower, MainGun, MainGunOut) = (tank.Tower, tank.MainGun, tank.MainGunOut);
        tankWeapon = PoolManager.Instance.GetFromPool<RangeWeaponProjectile>(LauncherPrefab);
        tankWeapon.Object.SetParent(MainGunOut);
        tankWeapon.Transform.PlaceLocally(Vector3.Zero, Quaternion.Identity);
        tankWeapon.Init();
        tankWeapon.SetWeaponOwner(driver);
        // Assigned and not added, so a launcher that has been through the pool before still calls
        // Shot once for an attack.
        tankWeapon.PerformAttackEvent = Shot;
        rigidBody = Tower.Get<Body>();
        rigidBody.MaximumSpin = MaximumAngularVelocity;
        var joint = Tower.Get<HingeJoint>();
        if (UseLimitsForRotation) (joint.Lowest, joint.Highest) = (-MaximumRotaitonLimit, MaximumRotaitonLimit);
        else joint.HasLimits = false;
    }

    /// <summary>The raised barrel shows that nobody is in.</summary>
    protected void Unmount()
    {
        tankWeapon.DeInit();
        // Pitch counts downwards, so the negative limit is the highest that the barrel goes.
        MainGun.Transform.Angles = MainGun.Transform.Angles with { X = -MaxElevationLimit };
        PoolManager.Instance.ReturnToPool(tankWeapon);
    }

    void Shot(Weapon weapon)
    {
        PointSoundManager.Instance?.PlayCustomClipAtPoint(weapon.Transform.Position, weapon.SoundAttack);
        WeaponManager.Instance?.StartShootSFX(weapon.Transform, tankWeapon.ShotSfx);
        rigidBody.Add(Push.VelocityChange, Tower.Transform.Forward * -FirekickForce);
        tankWeapon.RechargeCall();
    }

    public void MoveBarrel(Vector3 targetWorldPosition)
    {
        var seen = Tower.Transform.ToLocal(targetWorldPosition);
        // Sideways distance over whole distance, so the torque fades as the target comes ahead.
        // For a place 3 to the right and 4 ahead it is 100 * 3 / 5 = 60.
        rigidBody.AddTurn(Push.Force, Tower.Transform.Up * (RotationTorque * Safe.Divide(seen.X, seen.Length())));

        var barrel = MainGun.Transform;
        if (Rotations.Looking(targetWorldPosition - barrel.Position) is { } towards)
            barrel.Rotation = Blend.Round(barrel.Rotation, towards, Clock.StepLength * MainGunSlerpSpeed);
        float pitch = barrel.LocalAngles.X;
        // Angles above 180 mean upwards: 350 becomes -10 and stays, 330 becomes -30 and is held at
        // -25. Downwards, 15 is held at 10.
        pitch = pitch <= 180 ? Math.Min(pitch, MinElevationLimit) : Math.Max(pitch - 360, -MaxElevationLimit);
        barrel.LocalAngles = new(pitch, 0, 0);
    }
}
