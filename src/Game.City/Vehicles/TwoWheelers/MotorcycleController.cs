/*
 * Rides a motorbike by the player's controls, leans it into bends and throws him off after a hard
 * hit. All of it happens in Step: controls first, then motor and steering, gears and sound,
 * brakes, and last the lean, which Balance writes to the body. These parts share MotorInput,
 * steerInput, reversing, isBraking and speed, so moving one changes what others see. Init finds
 * the wheels and the handlebar that Step needs, and DeInit puts the handlebar and the centre of
 * mass back. DropFrom ends the ride and passes his speed on to a ragdoll.
 */
namespace Game.Vehicle;

/// <summary>The hero on a motorbike: it leans into bends, rears up, and can throw him off.</summary>
public sealed class MotorcycleController : CarController
{
    const string LeanAxisName = "Lean";
    const float BikeMass = 500;                         // kilograms, with him
    const float DropSpeed = 15;                         // metres per second along the contact's normal
    const float FlightShare = 0.5f, FlightUp = 4;       // of his speed before, and metres per second upwards: over the handlebar
    const float LeanRate = 4, SteerRate = 4, SteerSpeedRate = 0.25f;
    const float MostSpin = 2;                           // radians per second
    const float Shove = 1000;                           // newtons
    const float LeastThrottle = 0.05f, LeastLean = 0.5f;
    const float FastestBackwards = 10;                  // kilometres per hour
    const float EngineBrake = 1;                        // metres per second per second, besides its brakes

    public new float EngineTorque = 1500;
    public float SteerAngle = 40;                       // degrees
    public float maxSpeed = 180;                        // kilometres per hour
    public float Brake = 2500;
    public float helmAngleMultiplier = 1;
    public bool crashed;                                // he can't do anything

    SimpleWheelController? frontWheelController, rearWheelController;
    MotorcycleSpecific motorcycleSpecific = null!;
    Vector3 helmStartRotation;
    Vector3 way;                                        // as fast as it was before it hit something
    float leanAngle;
    bool reversing;

    public RoadWheel FrontWheelCollider { get; private set; } = null!;
    public RoadWheel RearWheelCollider { get; private set; } = null!;
    public float MotorInput { get; private set; }
    public float steerInput { get; private set; }
    public float leanInput { get; private set; }

    public override VehicleType GetVehicleType() => VehicleType.Motorbike;

    bool IsOnGround => FrontWheelCollider.OnGround || RearWheelCollider.OnGround;
    bool IsOnOneWheel => FrontWheelCollider.OnGround != RearWheelCollider.OnGround;

    // ---- on and off ----------------------------------------------------------------------------------------------------

    public override void Init(DrivableVehicle drivableVehicle)
    {
        base.Init(drivableVehicle);
        motorcycleSpecific = (MotorcycleSpecific)VehicleSpecific!;
        leanAngle = motorcycleSpecific.MaxLeanAngle;
        StartRoutine(TakeTheBars());
        // The bar turns by its own angle while the wheel turns by SteerAngle: a HelmAngle of 30
        // gives 30 / 40 = 0.75.
        helmAngleMultiplier = motorcycleSpecific.HelmAngle / SteerAngle;
        // Ride adds the steering to this on each step, so the turns don't pile up, and DeInit
        // returns the bar to it.
        helmStartRotation = motorcycleSpecific.Helm!.Transform.LocalAngles;

        var body = MainRigidbody!;
        (body.IsRollLocked, body.Mass, body.MaximumSpin) = (true, BikeMass, MostSpin);
        FrontWheelCollider = steerWheels[0];
        // The base class has filled both arrays by now. The last wheel that isn't the front one
        // becomes the rear.
        RearWheelCollider = Array.FindLast(wheels, wheel => wheel != FrontWheelCollider)!;
        FindFollowers(body.Object);
        maxSpeed = CalcMaxSpeed(isReverse: false);
    }

    /// <summary>
    /// Matches each follower to its wheel, so both wheels have to be known before. Either follower
    /// may be missing, and the calls on it are then left out.
    /// </summary>
    void FindFollowers(SceneObject bike)
    {
        var followers = new List<SimpleWheelController>();
        bike.FindAllBelow(followers);
        frontWheelController = followers.Find(follower => follower.Wheel == FrontWheelCollider);
        rearWheelController = followers.Find(follower => follower.Wheel == RearWheelCollider);
        frontWheelController?.WheelPoint = motorcycleSpecific.FrontWheelPoint?.Transform;
        ResetWheels();
    }

    void ResetWheels()
    {
        frontWheelController?.ResetWheelCollider();
        rearWheelController?.ResetWheelCollider();
    }

