namespace Game.Cars;

/// <summary>
/// What moves before the driver's eyes: two needles, the steering wheel and his hands. It hangs on the eye inside, so it rests while nobody looks.
/// </summary>
public sealed class Instruments : Component
{
    public required Transform SpeedNeedle, RevNeedle, SteeringWheel, Hands;
    public required float FullSpeed;        // kilometres per hour at the end of the scale

    public const float ScaleBegins = 125, Sweep = 250;  // degrees; needles turn back from there

    const float FullRevs = 1.15f;           // times what the engine can do
    const float WheelTurns = 110, WheelPace = 9;        // degrees at full lock; per second
    const float Held = 0.4f;                // of the wheel's way that the hands go with it, before it slides through them

    RoadCar car = null!;

    protected override void Started() => car = Object.FindAbove<RoadCar>()!;

    protected override void Frame()
    {
        Turn(SpeedNeedle, car.speed / FullSpeed);
        Turn(RevNeedle, car.engineRPM / (car.TopRpm * FullRevs));
        SteeringWheel.LocalAngles = new(0, 0, Blend.Linear(Tilt, car.steerInput * WheelTurns, Clock.Share(WheelPace)));
        Hands.LocalAngles = new(0, 0, Tilt * Held);
    }

    float Tilt => Angles.Between(0, SteeringWheel.LocalAngles.Z);

    static void Turn(Transform needle, float share) => needle.LocalAngles = new(0, 0, ScaleBegins - Sweep * Math.Clamp(share, 0, 1));
}
