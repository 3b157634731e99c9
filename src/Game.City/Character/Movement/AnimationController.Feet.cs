namespace Game.Character.CharacterController;

/// <summary>Is there ground under his feet? Two things tell; between the two he falls on.</summary>
public sealed partial class AnimationController
{
    const int StepsPerSample = 5;
    const float SettlingSpeed = 2;                      // metres per second

    Vector3 prevFallVelocity;
    float sensorReach;
    int stepsSinceSample;

    public bool AnimOnGround { get; private set; }

    internal double LastAirTime { get; private set; }

    internal bool SticksToGround
        => State is not (AnimState.Jump or AnimState.WallClimb or AnimState.Fly or AnimState.FlyAim) && !IsRopeFlying && !IsSwimming;

    void CheckGround()
    {
        // A fast fall would end between two looks.
        SurfaceSensor.CheckingRayLenght = sensorReach + Math.Max(0, -Body.Velocity.Y * Clock.StepLength);
        Walker?.IsOn = SticksToGround && !IsSuperFlying && State != AnimState.Obstacle;
        if (State == AnimState.Obstacle || Lift.LeadsDown) return;
        Water.Float();
        bool wasOnGround = AnimOnGround;
        if (Body.Velocity.Y < Leap.Power / 2 && !Air.PassesOver || IsSuperFlying)
        {
            AnimOnGround = false;
            if (!IsSuperFlying && !IsSwimming) Body.FeelsGravity = true;
            // The sensor looks down from his middle and misses rails, rims and gaps that hold him. Balconies don't stop whoever climbs past them.
            bool isAbove = SurfaceSensor.AboveGround && !(IsWallClimbing && Wall.IsWall(SurfaceSensor.GroundNormal));        // a beam leans below him
            if ((isAbove || Walker is { OnGround: true } && !Wall.CatchRim(-prevFallVelocity.Y)) && !(IsWallClimbing && Forward > 0)) TouchGround();
        }
        FeelFall();
        if (!AnimOnGround) LastAirTime = Clock.GameTime;
        else if (!wasOnGround && !IsSuperFlying && OnFallImpactCallback != null) Land(OnFallImpactCallback);
    }

    /// <summary>The fastest of the last steps: a rim may have taken his speed a moment before he is known to have landed.</summary>
    void FeelFall()
    {
        if (stepsSinceSample < StepsPerSample && Velocity.Y >= prevFallVelocity.Y) return;
        (prevFallVelocity, stepsSinceSample) = (ToOwnAxes(Velocity), 0);
    }

    void Land(Action<Vector3> callback)
    {
        const float gentle = 8;                         // metres per second
        if (Line.Carries) prevFallVelocity.Y = MathF.Max(prevFallVelocity.Y, -gentle);      // onto a roof on his way
        Bearing.Land(-prevFallVelocity.Y);
        MainAnimator[jump] = prevFallVelocity.Y;        // decides how he lands
        LandedEvent.Raise(-prevFallVelocity.Y);
        callback(prevFallVelocity);
        Leap.Land();
        Velocity = new(0, Velocity.Y, 0);
        prevFallVelocity = Vector3.Zero;                // or a hop right after it would hurt as much
    }

    /// <summary>The walker holds him to kerbs, steps and slopes.</summary>
    void TouchGround()
    {
        AnimOnGround = true;
        if (SticksToGround && !IsSuperFlying)
        {
            StandUpright();
            SetGliding(false);
        }
        if (State == AnimState.Jump) State = DefaultState;
    }

    internal void LeaveGround()
    {
        AnimOnGround = false;
        Walker?.IsOn = false;
    }

    /// <summary>The sensor feels the ground before his soles do. He falls on until he stands.</summary>
    internal float Settling => IsSwimming ? Water.Sinking : Walker is { OnGround: false } ? Math.Min(Body.Velocity.Y, -SettlingSpeed) : 0;

    void SetFriction()
    {
        bool stands = AnimOnGround && !IsSuperFlying && Wanted.camMove == Vector3.Zero;
        float friction = stands ? advancedSettings.standingFriction : advancedSettings.movingFriction;
        if (Capsule.Friction != friction) Capsule.Friction = friction;
    }

    void ScaleCapsule()
    {
        float factor = State switch
        {
            AnimState.Crouch when AnimOnGround => advancedSettings.crouchHeightFactor,
            AnimState.Fly or AnimState.FlyAim => advancedSettings.FlyHeightFactor,
            _ => 1,
        };
        float height = originalHeight * factor, change = advancedSettings.crouchChangeSpeed * Clock.FrameTime;
        if (MathF.Abs(Capsule.Height - height) <= 0.01f) return;
        Capsule.Height = Blend.Towards(Capsule.Height, height, change);
        if (Capsule.Axis == Axis.Y) Capsule.Centre = Blend.Towards(Capsule.Centre, new(0, height / 2, 0), change / 2);
    }

    internal void ResetModel()
    {
        if (CharacterModel is { } model && model.Transform.LocalRotation != Quaternion.Identity) model.Transform.LocalRotation = Quaternion.Identity;
    }
}
