namespace Game.Cars;

/// <summary>The player at the wheel of a race car, by the same pedals and arrows as on any road. It turns as soon as its wheels do.</summary>
public sealed class CarControl : Component
{
    CarEngine car = null!;
    RoadCar pedals = null!;

    protected override void Created() => (car, pedals) = (Object.Get<CarEngine>(), Object.Get<RoadCar>());

    protected override void Step()
    {
        float along = pedals.gasInput - pedals.brakeInput;
        car.GetInput(pedals.Wheel, along, along, pedals.handbrakeInput);
        if (pedals.handbrakeInput == 0) car.Turn(pedals.Wheel);
    }
}
