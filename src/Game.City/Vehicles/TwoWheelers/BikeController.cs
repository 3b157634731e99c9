/*
 * Turns the player's controls into pedalling, steering, braking and jumping, and throws him off
 * after a hard knock. Frame only notes that he pressed jump; Step then reads the controls, takes
 * stamina, drives the wheels, brakes, and leaves the rest to Balance. That order matters, since
 * each part works with the MotorInput, Speed and reversing that earlier ones left. While crashed
 * is set, pedals and steering read as zero: BikeAnimatorController clears it when he sits, and
 * ThrowOff sets it again.
 */
namespace Game.Vehicle;

/// <summary>The hero on a bicycle: he pedals, tires, jumps and falls.</summary>
public sealed class BikeController : VehicleController
{
    const string SteerAxeName = "Horizontal", ThrottleAxeName = "Vertical", LeanAxisName = "Lean", JumpAxisName = "Jump";
    const float BikeMass = 500;                         // kilograms, with him
    const float DropSpeed = 14.8f;                      // metres per second along the contact's normal
    const float DropFromTimeOut = 0.05f;                // seconds
    const float DropFromOffsetRate = 2;                 // metres
    const float StaminaPerSecond = 1, StaminaPerJump = 3, TiredBelow = 10;
    const float jumpForce = 160_000;                    // newtons in one step
    const float MostSpin = 2;                           // radians per second
    const float WheelieTorque = 5000, LeastLean = 0.3f, LeastInput = 0.05f;
    const float SlowestOnNose = 10;                     // kilometres per hour
    const float FastestBackwards = 10;                  // kilometres per hour
    const float Drags = 0.3f;                           // metres per second per second, besides its brakes
    const float Standing = 0.3f;                        // kilometres per hour
    const float Overturned = 0.4f;                      // cosine between its up axis and the world's

    public float EngineTorque = 1500;
    public float SteerAngle = 40;                       // degrees
    public float maxSpeed = 180;                        // kilometres per hour
    public float Brake = 2500;
    public bool crashed;                                // he can't do anything

    /// <summary>
    /// Step time of the last push, from which PushOff counts its rest.
    /// </summary>
    double pushedOff;
    float leanInput;
    /// <summary>
    /// Set in Frame and used up in Step, because a press shows in one frame and that frame may have
    /// no step.
    /// </summary>
    bool jumps;

    public RoadWheel FrontWheelCollider { get; private set; } = null!;
    public RoadWheel RearWheelCollider { get; private set; } = null!;
    public float Speed { get; private set; }            // kilometres per hour
    public float MotorInput { get; private set; }
    public float steerInput { get; private set; }
    public bool reversing { get; private set; }
    public bool brakingNow { get; private set; }

    public override VehicleType GetVehicleType() => VehicleType.Bicycle;

    bool IsOnGround => FrontWheelCollider.OnGround || RearWheelCollider.OnGround;
    /// <summary>
    /// False with both wheels down and also with both in the air.
    /// </summary>
    bool IsOnOneWheel => FrontWheelCollider.OnGround != RearWheelCollider.OnGround;

    public float CalcSpeedKmh() => DrivableVehicle!.Speed();

    // ---- on and off ----------------------------------------------------------------------------------------------------

    public override void Init(DrivableVehicle drivableVehicle)
    {
        base.Init(drivableVehicle);
        var body = MainRigidbody!;
        (body.IsRollLocked, body.Mass, body.MaximumSpin) = (true, BikeMass, MostSpin);
        FrontWheelCollider = body.Object.Get<SteeringWheels>().Wheels[0];
        // Takes the last wheel in the set that isn't the front one, so the front wheel must be
        // known by now.
        foreach (var wheel in body.Object.FindBelow<WheelSet>()!.Wheels)
            if (wheel != FrontWheelCollider) RearWheelCollider = wheel;
        Object.Get<BikeAnimatorController>().Init(((DrivableBike)drivableVehicle).animator);
        // Replaces the field's own value: the vehicle's top speed times the player's skill.
        maxSpeed = drivableVehicle.MaxSpeed * player!.stats.GetPlayerStat(StatsList.DrivingMaxSpeed);
    }

