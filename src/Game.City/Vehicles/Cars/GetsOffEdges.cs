namespace Game.Vehicle;

/// <summary>
/// A car that hangs on a quay or a wall with wheels in the air is heaved the way its driver wants, or he would have to leave it there.
/// </summary>
sealed class GetsOffEdges(DrivableCar car) : Component
{
    const float Patience = 0.6f;            // seconds that it tries by itself
    const float Walking = 8;                // kilometres per hour; faster it is free
    const float Along = 6, Up = 5;          // metres per second, every second

    float tried;

    protected override void Step()
    {
        if (car.Gas == 0 || !Hangs()) tried = 0;
        else if (MathF.Abs(car.Speed()) < Walking && (tried += Clock.StepLength) > Patience)
            car.MainRigidbody.Add(Push.Acceleration, car.Transform.Forward * (MathF.Sign(car.Gas) * Along) + Vector3.UnitY * Up);
    }

    bool Hangs()
    {
        if (car.Transform.Up.Y < 0.5f) return false;
        foreach (var wheel in car.wheels)
            if (!wheel.OnGround) return true;
        return false;
    }
}
