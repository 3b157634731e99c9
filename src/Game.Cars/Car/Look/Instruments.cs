namespace Game.Cars;

/// <summary>
/// What moves before the driver's eyes: two needles and the steering wheel. It hangs on the eye inside, so it rests while nobody looks.
/// </summary>
public sealed class Instruments : Component
{
    public required Transform SpeedNeedle, RevNeedle, SteeringWheel;
    public required float FullSpeed;        // kilometres per hour at the end of the scale

    public const float ScaleBegins = 125, Sweep = 250;  // degrees; needles turn back from there

    const float FullRevs = 1.15f;           // times what the engine can do
    const float WheelTurns = 110, WheelPace = 9;        // degrees at full lock; per second

    RoadCar car = null!;

    protected override void Started() => car = Object.FindAbove<RoadCar>()!;

    protected override void Frame()
    {
        Turn(SpeedNeedle, car.speed / FullSpeed);
        Turn(RevNeedle, car.engineRPM / (car.TopRpm * FullRevs));
        SteeringWheel.LocalAngles = new(0, 0, Blend.Linear(Tilt, car.steerInput * WheelTurns, Clock.Share(WheelPace)));
    }

    float Tilt => Angles.Between(0, SteeringWheel.LocalAngles.Z);

    static void Turn(Transform needle, float share) => needle.LocalAngles = new(0, 0, ScaleBegins - Sweep * Math.Clamp(share, 0, 1));
}