    public override void DeInit(Action? callbackAfterDeInit)
    {
        var body = MainRigidbody!;
        // Without the lock the empty bicycle can fall over. Further down both brakes get their
        // full torque, so it doesn't roll away either.
        body.IsRollLocked = false;
        body.CentreOfMass = primordialCenterOfMass;
        DrivableVehicle!.CalculateInertiaTensor();
        (MotorInput, RearWheelCollider.MotorTorque, FrontWheelCollider.BrakeTorque, RearWheelCollider.BrakeTorque) = (0, 0, Brake, Brake);
        Object.Get<BikeAnimatorController>().DeInit();
        base.DeInit(callbackAfterDeInit);
    }

    // ---- riding --------------------------------------------------------------------------------------------------------

    protected override void Frame() => jumps |= IsInitialized && Controls.GetButtonDown(JumpAxisName);

    protected override void Step()
    {
        if (IsInitialized && FloatsOff()) return;
        base.Step();
        // base.Step runs without a rider too, but what follows needs the wheels and the player,
        // which are there only after Init.
        if (!IsInitialized) return;
        ReadControls();
        Tire();
        Ride();
        UseBrakes();
        // On the road it is held upright. In the air it follows its flight as long as its up axis
        // points upwards; upside down it is left to the physics.
        if (IsOnGround) Balance.Keep(MainRigidbody!, roll: 0, IsOnOneWheel, leans: Lifts);
        else if (Transform.Up.Y > 0) Balance.Fly(MainRigidbody!);
    }

    void ReadControls()
    {
        leanInput = Controls.GetAxis(LeanAxisName);
        if (jumps) Jump();
        // Cleared even if Jump refused, so a press in the air doesn't wait for the landing.
        jumps = false;
        (MotorInput, steerInput) = crashed ? (0, 0) : (Controls.GetAxis(ThrottleAxeName), Controls.GetAxis(SteerAxeName));
        PushOff();
        // Pulling back while it still rolls forwards isn't reversing, and UseBrakes takes it as
        // braking.
        reversing = MotorInput < 0 && Vector3.Dot(MainRigidbody!.Velocity, Transform.Forward) < 0;
    }

    /// <summary>With his foot: pedals only take a bicycle on the way that it rolls already, and nobody would ever get away from a wall.</summary>
    void PushOff()
    {
        const float pace = 0.9f, rests = 1;             // metres per second; seconds until he pushes again, or he would move whatever holds him up
        // Speed is still that of the step before, in kilometres per hour. A push of 0.9 metres per
        // second is 3.24 of them, far above Standing, so a free bicycle gets one push and no
        // second.
        if (MotorInput == 0 || MathF.Abs(Speed) > Standing || Clock.StepTime < pushedOff + rests || !IsOnGround) return;
        pushedOff = Clock.StepTime;
        MainRigidbody!.Add(Push.VelocityChange, Transform.Forward.Level.Normalized * (pace * MathF.Sign(MotorInput)));
    }

    void Jump()
    {
        if (!RearWheelCollider.OnGround) return;
        player!.stats.stamina.SetAmount(-StaminaPerJump);
        // On 500 kilograms that is 320 metres per second per second for a single step, so the
        // height of the jump hangs on the length of a step: 0.02 seconds would give 6.4 metres per
        // second.
        MainRigidbody!.Add(Push.Force, Vector3.UnitY * jumpForce);
    }

    /// <summary>
    /// Pedalling costs one point a second; with any other input the stamina does its own step.
    /// </summary>
    void Tire()
    {
        var stamina = player!.stats.stamina;
        if (MotorInput <= 0) stamina.DoFixedUpdate();
        else stamina.SetAmount(-StaminaPerSecond * Clock.StepLength);
        // Tired, he can't pedal, but he can still brake and go backwards: 0.8 becomes 0 and -1
        // stays. PushOff ran before this, so he can also still get it rolling.
        if (stamina.Current <= TiredBelow) MotorInput = Math.Min(0, MotorInput);
    }

