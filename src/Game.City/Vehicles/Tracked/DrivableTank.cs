namespace Game.Vehicle;

/// <summary>A tank: two rows of wheels in tracks, and a turret that hangs on a hinge of its own.</summary>
public sealed class DrivableTank : DrivableVehicle
{
    const float RunOverDamage = 100;

    public Template? GunController;                     // none: it is unarmed
    public Transform[] WheelTransformLeft = [], WheelTransformsRight = [];              // what one sees of the wheels, in their order
    public RoadWheel[] WheelCollidersLeft = [], WheelCollidersRight = [];               // at least three on each side
    public Transform[] TrackBoneTransformsLeft = [], TrackBoneTransformsRight = [];     // one under each wheel
    public Transform[] UselessGearTransformsLeft = [], UselessGearTransformsRight = []; // the bends of a track, before and behind
    public Transform? TrackObjectLeft, TrackObjectRight;                                // its upper run
    public SceneObject? ExhaustGasPoint;
    public SceneObject Tower = null!, MainGun = null!, MainGunOut = null!;              // turret, barrel and muzzle

    public TankGunController? gunControll;              // while the hero drives

    public override VehicleType GetVehicleType() => VehicleType.Tank;
    public override string WayIn => "into the tank";
    public override bool HasHatch => true;
    public override bool IsArmed => GunController != null;
    public override IVehicleGuns? Guns => gunControll;
    public override bool HasExitAnimation() => false;
    public override bool HasEnterAnimation() => false;

    /// <summary>Not while a computer's driver still sits in it.</summary>
    public override bool IsAbleToEnter()
        => base.IsAbleToEnter() && Object.FindBelow<Autopilot>() is null or { DriverExit: true } or { DriverWasKilled: true };

    public override void Drive(Player driver)
    {
        base.Drive(driver);
        if (TakeGuns(ref gunControll, GunController)) gunControll.Init(this, driver);
    }

    public override void GetOut()
    {
        base.GetOut();
        ReturnGuns(ref gunControll);
    }

    public override void DeInit()
    {
        base.DeInit();
        ReturnGuns(ref gunControll);
    }

    protected override void OnCollisionSpecific(Contact collision)
        => collision.Other.Object.Find<BaseStatusNPC>()?.OnHit(DamageType.Collision, CurrentDriver, RunOverDamage, collision.Point, collision.Normal,
            0);
}
