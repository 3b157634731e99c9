namespace Game.Cars;

/// <summary>The player at the wheel of a race car, by the same pedals and arrows as on any road. It turns as soon as its wheels do.</summary>
public sealed class CarControl : Component
{
    public float Eagerness = 16;            // how hard it turns towards where its wheels point, per second

    CarEngine car = null!;
    RoadCar pedals = null!;
    Body body = null!;

    protected override void Created() => (car, pedals, body) = (Object.Get<CarEngine>(), Object.Get<RoadCar>(), Object.Get<Body>());

    protected override void Step()
    {
        float along = pedals.gasInput - pedals.brakeInput;
        car.GetInput(pedals.Wheel, along, along, pedals.handbrakeInput);
        if (pedals.OnGround && pedals.handbrakeInput == 0) Turn();
    }

    /// <summary>As far as tyres can follow.</summary>
    void Turn()
    {
        float speed = car.GetCurrentMPS(), pace = MathF.Max(MathF.Abs(speed), 1);
        float most = MathF.Min(pace * MathF.Tan(car.Lock * Angles.ToRadians) / pedals.Wheelbase, car.slipFactor * CarEngine.TyreGrip * 9.81f / pace);
        float wanted = pedals.Wheel * most * MathF.Sign(speed), turns = Vector3.Dot(body.Spin, Transform.Up);
        body.AddTurn(Push.Acceleration, Transform.Up * ((wanted - turns) * Eagerness * MathF.Min(1, pace / 5)));
    }
}
