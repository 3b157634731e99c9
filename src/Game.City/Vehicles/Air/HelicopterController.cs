namespace Game.Vehicle;

/// <summary>Flies a helicopter: the rotor carries it, the stick tilts and pushes it, and its nose turns to where the camera looks.</summary>
public sealed partial class HelicopterController : VehicleController
{
    public const float SpinDragAtRest = 0.05f;

    const string XAccelerationAxisName = "Vertical", ZAccelerationAxisName = "Horizontal", VerticalMovementAxisName = "Vertical_Heli";
    const float GroundCheckRayDistance = 1, GroundCheckHeight = 0.2f;               // metres
    const float JumpOutFromHelicopterAnimationLenght = 2.7f, EnterInAnimationLength = 5, Sits = 2;        // seconds
    const float EvacuationForce = 2;
    const float MaximumHelicopterY = 300;               // metres
    const float AimDistance = 100;
    const float Sinks = 3;                              // metres per second squared, while its engine is out
    const float Hovers = 4;                             // share of its climb that it loses in a second, once the stick is let go
    const float Lifts = 5;                              // metres per second squared off the ground, while what pressed it down wears off
    const float Gust = 14;                              // metres per second, away from the city's border
    const double GustLasts = 3;                         // seconds that one reads of it

    public int GroundLayerMask = Layers.Ground;
    public float TiltAngleSpeed = 1, MaxTiltAngle = 30;                             // degrees a step, degrees
    public float VerticalMovementVelocity = 0.2f, MaxVerticalVelocity = 20;         // metres per second squared, the first for each step
    public int VerticalMovementBrakeForce = 6;          // times as fast against the stick
    public float SideMovementForce = 0.5f, MaximumSideForce = 25;                   // as above
    public float TorqueForce = 200_000;                 // newton metres towards the aim
    public float MaxBladesRotateSpeed = 20, AvaibleToFlyBladesRotateSpeed = 10;     // degrees a step
    public float RigidbodyAngularDrag = 2;

    bool isGrounded, avaibleToFly;
    DrivableHelicopter? currentHelicopter;
    Transform cameraTransform = null!;
    float verticalMovementInput, xAccelerationInput, zAccelerationInput;
    float verticalForce, xTiltAngle, zTiltAngle, zForce, xForce;
    double lastGust = double.NegativeInfinity;

    public bool IsGrounded => isGrounded;

    /// <summary>Nothing starts it there.</summary>
    public bool IsDrowned => currentHelicopter?.WaterSensor is { InWater: true };

    public override VehicleType GetVehicleType() => VehicleType.Copter;

    // ---- in and out ----------------------------------------------------------------------------------------------------

    public override void Init(DrivableVehicle drivableVehicle)
    {
        base.Init(drivableVehicle);
        IsInitialized = false;
        isGrounded = true;
        verticalForce = whirl = 0;
        currentHelicopter = drivableVehicle as DrivableHelicopter;
        cameraTransform = CameraManager.Instance.CorvaneCamera!.Transform;
        MoveCabin(isGettingIn: true);
        StartRoutine(BecomeReady());
    }

    IEnumerator<Wait> BecomeReady()
    {
        yield return Wait.Seconds(EnterInAnimationLength);
        if (DrivableVehicle == null || DrivableVehicle.controller != this) yield break;
        IsInitialized = true;
        MainRigidbody!.SpinDrag = RigidbodyAngularDrag;
    }

    protected override void SetCameraFollowTarget(DrivableVehicle drivableVehicle) => StartRoutine(FollowLater(drivableVehicle));

    /// <summary>Until then the eye stays with him, but steps back: from where it usually is the cabin would fill the picture.</summary>
    IEnumerator<Wait> FollowLater(DrivableVehicle vehicle)
    {
        CameraManager.Instance.GetCurrentCameraMode()?.SetCameraConfigMode("Copter");
        yield return Wait.Seconds(Sits);
        if (vehicle.controller == this) CameraManager.Instance.LookAhead();
        yield return Wait.Seconds(EnterInAnimationLength - Sits);
        if (vehicle.controller == this) base.SetCameraFollowTarget(vehicle);
    }