    /// <summary>
    /// The arms go to the handlebar only after this wait, so that getting on isn't disturbed.
    /// </summary>
    IEnumerator<Wait> TakeTheBars()
    {
        yield return Wait.Seconds(motorcycleSpecific.GetOutAnimationTime);
        SwithDriverModel(true);
    }

    /// <summary>His arms follow the handlebar from now on.</summary>
    public void SwithDriverModel(bool isGetin)
    {
        // Does nothing for false, without a hands controller, or while the player's bones aren't
        // known.
        if (!isGetin || motorcycleSpecific.HandsController is not { } hands || PlayerManager.Instance.CurrentStuffHelper is not { } bones) return;
        hands.SetArms(bones.LeftUpperArm, bones.LeftForeArm, bones.RightUpperArm, bones.RightForeArm);
        (hands.spine.spineTransform, hands.spine.chestTransform) = (bones.Spine, bones.Chest);
    }

    public override void DeInit(Action? callbackAfterDeInit)
    {
        motorcycleSpecific.Helm!.Transform.LocalAngles = helmStartRotation;
        frontWheelController?.WheelPoint = null;
        MainRigidbody!.CentreOfMass = primordialCenterOfMass;
        DrivableVehicle!.CalculateInertiaTensor();
        MotorInput = 0;
        base.DeInit(callbackAfterDeInit);
    }

    // ---- riding: each step, whatever the number of pictures -------------------------------------------------------------

    protected override void Frame() { }

    protected override void Step()
    {
        if (!IsInitialized || FloatsOff()) return;
        // Taken before anything in this step pushes the body, since a crash leaves little of the
        // speed that DropFrom needs.
        way = MainRigidbody!.Velocity;
        WarnDriver();
        ReadControls();
        player!.stats.stamina.DoFixedUpdate();
        player!.Health.DoFixedUpdate();
        Ride();
        ShiftGears(MotorInput);
        ProceedEnginePitchSound(MotorInput);
        KeepNoseDown();
        UseBrakes();
        BrakeEffect();
        // In the air, leaning either way tips it, with 5000 at full lean against 2000 on the road.
        // On the road, leaning forwards counts only while he brakes.
        if (Lifts || !IsOnGround && MathF.Abs(leanInput) > LeastLean)
            MainRigidbody!.AddTurn(Push.Force, Transform.Right * (leanInput * (IsOnGround ? 2000 : 5000)));
        LeanIntoBend();
    }

    void ReadControls()
    {
        if (DrivableVehicle is { DeepInWater: true, WaterSensor.InWater: true })
        {
            // Deep water takes the throttle away and stops the engine, before any control is read.
            MotorInput = 0;
            DisableEngine();
            return;
        }
        leanInput = Controls.GetAxis(LeanAxisName);
        if (crashed)
        {
            (MotorInput, steerInput, reversing) = (0, 0, false);
            return;
        }
        MotorInput = vehicleStatus!.IsBurning ? 0 : Controls.GetAxis(ThrottleAxeName);
        float wish = Controls.GetAxis(SteerAxeName), follow = Clock.StepLength * SteerRate * SlowerWhenFast;
        // Follows the stick gradually and comes back five times as fast once he lets go. With a
        // step of 0.02 seconds and no speed, the share is 0.08 on the way out and 0.4 on the way
        // back.
        steerInput = Blend.Linear(steerInput, wish, wish == 0 ? 5 * follow : follow);
        // A little forward roll is allowed, or a motorbike that stands almost still would brake
        // instead of backing.
        reversing = MotorInput < 0 && Vector3.Dot(MainRigidbody!.Velocity, Transform.Forward) < 0.1f;
    }

    /// <summary>Its nose, or its tail while he brakes: a wheel that pulls needs its weight on the road, or it comes round.</summary>
    bool Lifts => leanInput < -LeastLean || leanInput > LeastLean && isBraking;

    /// <summary>
    /// 1 at rest, 0.875 at half of maxSpeed and 0.75 at all of it. It slows the stick in
    /// ReadControls, which still sees the last step's speed, and narrows the wheel's angle in Ride.
    /// </summary>
    float SlowerWhenFast => 1 - SteerSpeedRate * MathF.Abs(speed) / maxSpeed;

