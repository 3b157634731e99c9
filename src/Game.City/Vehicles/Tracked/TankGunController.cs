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

    void RechargeStarted(Weapon weapon) => tankWeapon.PlayRechargeSound(AudioSource);

    protected override void Step()
    {
        if (!currTankController.EngineEnabled) return;
        TankControlPanel.Instance.ReloadIndicator.Filled = 1 - tankWeapon.GetRechargeStatus();
        if (Controls.GetButton(ShootStateName)) tankWeapon.Attack(null, tankWeapon.Transform.Forward);
        if (TargetManager.Instance is not { } targets || vehStatus.GetVehicleDriver() is not { } driver) return;
        MoveBarrel(targets.ShootFromCamera(driver, tankWeapon.GetScatterVector(), tankWeapon).HitPosition);
    }
}
