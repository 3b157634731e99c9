namespace Game.Vehicle;

/// <summary>The hero at the wheel of a car: a pull on the body, wheels that turn and brake, six gears.</summary>
public partial class CarController : VehicleController
{
    protected const string SteerAxeName = "Horizontal", ThrottleAxeName = "Vertical";
    protected const float SteerMaxAngle = 30;           // degrees
    protected const float EngineTorque = 30_000;        // for all wheels; what has a time in it is meant for a step
    protected const float PullForce = 800_000, RotateForce = 1_000, StabilizationForce = 3_000_000;
    protected const float BrakeTorque = 100;
    protected const float LeastReverse = 0.45f;         // share of the pull: short taps shall get one away from a wall
    protected const float Crawls = 6;                   // kilometres per hour
    protected const float Idle = 0.01f;                 // of the pedal's way
    const float EngineBrake = 2.5f;                     // metres per second per second

    public float? standartFrictionMaterial;             // of the chassis, once the car stands
    public float DrivenFriction = 0.15f;                // and while somebody drives: edges let go of its belly

    protected float speed;                              // kilometres per hour, negative backwards
    protected CarSpecific? carSpecific;
    protected VehicleStatus? vehicleStatus;
    protected RoadWheel[] wheels = [], steerWheels = [];
    protected bool isBraking, inited;

    public override VehicleType GetVehicleType() => VehicleType.Car;

    // ---- in and out ----------------------------------------------------------------------------------------------------

    public override void Init(DrivableVehicle drivableVehicle)
    {
        base.Init(drivableVehicle);
        wheels = MainRigidbody!.Object.FindBelow<WheelSet>()?.Wheels.ToArray() ?? [];
        steerWheels = MainRigidbody.Object.FindBelow<SteeringWheels>()?.Wheels.ToArray() ?? [];
        foreach (var wheel in wheels) wheel.BrakeTorque = 0;
        carSpecific = VehicleSpecific as CarSpecific;
        vehicleStatus = drivableVehicle.GetVehicleStatus();
        vehicleStatus.MainCollider?.Friction = DrivenFriction;
        TuneEngine(drivableVehicle);
        TuneGears();
        inited = true;
    }

    public override void Animate(DrivableVehicle drivableVehicle) => MoveDoor(drivableVehicle, isGettingIn: true);

    bool MoveDoor(DrivableVehicle vehicle, bool isGettingIn)
    {
        if (carSpecific?.CarAnimator is not { } animator || !vehicle.AnimateGetInOut) return false;
        animator.SetBool(CarSpecific.EnterInCarAnimatorBool, isGettingIn);
        animator.SetTrigger(CarSpecific.LeftDoorOpenTrigger);
        return true;
    }

    /// <summary>With all wheels in the air he falls out rather than stepping out.</summary>
    public override bool EnabledToExit()
    {
        foreach (var wheel in wheels)
            if (wheel.OnGround) return true;
        return false;
    }

    public override void StopVehicle(bool inMoment)
    {
        if (inMoment) MainRigidbody?.Velocity = Vector3.Zero;
        Brake();
        if (standartFrictionMaterial is { } friction) vehicleStatus?.MainCollider?.Friction = friction;
    }

    void Brake()
    {
        foreach (var wheel in wheels) (wheel.MotorTorque, wheel.BrakeTorque) = (0, BrakeTorque);
    }

    public override void Drowning()
    {
        if (!inited) return;
        base.Drowning();
        EngineAudioSource?.Stop();
        Brake();
    }

    public override void DeInit(Action? callbackAfterDeInit)
    {
        StopVehicle(inMoment: false);
        foreach (var wheel in steerWheels) wheel.SteerAngle = 0;
        EngineAudioSource?.Stop();
        IsInitialized = false;
        (wheels, steerWheels) = ([], []);
        engineEnabled = true;
        inited = false;
        if (MoveDoor(DrivableVehicle!, isGettingIn: false)) EndIn(carSpecific!.GetOutAnimationTime, callbackAfterDeInit);
        else base.DeInit(callbackAfterDeInit);
    }

    // ---- driving -------------------------------------------------------------------------------------------------------

    protected override void Frame()
    {
        if (!IsInitialized) return;
        float angle = Controls.GetAxis(SteerAxeName) * SteerMaxAngle;
        foreach (var wheel in steerWheels) wheel.SteerAngle = angle;
    }

    protected override void Step()
    {
        base.Step();
        if (!IsInitialized)
        {
            if (!isBraking) return;
            isBraking = false;
            BrakeAudioSource?.Stop();
            return;
        }
        speed = CalcSpeedKmh();
        float throttle = Controls.GetAxis(ThrottleAxeName), steer = Controls.GetAxis(SteerAxeName);
        isBraking = throttle * (int)speed < 0;
        BrakeEffect();
        if (!engineEnabled) throttle = 0;
        ShiftGears(throttle);
        ProceedEnginePitchSound(throttle);
        if (MathF.Abs(speed) < CalcMaxSpeed(isReverse: speed < 0) || throttle * speed < 0) Pull(throttle);
        else Coast();
        if (MathF.Abs(throttle) < Idle && AllOnGround()) RollOut(EngineBrake);
        MainRigidbody!.AddTurn(Push.Force, Transform.Up * ((speed < 0 ? -1 : 1) * steer * RotateForce * Clock.StepLength));
        DrivableVehicle!.ApplyStabilization(Clock.StepLength * StabilizationForce);
    }

    void Pull(float throttle)
    {
        float gear = throttle < 0 ? MathF.Max(gearEffect, LeastReverse) : gearEffect;
        if (AllOnGround()) MainRigidbody!.Add(Push.Force, Transform.Forward * (throttle * PullForce * Clock.StepLength * gear
            * DrivableVehicle!.Acceleration * Skill(StatsList.CarAcceleration)));
        // Nothing else would ever end the last of its way, and on a slope it would begin anew.
        bool holds = isBraking || MathF.Abs(throttle) < Idle && MathF.Abs(speed) < Crawls;
        foreach (var wheel in wheels)
            (wheel.MotorTorque, wheel.BrakeTorque) = holds ? (0f, PullForce) : (Clock.StepLength * throttle * EngineTorque / wheels.Length, 0f);
    }

    /// <summary>Torque that stays on the wheels would carry it on, backwards up to twice as fast as it may go.</summary>
    void Coast()
    {
        foreach (var wheel in wheels) wheel.MotorTorque = 0;
    }

    /// <summary>What the hero has learnt counts in everything he drives.</summary>
    protected float Skill(StatsList stat) => player!.stats.GetPlayerStat(stat);

    protected float CalcMaxSpeed(bool isReverse) => DrivableVehicle!.MaxSpeed * (isReverse ? 0.5f : 1) * Skill(StatsList.DrivingMaxSpeed);

    public float CalcSpeedKmh() => Vector3.Dot(MainRigidbody!.Velocity, MainRigidbody.Transform.Forward) * 3.6f;

    protected bool AllOnGround()
    {
        foreach (var wheel in wheels)
            if (!wheel.OnGround) return false;
        return true;
    }
}
