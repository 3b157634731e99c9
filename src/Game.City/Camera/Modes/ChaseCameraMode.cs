namespace Game.Character.Modes2;

/// <summary>Swings behind the direction of travel when it is left alone, and falls back at speed.</summary>
public abstract class ChaseCameraMode : FollowingMode
{
    const float ToKmh = 3.6f, StaysTurningFrom = 0.1f;      // share of the speed at which it begins to turn
    const float GoesAlong = 0.8f, Fastest = 150;            // share of each turn that it takes at once; degrees per second, or a crash would whirl it

    float rollbackDistance;
    float? course;                                          // radians, of the last picture
    bool autoCameraVelocityTurn;
    float autoRotSpeed;                                     // degrees per second

    protected override float Distance => base.Distance + rollbackDistance;

    /// <summary>How far it looks up when nobody turns it.</summary>
    protected abstract float UsualElevation(Vector3 velocity);

    /// <summary>Where it wants to look while the target moves.</summary>
    protected virtual Vector3 Ahead(Vector3 velocity, Vector3 forward) => velocity;

    /// <summary>It turns with what it follows. What only goes after that is late, and shows the street that he has just left.</summary>
    protected virtual bool TurnsAlong => false;

    public override void PostUpdate()
    {
        var view = Drawn;
        CorvaneCamera.FieldOfView = Numbers.GetFloat("FOV");
        Rotate(new(Controls.GetAxis("Horizontal_R"), Controls.GetAxis("Vertical_R")));
        if (rotationInput) autoRotSpeed = Numbers.GetFloat("AutoTurnMinSpeed");
        var (way, ahead) = (Ahead(view.Velocity, view.Forward), Vector3.UnitZ);
        TurnAlong(way);
        if (IsSnapped())
        {
            rotX = MathF.Atan2(view.Forward.X, view.Forward.Z);
            rotY = UsualElevation(view.Velocity);
        }
        Utils.Math.ToCartesian(rotX, rotY, ref ahead);
        if (Numbers.GetBool("AutoReset")) TurnByItself(way, ref ahead);
        rollbackDistance = base.Distance * MathF.Min(Numbers.GetFloat("SpeedRollback") * view.Velocity.Length(), 1);
        Place(view, ahead);
    }

    void TurnAlong(Vector3 velocity)
    {
        var last = course;
        course = velocity.Level.Length() * ToKmh > Numbers.GetFloat("WhenRotateSpeed") ? MathF.Atan2(velocity.X, velocity.Z) : null;
        if (!TurnsAlong || IsTurned || last == null || course == null) return;
        float most = Fastest * Angles.ToRadians * Clock.FrameTime;
        rotX += Math.Clamp(MathF.IEEERemainder(course.Value - last.Value, MathF.Tau) * GoesAlong, -most, most);
    }

    void TurnByItself(Vector3 velocity, ref Vector3 ahead)
    {
        resetTimeout -= Clock.FrameTime;
        if (rotationInputTimeout < 0.1f) resetTimeout = Numbers.GetFloat("AutoResetTimeout");
        if (resetTimeout > 0)
        {
            autoCameraVelocityTurn = false;
            return;
        }
        resetTimeout = 0;

        // Who rises or sinks on the spot goes nowhere that one could look.
        float least = Numbers.GetFloat("AutoTurnMinSpeed"), speed = velocity.Level.Length() * ToKmh, turnsFrom = Numbers.GetFloat("WhenRotateSpeed");
        autoCameraVelocityTurn = speed > turnsFrom || autoCameraVelocityTurn && speed > turnsFrom * StaysTurningFrom;
        if (!autoCameraVelocityTurn) autoRotSpeed = least;

        float yaw = autoCameraVelocityTurn ? MathF.Atan2(velocity.X, velocity.Z) : rotX, elevation = UsualElevation(velocity);
        var wanted = ahead;
        Utils.Math.ToCartesian(yaw, elevation, ref wanted);
        float angle = Angles.Between(ahead, wanted);
        float growth = MathF.Pow(Numbers.GetFloat("AutoTurnAcceleration"), Clock.Pictures);
        float faster = MathF.Min(angle, MathF.Min(autoRotSpeed * growth, Numbers.GetFloat("AutoTurnMaxSpeed")));
        autoRotSpeed = MathF.Max(least, MathF.Max(autoRotSpeed, faster));
        if (angle == 0) autoRotSpeed = least;
        // Round the car, never over its roof, even when it has turned round.
        float share = MathF.Min(1, Safe.Divide(autoRotSpeed * Clock.FrameTime, angle));
        Utils.Math.ToCartesian(rotX + MathF.IEEERemainder(yaw - rotX, MathF.Tau) * share, float.Lerp(rotY, elevation, share), ref ahead);
    }
}
