namespace Game.Vehicle;

/// <summary>A car. Its doors also open when nobody drives: for those who get out of a police car.</summary>
public class DrivableCar : DrivableVehicle
{
    const float PlainDoorTime = 1;                      // seconds, for a model without doors
    const float HardBlow = 9, Shakes = 0.015f, Light = 300;     // metres per second; metres for each of them; kilograms of what is pushed aside

    public SteeringWheels? steeringWheels;
    public RoadWheel[] wheels = [];
    public bool HasEnterAnim = true, HasExitAnim = true;

    protected VehicleSpecific? vehicleSpecific;         // only for a door while nobody drives
    protected bool whileDoorOpenLock;

    public override VehicleType GetVehicleType() => VehicleType.Car;
    public override bool HasExitAnimation() => HasExitAnim;
    public override bool HasEnterAnimation() => HasEnterAnim;
    public override bool IsAbleToEnter() => !whileDoorOpenLock && base.IsAbleToEnter() && !DeepInWater;
    public override bool IsAbleToEnterSoon() => whileDoorOpenLock ? base.IsAbleToEnter() && !DeepInWater : IsAbleToEnter();

    protected override void Created()
    {
        base.Created();
        steeringWheels = Object.Find<SteeringWheels>();
        if (steeringWheels == null) World.Log.Warning("Drivable car without steeringWheels", Object);
        wheels = RoadWheels.ToArray();
        Object.Add(new GetsOffEdges(() => Gas, wheels));
        Object.Add(new ShovesCars(() => Gas));
        HelpPlayer(new GlancesOff(Size.X));
        HelpPlayer(new WorksFree(() => Gas, Size));
    }

    protected override void CheckLocationOnGround()
    {
        OnGround = false;
        foreach (var wheel in wheels) OnGround |= wheel.OnGround;
    }

    /// <summary>Presses the side down whose springs are out, so that it leans a little and never rolls over in a bend.</summary>
    public override void ApplyStabilization(float force)
    {
        if (!OnGround) return;
        var middle = VehiclePoints.CenterOfMass is { } point ? Transform.ToLocal(point.Position) : Vector3.Zero;
        float sum = 0;
        foreach (var wheel in wheels) sum += wheel.Extended * (middle.X - wheel.Centre.X);
        MainRigidbody.AddTurn(Push.Force, Transform.Forward * (sum * force));
    }

    /// <summary>It may stand within a picture, and then a sound alone tells too little.</summary>
    protected override void OnCollisionSpecific(Contact collision)
    {
        float speed = Vector3.Dot(collision.RelativeVelocity, collision.Normal);
        if (controller is { player: not null } && speed > HardBlow && collision.Body is not { Mass: < Light }) ShakeView(speed * Shakes);
    }

    public override void Drive(Player driver)
    {
        PutDoorAway();
        base.Drive(driver);
    }

    public override void DeInit()
    {
        PutDoorAway();
        base.DeInit();
    }

    // ---- a door while nobody drives ------------------------------------------------------------------------------------

    public override void OpenVehicleDoor(VehicleDoor door, bool isGettingIn)
    {
        if (controller != null || vehicleSpecific != null || TakeFullModel(Object) is not { } model) return;
        vehicleSpecific = model;
        whileDoorOpenLock = true;
        PoolManager.Instance.AddBeforeReturnEvent(model, _ =>
        {
            (vehicleSpecific, whileDoorOpenLock) = (null, false);
            if (controller == null) SimpleModel?.IsOn = true;
        });
        SimpleModel?.IsOn = false;
        var car = model as CarSpecific;
        if (car?.CarAnimator is { } animator)
        {
            animator.SetBool(CarSpecific.EnterInCarAnimatorBool, isGettingIn);
            animator.SetTrigger(door == VehicleDoor.RightDoor ? CarSpecific.RightDoorOpenTrigger : CarSpecific.LeftDoorOpenTrigger);
        }
        StartRoutine(ShutDoor(model, car?.GetOutAnimationTime ?? PlainDoorTime));
    }

    IEnumerator<Wait> ShutDoor(VehicleSpecific model, float time)
    {
        yield return Wait.Seconds(time / 2);
        if (vehicleSpecific == model) whileDoorOpenLock = false;
        yield return Wait.Seconds(time / 2);
        if (vehicleSpecific == model) PutDoorAway();
    }

    void PutDoorAway()
    {
        if (vehicleSpecific != null) PoolManager.Instance.ReturnToPool(vehicleSpecific);
    }
}
