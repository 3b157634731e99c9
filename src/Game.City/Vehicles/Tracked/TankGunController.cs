namespace Game.Vehicle;

/// <summary>The turret follows what the hero aims at, and fires when he does.</summary>
public sealed class TankGunController : TankTurret, IVehicleGuns
{
    const string ShootStateName = "Fire";

    public SoundSource? AudioSource;

    TankController currTankController = null!;
    VehicleStatus vehStatus = null!;

    protected override void Created() => AudioSource ??= Object.Find<SoundSource>();

    public void Init(DrivableTank drivableTank, HitEntity driver)
    {
        currTankController = (TankController)drivableTank.controller!;
        vehStatus = drivableTank.GetVehicleStatus();
        Mount(drivableTank, driver);
        tankWeapon.RechargeStartedEvent += RechargeStarted;
    }

    public void DeInit()
    {
        tankWeapon.RechargeStartedEvent -= RechargeStarted;
        Unmount();
    }

    public RangedWeapon Launcher => tankWeapon;
    public float LeastAhead => -2;

    void RechargeStarted(Weapon weapon) => tankWeapon.PlayRechargeSound(AudioSource);

    /// <summary>Its barrel is longer than whoever stands beside it is away, and doesn't go down far enough. It only has to look there.</summary>
    void Fire()
    {
        const float sure = 0.9f;                        // cosine
        var ahead = tankWeapon.Transform.Forward;
        if (TargetManager.Instance?.FoeAtFeet is not { } foe) tankWeapon.Attack(null, ahead);
        else if (Vector3.Dot((foe.Transform.Position - Tower.Transform.Position).Level.Normalized, ahead.Level.Normalized) > sure) tankWeapon.AttackBelow(foe);
    }

    protected override void Step()
    {
        if (!currTankController.EngineEnabled) return;
        TankControlPanel.Instance.ReloadIndicator.Filled = 1 - tankWeapon.GetRechargeStatus();
        if (Controls.GetButton(ShootStateName)) Fire();
        if (TargetManager.Instance is not { } targets || vehStatus.GetVehicleDriver() is not { } driver) return;
        MoveBarrel(targets.ShootFromCamera(driver, tankWeapon.GetScatterVector(), tankWeapon).HitPosition);
    }
}
