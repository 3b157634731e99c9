namespace Game.Character.CharacterController;

/// <summary>On the ground, off it, and the charged jump between the two.</summary>
public sealed partial class AnimationController
{
    const float JumpScale = 15, ChargeDecay = 1.5f;
    const float Gathers = 0.6f;                         // seconds, of which the rest may come after the ground's end
    const float Headroom = 0.7f;                        // metres, from a little below his top
    const int StepsPerSample = 5;
    const float LandingTime = 0.5f;                     // seconds
    const float SettlingSpeed = 2;                      // metres per second
    const float WaterBrake = 0.86f;                     // share of a dive's speed that a step leaves

    public float airSpeed = 6;                          // metres per second
    public float airControl = 2;
    public float minJumpPower = 0.3f;
    public float gravityMultiplier = 1, jumpGravityMultiplier = 1, fallGravityMultiplier = 1;
    public bool useGravityMults;
    public float jumpToFallSpeed = 3, MaxFallSpeed = 110;

    float jumpPower = 12, charge, leapSpeed, gathersOn;
    double leapWanted = double.NegativeInfinity;        // since when he has held the button, or did so for the last time
    bool jumpPowerState, wasSwimming, heldJump;

    public float AirSpeed
    {
        get => airSpeed;
        set => airSpeed = value;
    }

    /// <summary>With what speed he left the ground by himself, before he lands: his legs take up what they gave.</summary>
    public float LeapSpeed => leapSpeed;

    bool ShouldStickToTheGround
        => animState is not (AnimState.Jump or AnimState.WallClimb or AnimState.Fly or AnimState.FlyAim) && !ropeIsActive && !IsSwimming;

    void CheckGround()
    {
        // A fast fall would end between two looks.
        SurfaceSensor.CheckingRayLenght = sensorReach + Math.Max(0, -rbody.Velocity.Y * Clock.StepLength);
        walker?.IsOn = ShouldStickToTheGround && !IsSuperFlying && animState != AnimState.Obstacle;
        if (animState == AnimState.Obstacle) return;
        if (IsSwimming && !ropeIsActive)
        {
            if (!wasSwimming && rbody.Velocity.Y < -1) LandedEvent.Raise(-rbody.Velocity.Y);
            rbody.FeelsGravity = false;
            animState = AnimState.Move;
            SetGliding(false);
            EndCharge();
        }
        wasSwimming = IsSwimming;
        bool wasOnGround = AnimOnGround;
        if (rbody.Velocity.Y < jumpPower / 2 || IsSuperFlying)
        {
            AnimOnGround = false;
            if (!IsSuperFlying && !IsSwimming) rbody.FeelsGravity = true;
            // The sensor looks down from his middle and misses rails, rims and gaps that hold him.
            if (SurfaceSensor.AboveGround || walker is { OnGround: true }) TouchGround();
        }
        if (!AnimOnGround) lastAirTime = Clock.GameTime;
        else if (!wasOnGround && !IsSuperFlying && OnFallImpactCallback != null)
        {
            Bearing.Land(-prevFallVelocity.Y);
            MainAnimator[jump] = prevFallVelocity.Y;        // decides how he lands
            LandedEvent.Raise(-prevFallVelocity.Y);
            OnFallImpactCallback(prevFallVelocity);
            leapSpeed = 0;
            jumpPowerState |= Clock.GameTime < leapWanted + EarlyPress.Patience;
            velocity = new(0, velocity.Y, 0);
        }
        if (stepsSinceSample < StepsPerSample) return;
        (prevFallVelocity, stepsSinceSample) = (ToOwnAxes(velocity), 0);
    }

    /// <summary>The walker holds him to kerbs, steps and slopes.</summary>
    void TouchGround()
    {
        AnimOnGround = true;
        if (ShouldStickToTheGround && !IsSuperFlying)
        {
            StandUpright();
            SetGliding(false);
        }
        if (animState == AnimState.Jump) animState = defAnimState;
    }

    void SetFriction()
    {
        bool stands = AnimOnGround && !IsSuperFlying && input.camMove == Vector3.Zero;
        float friction = stands ? advancedSettings.standingFriction : advancedSettings.movingFriction;
        if (capsule.Friction != friction) capsule.Friction = friction;
    }

    void ScaleCapsule()
    {
        float factor = animState switch
        {
            AnimState.Crouch when AnimOnGround => advancedSettings.crouchHeightFactor,
            AnimState.Fly or AnimState.FlyAim => advancedSettings.FlyHeightFactor,
            _ => 1,
        };
        float height = originalHeight * factor, change = advancedSettings.crouchChangeSpeed * Clock.FrameTime;
        if (MathF.Abs(capsule.Height - height) <= 0.01f) return;
        capsule.Height = Blend.Towards(capsule.Height, height, change);
        if (capsule.Axis == Axis.Y) capsule.Centre = Blend.Towards(capsule.Centre, new(0, height / 2, 0), change / 2);
    }

