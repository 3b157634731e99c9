namespace Game.Mech;

/// <summary>A machine that walks. Its clips alone move it. Its front is the back of its object.</summary>
public sealed class DrivableMech : DrivableVehicle
{
    const float Grip = 0.8f;                            // of one that is parked, or it would glide through the city for ever once somebody has pushed it

    public Template? GunControllerPrefab;               // none: it is unarmed
    public MechAnimationController? AnimationController;
    public SceneObject? rotatedPart;                    // turns with the camera
    public SceneObject LasergunPoint1 = null!, LasergunPoint2 = null!, LauncherPoint1 = null!;
    public Transform? fixCameraTarget;                  // looks where the mech does
    public BoxCollider? Outline;                        // with its legs, which have nothing solid
    public SceneObject? Feet;                           // what it stands on while nobody keeps it upright

    MechGunController? gunControll;

    public MechGunController? GunController => gunControll;

    protected override BoxCollider? Outside => Outline ?? base.Outside;

    public override VehicleType GetVehicleType() => VehicleType.Mech;
    public override string WayIn => "into the machine";
    public override bool HasHatch => true;
    public override bool IsArmed => GunControllerPrefab != null;
    public override IVehicleGuns? Guns => gunControll;
    public override bool KeepsToStreets => false;
    public override bool HasExitAnimation() => false;
    public override bool HasEnterAnimation() => false;

    public override void Init()
    {
        base.Init();
        MainRigidbody.TurnsLikeBox = null;
        AnimationController ??= Object.Get<MechAnimationController>();
        FreezeRotation(false);
    }

    public override void DeInit()
    {
        base.DeInit();
        AnimationController?.Rest();
        ReturnGuns(ref gunControll);
        MainRigidbody.TurnsLikeBox = null;
    }

    // ---- at its feet ---------------------------------------------------------------------------------------------------

    /// <summary>A foot has come down on whoever beats its legs. A robot lasts no longer than the car that it was.</summary>
    public void Tread(Vector3 foot)
    {
        const float size = 1.8f, harm = 150;            // metres
        if (controller is { player: { } driver } && AimHelp.NearestFighter(foot, size) is { } foe)
            foe.OnHit(DamageType.MeleeHit, driver, harm, foe.Transform.Position, (foe.Transform.Position - foot).Level.Normalized, 0);
    }

    // ---- in and out ----------------------------------------------------------------------------------------------------

    public override void Drive(Player driver)
    {
        base.Drive(driver);
        FreezeRotation(true);
        if (TakeGuns(ref gunControll, GunControllerPrefab)) gunControll.Init(this, driver);
    }

    public override void GetOut()
    {
        base.GetOut();
        FreezeRotation(false);
        ReturnGuns(ref gunControll);
    }

    /// <summary>Whoever walks stays upright; one that is parked stands on its feet and can be thrown over.</summary>
    public void FreezeRotation(bool freeze)
    {
        Object.Get<Walker>().IsOn = freeze;
        MainRigidbody.StaysUpright = freeze;
        Feet?.IsOn = !freeze;
        Object.Get<CapsuleCollider>().Friction = freeze ? 0 : Grip;
    }
}
