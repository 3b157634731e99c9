namespace Game.Cars;

/// <summary>
/// The player at the wheel of a race car, by the same pedals and arrows as on any road. An arrow knows all or nothing, so his hands are quicker
/// than the wheel on any road, and the car follows them at once.
/// </summary>
public sealed class CarControl : Component
{
    public float Foresight = 0.27f;         // seconds by which the wheel is ahead of the arrows' slow way over and back
    public float Eagerness = 10;            // how hard the car turns towards where its wheels point, per second

    CarEngine car = null!;
    RoadCar pedals = null!;
    Body body = null!;
    float wheelbase, before, change;

    protected override void Created()
    {
        (car, pedals, body) = (Object.Get<CarEngine>(), Object.Get<RoadCar>(), Object.Get<Body>());
        wheelbase = pedals.Wheels[0].Transform.LocalPosition.Z - pedals.Wheels[2].Transform.LocalPosition.Z;
    }

    protected override void Frame()
    {
        change = Safe.Divide(pedals.steerInput - before, Clock.FrameTime);
        before = pedals.steerInput;
    }

    protected override void Step()
    {
        float along = pedals.gasInput - pedals.brakeInput, wheel = Wheel();
        car.GetInput(wheel, along, along, pedals.handbrakeInput);
        if (pedals.OnGround && pedals.handbrakeInput == 0) Turn(wheel);
    }

    /// <summary>Who lets go goes straight on, and doesn't steer to the other side.</summary>
    float Wheel()
    {
        float wheel = pedals.steerInput + change * Foresight;
        return pedals.steerInput >= 0 ? Math.Clamp(wheel, 0, 1) : Math.Clamp(wheel, -1, 0);
    }

    /// <summary>As far as tyres can follow.</summary>
    void Turn(float wheel)
    {
        float speed = car.GetCurrentMPS(), pace = MathF.Max(MathF.Abs(speed), 1);
        float most = MathF.Min(pace * MathF.Tan(car.Lock * Angles.ToRadians) / wheelbase, car.slipFactor * CarEngine.TyreGrip * 9.81f / pace);
        float wanted = wheel * most * MathF.Sign(speed), turns = Vector3.Dot(body.Spin, Transform.Up);
        body.AddTurn(Push.Acceleration, Transform.Up * ((wanted - turns) * Eagerness * MathF.Min(1, pace / 5)));
    }
}
