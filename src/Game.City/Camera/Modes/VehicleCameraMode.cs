namespace Game.Character.Modes2;

/// <summary>Behind everything that is driven.</summary>
public sealed class VehicleCameraMode : ChaseCameraMode
{
    const float UsualLength = 4.7f, UsualHeight = 1.6f;         // metres, of what the numbers are made for
    const float Back = 1.5f, OverRoof = 0.25f;                  // metres for each that it is higher; metres

    const float Down = 10, Farther = 4.5f;                      // degrees and metres, for whoever backs

    float offWall, offWallSpeed;                                // metres to the right
    float backingFor, backing, backingSpeed;                    // seconds; 1 when it looks from there

    public override Type Type => Type.ThirdPersonVehicle;

    /// <summary>Behind a bus one needs more room than behind a small car.</summary>
    protected override float Distance
    {
        get
        {
            float usual = base.Distance + Farther * backing;
            if (CameraManager.Instance.Driven is not { } car) return usual;
            float larger = MathF.Max(0, car.MaxLength - UsualLength) / 2 + MathF.Max(0, car.MaxHeight - UsualHeight) * Back;
            return MathF.Max(usual, Numbers.GetFloat(CarConfig.DefaultSet, "Distance") + larger + Farther * backing);
        }
    }

    /// <summary>And looks over its roof.</summary>
    protected override Vector3 TargetOffset
    {
        get
        {
            var usual = base.TargetOffset + Vector3.UnitX * offWall;
            return CameraManager.Instance.Driven is { } car ? usual with { Y = MathF.Max(usual.Y, car.MaxHeight + OverRoof) } : usual;
        }
    }

    public override void FixedStepUpdate()
    {
        const float seconds = 0.4f;
        offWall = Damp.Towards(offWall, OffSideWalls(), ref offWallSpeed, seconds, Clock.FrameTime);
        backing = Damp.Towards(backing, Backs() ? 1 : 0, ref backingSpeed, seconds, Clock.FrameTime);
        base.FixedStepUpdate();
    }

    /// <summary>He wants to see what is behind him. Whoever only brakes or swings out of a gap doesn't.</summary>
    bool Backs()
    {
        const float seconds = 0.5f, slowest = 1;                // metres per second
        bool isBacking = HasWheels && Vector3.Dot(velocityFilter.GetValue(), Target!.Forward) < -slowest;
        backingFor = isBacking ? backingFor + Clock.FrameTime : 0;
        return backingFor > seconds;
    }

    /// <summary>Close to a house front that would fill half of the picture: the eye keeps away from it, or in the middle of a lane.</summary>
    float OffSideWalls()
    {
        const float enough = 1.5f;                              // times its width
        if (collision == null || CameraManager.Instance.Driven is not { } car) return 0;
        var (right, left) = RoomBeside(collision, GetTargetHeadPos(), car.MaxWidth * enough);
        return (right - left) / 2;
    }

    protected override Vector3 Goal => Target!.Position;

    /// <summary>Backed against a wall one looks over its roof or turret.</summary>
    protected override float StandingHead => TargetOffset.Y;

    protected override Vector3 OutOfTarget(Vector3 eye) => collision?.OverRoof(eye, CameraCollision.Followed) ?? eye;

    public override void Init()
    {
        config = Object.Get<CarConfig>();
        base.Init();
    }

    /// <summary>Who backs out of a bay doesn't want to look his car in the face.</summary>
    protected override Vector3 Ahead(Vector3 velocity, Vector3 forward) => Vector3.Dot(velocity, forward) < 0 ? -velocity : velocity;

    /// <summary>Guns are aimed by the view, so it stays.</summary>
    bool HasWheels => Numbers.GetCurrentMode() is not ("Tank" or "Helicopter");

    protected override bool TurnsAlong => HasWheels;

    protected override float UsualElevation(Vector3 velocity) => Elevation(Numbers.GetFloat("DefaultYRotation") + Down * backing);
}
