namespace Game.Cars;

/// <summary>The player at the wheel of a race car, by the same pedals and arrows as on any road.</summary>
public sealed class CarControl : Component
{
    CarEngine car = null!;
    RoadCar pedals = null!;

    protected override void Created() => (car, pedals) = (Object.Get<CarEngine>(), Object.Get<RoadCar>());

    protected override void Step()
    {
        float along = pedals.gasInput - pedals.brakeInput;
        car.GetInput(pedals.steerInput, along, along, pedals.handbrakeInput);
    }
}