    void MoveCabin(bool isGettingIn)
    {
        if (VehicleSpecific is not HelicopterSpecific { CabinAnimator: { } cabin } || !DrivableVehicle!.AnimateGetInOut) return;
        cabin.SetBool(HelicopterSpecific.EnterAnimatorBool, isGettingIn);
        cabin.SetTrigger(HelicopterSpecific.OpenCabineTrigger);
    }

    /// <summary>In the air it hangs for a moment, until he is out of the door, and then falls. Until then its body is still needed.</summary>
    public override void DeInit(Action? callbackAfterDeInit)
    {
        StopRoutines();
        float wait = (VehicleSpecific as HelicopterSpecific)?.GetOutAnimationTime ?? 0;
        if (isGrounded)
        {
            (MainRigidbody!.FeelsGravity, MainRigidbody.SpinDrag) = (true, SpinDragAtRest);
            SlowRotorDown();
        }
        else
        {
            After(JumpOutFromHelicopterAnimationLenght, EvacuationTilt);
            wait = Math.Max(wait, JumpOutFromHelicopterAnimationLenght + Clock.StepLength);
        }
        IsInitialized = ComesDownTooFast = false;
        zForce = xForce = xTiltAngle = zTiltAngle = 0;
        MoveCabin(isGettingIn: false);
        if (wait > 0) EndIn(wait, callbackAfterDeInit);
        else base.DeInit(callbackAfterDeInit);
    }

    void EvacuationTilt()
    {
        if (MainRigidbody is not { IsActive: true } body) return;
        (body.FeelsGravity, body.SpinDrag) = (true, SpinDragAtRest);
        body.Add(Push.VelocityChange, body.Transform.Right * EvacuationForce);
        // as an acceleration of a single step nobody would see it tip
        body.AddTurn(Push.VelocityChange, -body.Transform.Forward * (EvacuationForce / 2));
    }

    public override void StopVehicle(bool inMoment)
    {
        IsInitialized = false;
        SlowRotorDown();
    }

    void SlowRotorDown()
        => currentHelicopter?.CurrentBladesRotateSpeed = Math.Min(currentHelicopter.CurrentBladesRotateSpeed, AvaibleToFlyBladesRotateSpeed);

    // ---- flying --------------------------------------------------------------------------------------------------------

    protected override void Step()
    {
        if (currentHelicopter == null || currentHelicopter.controller != this) return;      // he has left it
        if (IsDrowned)
        {
            if (currentHelicopter.DeepInWater) base.Step();
            else Drowning();
            return;
        }
        if (!IsInitialized) return;
        WatchGround();
        base.Step();
        xAccelerationInput = Controls.GetAxis(XAccelerationAxisName);
        zAccelerationInput = -Controls.GetAxis(ZAccelerationAxisName);
        verticalMovementInput = Controls.GetAxis(VerticalMovementAxisName);

        float rotor = currentHelicopter.CurrentBladesRotateSpeed = Math.Clamp(currentHelicopter.CurrentBladesRotateSpeed + Clock.StepLength, 0,
            MaxBladesRotateSpeed);
        avaibleToFly = rotor >= AvaibleToFlyBladesRotateSpeed;
        CheckGround();
        Body.FeelsGravity = !avaibleToFly;
        if (!avaibleToFly) return;
        ControlHeight();
        if (isGrounded)
        {
            zForce = xForce = xTiltAngle = zTiltAngle = 0;
            return;
        }
        Tilt();
        if (IsSpinning) Spin();
        else TurnToAim();
    }

    Body Body => MainRigidbody!;

    /// <summary>It would hit the ground hard in a moment.</summary>
    public bool ComesDownTooFast { get; private set; }

    protected override bool IsInDanger => base.IsInDanger || ComesDownTooFast;

    void WatchGround()
    {
        const float ahead = 3;              // seconds: it takes two to stop
        float sinks = -Body.Velocity.Y;
        ComesDownTooFast = !isGrounded && sinks > currentHelicopter!.SpeedForImpact && World.Physics.Queries.Ray(Body.Transform.Position,
            -Vector3.UnitY, sinks * ahead, out _, GroundLayerMask, Body, withTriggers: false);
    }