    void Ride()
    {
        ResetWheels();
        speed = CalcSpeedKmh();
        // Full steering is 40 degrees at rest and 40 * 0.75 = 30 at top speed. The handlebar below
        // follows this narrowed angle.
        FrontWheelCollider.SteerAngle = SteerAngle * steerInput * SlowerWhenFast;
        motorcycleSpecific.Helm!.Transform.LocalAngles = helmStartRotation + new Vector3(0, 0, FrontWheelCollider.SteerAngle * helmAngleMultiplier);
        // A quarter of the torque backwards, 1500 * -1 * 0.25 = -375, and none once it does 10
        // kilometres per hour that way.
        if (reversing) RearWheelCollider.MotorTorque = speed > -FastestBackwards ? EngineTorque * MotorInput * 0.25f : 0;
        else if (speed > maxSpeed) RearWheelCollider.MotorTorque = 0;
        else
        {
            // The gear can weaken or strengthen the engine within bounds: full throttle gives 150
            // at least and 3000 at most.
            RearWheelCollider.MotorTorque = EngineTorque * Math.Clamp(MotorInput, 0, 1) * Math.Clamp(gearEffect, 0.1f, 2);
            if (MotorInput > 0 && IsOnGround)
                MainRigidbody!.Add(Push.Force,
                    Transform.Forward * (Shove * DrivableVehicle!.Acceleration * Skill(StatsList.CarAcceleration) * MotorInput));
        }
    }

    /// <summary>The engine lifts the front wheel, which then steers nowhere. He sits far enough forwards, unless he wants it up.</summary>
    void KeepNoseDown()
    {
        // A positive turn about the right axis presses the nose down. It is as large as the
        // motor's torque on the rear wheel, and the negative torque of reversing counts as zero.
        if (IsOnGround && !Lifts) MainRigidbody!.AddTurn(Push.Force, Transform.Right * MathF.Max(0, RearWheelCollider.MotorTorque));
    }

    void UseBrakes()
    {
        // Set after Ride and KeepNoseDown, so those still see last step's braking, while the lean
        // in Step sees this one's.
        isBraking = MotorInput < -LeastThrottle && !reversing;
        if (MathF.Abs(MotorInput) <= LeastThrottle)
        {
            // Rolling out, both wheels get 2500 / 25 = 100.
            FrontWheelCollider.BrakeTorque = RearWheelCollider.BrakeTorque = Brake / 25;
            if (IsOnGround) RollOut(EngineBrake);
        }
        else if (!isBraking) FrontWheelCollider.BrakeTorque = RearWheelCollider.BrakeTorque = 0;
        else
        {
            FrontWheelCollider.BrakeTorque = Brake * -MotorInput / 5;
            RearWheelCollider.BrakeTorque = Brake * -MotorInput;
            // MotorInput is negative here, so this pushes backwards, on top of the wheels' 500 in
            // front and 2500 behind. At full braking 2500 newtons on 500 kilograms take off 5
            // metres per second each second.
            if (IsOnGround) MainRigidbody!.Add(Push.Force, Transform.Forward * (MotorInput * Brake));
        }
    }

    void LeanIntoBend()
    {
        var bike = MainRigidbody!.Transform;
        // On its side or upside down it is left to the physics, as Balance would snap it upright.
        if (bike.Up.Y <= 0) return;
        if (!IsOnGround)
        {
            Balance.Fly(MainRigidbody);
            return;
        }
        // Above speedToNextGear it leans fully, below that by its share of top speed, so that it
        // hardly leans when slow. With a leanAngle of 40, full steering and 45 of 180 kilometres
        // per hour, the goal is -10 degrees.
        float goal = -leanAngle * steerInput * (speed > speedToNextGear ? 1 : speed / maxSpeed);
        float roll = Angles.Blend(bike.Angles.Z, goal, Clock.StepLength * LeanRate);
        Balance.Keep(MainRigidbody, roll, IsOnOneWheel, leans: Lifts);
    }

    // ---- off, over the handlebar ---------------------------------------------------------------------------------------

    public void DropFromSpeed(float relativeSpeed)
    {
        if (Balance.ThrowsOff(relativeSpeed, DropSpeed, IsOnGround)) DropFrom();
    }

    public override void DropFrom()
    {
        var riding = PlayerInteractionsManager.Instance;
        if (!IsInitialized || !Object.IsActive || !riding.IsPossibleGetOut()) return;
        // The velocity is read first because StopVehicle sets it to zero.
        var (hero, bike, speed) = (riding.Player, MainRigidbody!, MainRigidbody!.Velocity);
        DrivableVehicle!.StopVehicle();
        // Nobody holds it any more, so it may tip over.
        bike.IsRollLocked = false;
        hero.Transform.Position += Vector3.UnitY;
        riding.GetOutFromVehicle(true);
        hero.ReplaceOnRagdoll(canWakeUp: true, speed, isDrowning: false);
        // Added to the speed that the ragdoll was given. From 20 metres per second before the hit,
        // each bone gets 10 more along the way and 4 upwards, which carries him over the handlebar
        // even if the motorbike stopped dead.
        if (hero.CurrentRagdoll?.Find<Ragdoll>() is { } body)
            foreach (var bone in body.Bones) bone.Velocity += way * FlightShare + Vector3.UnitY * FlightUp;
    }
}
