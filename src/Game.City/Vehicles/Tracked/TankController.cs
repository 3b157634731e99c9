/*
 * Turns the throttle and steering axes into torque on the wheels of both tracks, and into a turn
 * of the hull. Init takes the wheels from the tank and has to come before any step. In each step
 * Engine and Braking work with the inputs and speed of the step before, since Inputs renews them
 * only afterwards; sound and smoke then get the fresh ones.
 */
namespace Game.Vehicle;

/// <summary>Drives a tank by its two tracks: against each other they turn it on the spot. Speeds are metres per second times 3.</summary>
public sealed partial class TankController : VehicleController
{
    const string SteerAxeName = "Horizontal", ThrottleAxeName = "Vertical";
    const float MaxAngularVelocity = 5, FastestTurn = 1;                            // radians per second
    const float MaxWheelRpm = 1000, MinSpeedToHardBrake = 50, SpeedToReversing = 50, MoveDownRpm = -10;
    const float SmoothBrakeTorqueReducer = 5, SmoothBrakeSpeed = 25, DeInitBrakeMultipler = 10;
    const float ReverseSpeed = 30;
    const float EngineBrake = 1.5f;                             // metres per second per second
    const float ToShowSpeedMultipler = 3, AccelerationReducer = 10;

    public float EngineTorque = 250, BrakeTorque = 250;         // newton metres on each wheel
    public float MaxSpeed = 80;
    public float SteerTorque = 3;                               // radians per second squared
    public Curve EngineTorqueCurve = new((0, 1));               // by speed

    DrivableTank tank = null!;
    RoadWheel[] left = [], right = [];
    bool reversing;
    float speed, acceleration, lastVelocity, motorInput, steerInput;

    public bool EngineEnabled => engineEnabled;

    public override VehicleType GetVehicleType() => VehicleType.Tank;

    // ---- in and out ----------------------------------------------------------------------------------------------------

    public override void Init(DrivableVehicle drivableVehicle)
    {
        engineEnabled = true;
        base.Init(drivableVehicle);
        tank = (DrivableTank)drivableVehicle;
        (left, right) = (tank.WheelCollidersLeft, tank.WheelCollidersRight);
        (motorInput, steerInput, lastVelocity) = (0, 0, 0);
        // Replaces the value of the field, so the tank's own limit and the hero's skill decide.
        MaxSpeed = drivableVehicle.MaxSpeed * player!.stats.GetPlayerStat(StatsList.DrivingMaxSpeed);
        MainRigidbody!.MaximumSpin = MaxAngularVelocity;
        // Last, because the effects need the tank and both rows of wheels.
        StartEffects();
    }

    public override void DeInit(Action? callbackAfterDeInit)
    {
        engineEnabled = false;
        // Inputs may have left a drag of up to 1 on the body.
        MainRigidbody!.Drag = 0;
        Brake(BrakeTorque * DeInitBrakeMultipler);
        StopEffects();
        base.DeInit(callbackAfterDeInit);
    }

    public override void DisableEngine()
    {
        // A second call would give the same emitters back to the pool again.
        if (!engineEnabled) return;
        base.DisableEngine();
        StopEffects();
    }

    public override void EnableEngine()
    {
        if (engineEnabled) return;
        base.EnableEngine();
        StartEffects();
    }

    public override void Drowning()
    {
        DisableEngine();
        // While engineEnabled is false, Step returns before Braking, so this torque stays on the
        // wheels.
        Brake(BrakeTorque);
    }

    void Brake(float torque)
    {
        foreach (var wheel in left) (wheel.MotorTorque, wheel.BrakeTorque) = (0, torque);
        foreach (var wheel in right) (wheel.MotorTorque, wheel.BrakeTorque) = (0, torque);
    }

    // ---- driving -------------------------------------------------------------------------------------------------------

    protected override void Step()
    {
        base.Step();
        if (!IsInitialized || !engineEnabled) return;
        Engine();
        Braking();
        // Index 2 is why each side needs at least three wheels.
        if (motorInput == 0 && MathF.Abs(steerInput) < 0.1f && (left[2].OnGround || right[2].OnGround)) RollOut(EngineBrake);
        Inputs();
        AudioSetup();
        SmokeRate();
    }

    void Engine()
    {
        ApplyMotorTorque(left, 1);
        ApplyMotorTorque(right, -1);
        var body = MainRigidbody!;
        // Above FastestTurn the push ends, so steering alone doesn't spin it ever faster. In
        // reverse the sign flips, as it does for a car driven backwards.
        if ((left[2].OnGround || right[2].OnGround) && MathF.Abs(body.Spin.Y) < FastestTurn)
            body.AddTurn(Push.Acceleration, body.Transform.Up * ((reversing ? -1 : 1) * steerInput * SteerTorque));
    }

    void ApplyMotorTorque(RoadWheel[] wheels, float counter)
    {
        // Full steering without throttle gives 1 on the left and -1 on the right, a turn on the
        // spot; full throttle with half steering gives 1 and 0.5. Negative throttle counts as 0
        // here, for reversing has its own branch below.
        float share = Math.Clamp(Math.Clamp(motorInput, 0, 1) + Math.Clamp(counter * steerInput, -1, 1), -1, 1) * EngineTorqueCurve[speed];
        foreach (var wheel in wheels)
        {
            // Reversing drives both tracks alike and leaves the turning to Engine; the limit of 30
            // is 10 metres per second.
            if (speed > MaxSpeed) wheel.MotorTorque = 0;
            else if (reversing) wheel.MotorTorque = speed < ReverseSpeed ? EngineTorque * motorInput : 0;
            else wheel.MotorTorque = wheel.OnGround && MathF.Abs(wheel.Rpm) < MaxWheelRpm ? EngineTorque * share : 0;
        }
    }

    void Braking()
    {
        // Pulling back by half above 50 Rpm brakes with 125; below that it reverses, unbraked.
        // With both axes released, a slow tank gets 250 / 5 = 50, while a fast one gets no brake
        // from here.
        float brake = motorInput != 0
            ? motorInput < -0.1f && left[0].Rpm > MinSpeedToHardBrake ? BrakeTorque * MathF.Abs(motorInput) : 0
            : speed < SmoothBrakeSpeed && MathF.Abs(steerInput) < 0.1f ? BrakeTorque / SmoothBrakeTorqueReducer : 0;
        foreach (var wheel in left) wheel.BrakeTorque = brake;
        foreach (var wheel in right) wheel.BrakeTorque = brake;
    }

    void Inputs()
    {
        (motorInput, steerInput) = (Controls.GetAxis(ThrottleAxeName), Controls.GetAxis(SteerAxeName));
        // The threshold equals MinSpeedToHardBrake, so hard braking and reversing never fight each
        // other.
        reversing = motorInput < 0 && left[0].Rpm < SpeedToReversing;
        // It rolls back by itself and steers as if it were driven back.
        if (left[0].Rpm < MoveDownRpm && right[0].Rpm < MoveDownRpm && !reversing) steerInput = -steerInput;

        var body = MainRigidbody!;
        speed = body.Velocity.Length() * ToShowSpeedMultipler;
        float ahead = Vector3.Dot(body.Velocity, body.Transform.Forward);
        (acceleration, lastVelocity) = ((ahead - lastVelocity) / Clock.StepLength, ahead);
        // Gaining 5 metres per second each second gives a drag of 0.5, and 10 or more gives 1,
        // which softens a sudden start; slowing down gives 0.
        body.Drag = Math.Clamp(acceleration / AccelerationReducer, 0, 1);
    }
}