    void CheckGround()
    {
        var up = Body.Transform.Up;
        isGrounded = World.Physics.Queries.Ray(Body.Transform.Position + up * GroundCheckHeight, -up, GroundCheckRayDistance, out _, GroundLayerMask,
            Body, withTriggers: false);
    }

    void ControlHeight()
    {
        float u = engineEnabled ? verticalMovementInput : MathF.Min(verticalMovementInput, 0);
        if (u != 0 && (MathF.Sign(u) == MathF.Sign(verticalForce) || MathF.Round(verticalForce, 1) == 0))
            verticalForce += VerticalMovementVelocity * u;
        else verticalForce = Blend.Linear(verticalForce, 0, Clock.StepLength * (u == 0 ? 1 : VerticalMovementBrakeForce));
        verticalForce = Math.Clamp(verticalForce, -MaxVerticalVelocity, MaxVerticalVelocity);
        if (Body.Transform.Position.Y >= MaximumHelicopterY) verticalForce = -MaxVerticalVelocity;
        Body.Add(Push.Acceleration, Body.Transform.Up * verticalForce);
        if (isGrounded && u > 0 && verticalForce < 0) Body.Add(Push.Acceleration, Body.Transform.Up * (Lifts * u - verticalForce));
        if (u == 0 && engineEnabled) Body.Velocity -= Vector3.UnitY * (Body.Velocity.Y * Clock.StepLength * Hovers);
        if (!engineEnabled && !isGrounded) Body.Add(Push.Acceleration, -Vector3.UnitY * Sinks);
    }

    void Tilt()
    {
        (xTiltAngle, zForce) = Lean(xTiltAngle, zForce, xAccelerationInput, xAccelerationInput);
        (zTiltAngle, xForce) = Lean(zTiltAngle, xForce, zAccelerationInput, -zAccelerationInput);
        Body.Transform.LocalAngles = new(xTiltAngle, Body.Transform.LocalAngles.Y, zTiltAngle + Sway);
        var push = Vector3.Transform(new(xForce, 0, zForce), Body.Transform.Rotation);
        Body.Add(Push.Acceleration, push with { Y = 0 });
    }

    (float Angle, float Force) Lean(float angle, float force, float tilts, float pushes)
    {
        if (tilts == 0) return (Angles.Blend(angle, 0, Clock.StepLength), Blend.Linear(force, 0, Clock.StepLength));
        return (Math.Clamp(angle + TiltAngleSpeed * tilts, -MaxTiltAngle, MaxTiltAngle),
            Math.Clamp(force + SideMovementForce * pushes, -MaximumSideForce, MaximumSideForce));
    }

    /// <summary>
    /// Pressed against the border it could neither turn nor fly back. Its nose follows the view, so that is what the wind turns, or whoever flies on
    /// would hang there for ever.
    /// </summary>
    public void TurnBack(Vector3 inwards)
    {
        if (!IsInitialized) return;
        CameraManager.Instance.TurnTo(inwards, (float)GustLasts);
        lastGust = Clock.GameTime;
        zForce = xForce = 0;
        Body.Velocity += inwards * MathF.Max(0, Gust - Vector3.Dot(Body.Velocity, inwards));
    }

    public bool IsBlownBack => Clock.GameTime < lastGust + GustLasts;

    void TurnToAim()
    {
        var aim = Body.Transform.ToLocal(cameraTransform.Position + CameraManager.Instance.Ahead * AimDistance);
        Body.AddTurn(Push.Force, Body.Transform.Up * (TorqueForce * aim.X / aim.Length()));
    }

    /// <summary>
    /// It goes down, and nothing starts it again. On the sea bed it may lie as it likes: a pose that is written anew in every step would press it
    /// through.
    /// </summary>
    public override void Drowning()
    {
        DisableEngine();
        IsInitialized = ComesDownTooFast = false;
        WarnDriver();
        Body.FeelsGravity = true;                       // or it would drift on, weightless, once it has only touched the water
        SlowRotorDown();
        if (currentHelicopter is { CurrentBladesRotateSpeed: > 0 } wet) wet.CurrentBladesRotateSpeed -= Clock.StepLength;
        (xAccelerationInput, zAccelerationInput, verticalMovementInput) = (0, 0, -1);
        CheckGround();
        if (!isGrounded) Tilt();
        ControlHeight();
    }
}