    /// <summary>
    /// Back while he pedals, or forward while he brakes. With the wheel that he pedals off the road he would stand on his nose and get nowhere.
    /// </summary>
    bool Lifts => leanInput < -LeastLean && MotorInput > 0 || leanInput > LeastLean && brakingNow && Speed > SlowestOnNose;

    void Ride()
    {
        // Lifts sees the Speed and brakingNow of the last step here, as both are set further on.
        // Leaning back is negative and raises the nose.
        if (Lifts) MainRigidbody!.AddTurn(Push.Force, Transform.Right * (WheelieTorque * leanInput));
        Speed = CalcSpeedKmh();
        FrontWheelCollider.SteerAngle = SteerAngle * steerInput;
        // Backwards he has a fifth of the torque, 1500 * -1 / 5 = -300, and none from 10
        // kilometres per hour on. The speed is negative then.
        if (reversing) RearWheelCollider.MotorTorque = Speed > -FastestBackwards ? EngineTorque * MotorInput / 5 : 0;
        else RearWheelCollider.MotorTorque = Speed > maxSpeed ? 0 : EngineTorque * Math.Clamp(MotorInput, 0, 1);
    }

    /// <summary>
    /// Needs reversing from ReadControls. An input near zero lets it roll out against light brakes,
    /// 2500 / 25 = 100. Full braking gives 500 in front and 2500 behind, and pedalling or reversing
    /// frees both wheels.
    /// </summary>
    void UseBrakes()
    {
        brakingNow = MotorInput < -LeastInput && !reversing;
        if (MathF.Abs(MotorInput) <= LeastInput)
        {
            FrontWheelCollider.BrakeTorque = RearWheelCollider.BrakeTorque = Brake / 25;
            if (IsOnGround) RollOut(Drags);
        }
        else (FrontWheelCollider.BrakeTorque, RearWheelCollider.BrakeTorque) = brakingNow ? (Brake * -MotorInput / 5, Brake * -MotorInput) : (0, 0);
    }

    // ---- over the handlebar --------------------------------------------------------------------------------------------

    public void DropFromSpeed(float relativeSpeed)
    {
        if (Balance.ThrowsOff(relativeSpeed, DropSpeed, IsOnGround)) DropFrom();
    }

    public override void DropFrom()
    {
        if (PlayerInteractionsManager.Instance.IsPossibleGetOut()) StartRoutine(ThrowOff());
    }

    /// <summary>
    /// Waits a moment, then swaps the hero for a ragdoll above the bicycle. Setting crashed first
    /// takes the controls away during the wait.
    /// </summary>
    IEnumerator<Wait> ThrowOff()
    {
        crashed = true;
        yield return Wait.Seconds(DropFromTimeOut);
        // He may have got off during the wait, and then there is no ride to end.
        if (!IsInitialized) yield break;
        var riding = PlayerInteractionsManager.Instance;
        // Fetched now, since both are still needed after GetOutFromVehicle has ended the ride.
        var (hero, bike) = (riding.Player, MainRigidbody!);
        hero.Transform.Position = Transform.Position + Transform.Up * DropFromOffsetRate;
        // Tipped by more than about 66 degrees, its up axis points along the road or into it, so
        // he is lifted straight up as well.
        if (Transform.Up.Y < Overturned) hero.Transform.Position += Vector3.UnitY * DropFromOffsetRate;
        riding.GetOutFromVehicle(true);
        hero.ReplaceOnRagdoll(canWakeUp: true, out var ragdoll, isDrowning: false);
        bike.IsRollLocked = false;
        ragdoll.Transform.Angles = ragdoll.Transform.Angles with { Z = 0 };
    }
}