    /// <summary>The sensor feels the ground before his soles do. He falls on until he stands.</summary>
    float Settling => IsSwimming ? Math.Min(0, rbody.Velocity.Y) * WaterBrake
        : walker is { OnGround: false } ? Math.Min(rbody.Velocity.Y, -SettlingSpeed)
        : 0;

    // ---- the jump: as strong as the button was held long --------------------------------------------------------------

    void HandleGroundedVelocities()
    {
        velocity = (input.camMove == Vector3.Zero ? Vector3.Zero : velocity) with { Y = Settling };
        if (input.jump)
        {
            Charge(charge + Clock.FrameTime);
            jumpPowerState = true;
        }
        else if (jumpPowerState && CanJump()) LeapOff();
        else if (LeapsOverThing()) EndCharge();
        else if (RunsAtAWall()) Leap(HopOntoWall);
        else if (RunsAtACar() || RunsAtALowWall()) Leap(HopOntoCar);
        else if (jumpPowerState)
        {
            Charge(charge - ChargeDecay * Clock.FrameTime);
            if (charge <= 0.01f && !IsLeapDue) EndCharge();
        }
        ResetModel();
    }

    /// <summary>Wanted while his legs take up a landing, it comes as soon as they have.</summary>
    bool IsLeapDue => animState == AnimState.Move && Clock.GameTime < leapWanted + LandingTime;

    /// <summary>With all that he has gathered: when the button is let go, or the ground ends before.</summary>
    void LeapOff()
    {
        JumpEvent.Raise();
        Leap((charge + minJumpPower) * JumpScale);
        EndCharge();
    }

    /// <summary>The ground has ended under him: as long as he holds the button the leap grows, or a short run-up would end in a drop.</summary>
    void GatherOn()
    {
        if (!input.jump || animState != AnimState.Jump) gathersOn = 0;
        if (gathersOn <= 0) return;
        gathersOn -= Clock.FrameTime;
        velocity.Y += JumpScale * Clock.FrameTime;
        leapSpeed += JumpScale * Clock.FrameTime;
    }

    void Leap(float speed)
    {
        jumpPower = leapSpeed = speed;
        AnimOnGround = false;
        animState = AnimState.Jump;
        velocity = (input.camMove * airSpeed) with { Y = speed };
        walker?.IsOn = false;
    }

    /// <summary>From 0 to 1, while he holds it.</summary>
    public float JumpCharge => charge;

    void Charge(float amount)
    {
        charge = Math.Clamp(amount, 0, 1);
        jumpPowerFiller?.Filled = charge;
    }

    void EndCharge()
    {
        jumpPowerState = false;
        Charge(0);
    }

    bool CanJump()
    {
        if (animState is not (AnimState.Move or AnimState.Jump or AnimState.WallClimb or AnimState.GetInOutVehicle)) return false;
        if (Clock.GameTime <= lastAirTime + advancedSettings.jumpRepeatDelayTime || MainAnimator.State() != "Grounded") return false;
        var top = Transform.Position + new Vector3(0, capsule.Centre.Y + capsule.Height / 2 - 0.2f, 0);
        return !World.Physics.Queries.Ray(top, Transform.Up, Headroom, out _, advancedSettings.GroundLayerMask, rbody, withTriggers: false);
    }

    // ---- in the air ----------------------------------------------------------------------------------------------------

    void HandleAirborneVelocities()
    {
        const float drift = 0.1f;           // ahead, so that he gets over an edge
        rbody.FeelsGravity = !ropeIsActive && animState != AnimState.WallClimb;
        if (useGravityMults) gravityMultiplier = animState == AnimState.Move ? fallGravityMultiplier : jumpGravityMultiplier;
        else if (!ropeIsActive) velocity = Blend.Linear(velocity, (input.camMove * airSpeed) with { Y = velocity.Y }, Clock.FrameTime * airControl);
        if (rbody.FeelsGravity && gravityMultiplier != 1) rbody.Add(Push.Acceleration, PhysicsWorld.Gravity * (gravityMultiplier - 1));
        if (player == null) return;
        if (jumpPowerState && animState == AnimState.Move)
        {
            gathersOn = Gathers - charge;
            LeapOff();
        }
        else GatherOn();

        if (input.camMove != Vector3.Zero) velocity += Transform.Forward * drift;
        if (animState == AnimState.Jump && velocity.Y < -jumpToFallSpeed) animState = AnimState.Move;
        SetGliding(animState != AnimState.WallClimb && !ropeIsActive && velocity.Y < -fallToGlideSpeed && EnoughHeightForGlide());
        velocity.Y = MathF.Max(velocity.Y, -MaxFallSpeed);
    }

    void ResetModel()
    {
        if (CharacterModel is { } model && model.Transform.LocalRotation != Quaternion.Identity) model.Transform.LocalRotation = Quaternion.Identity;
    }
}
