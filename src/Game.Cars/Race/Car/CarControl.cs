namespace Game.Cars;

/// <summary>The player at the wheel of a race car, by the same pedals and arrows as on any road.</summary>
public sealed class CarControl : Component
{
    const float ShortestTap = 0.16f;        // seconds for which hands follow an arrow, or at speed nobody could correct his way by a little
    const float Tapped = 0.45f;             // of the wheel's way, then

    CarEngine car = null!;
    RoadCar pedals = null!;
    float side, follows;

    protected override void Created() => (car, pedals) = (Object.Get<CarEngine>(), Object.Get<RoadCar>());

    protected override void Step()
    {
        float along = pedals.gasInput - pedals.brakeInput, wheel = Hands();
        car.GetInput(wheel, along, along, pedals.handbrakeInput);
        if (pedals.handbrakeInput == 0) car.Turn(wheel);
        else car.Slide(wheel);
    }

    float Hands()
    {
        float wish = pedals.steerWish;
        if (wish is not (1 or -1) && (wish != 0 || follows <= 0)) side = 0;         // a stick says itself how far, and when
        else if (wish != 0 && wish != side) (side, follows) = (wish, ShortestTap);
        follows -= Clock.StepLength;
        return wish == 0 && side != 0 ? side * Tapped : pedals.Wheel;
    }
}
