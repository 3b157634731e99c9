namespace Game.Cars;

/// <summary>The player at the wheel of a race car, by the same pedals and arrows as on any road.</summary>
public sealed class CarControl : Component
{
    const float ShortestTap = 0.1f;         // seconds for which hands still follow an arrow that was only touched; half as long as it was held they don't
    const float Tapped = 0.45f;             // of the wheel's way, then

    CarEngine car = null!;
    RoadCar pedals = null!;
    TrackManager track = null!;
    float side, follows;

    protected override void Created() => (car, pedals, track) = (Object.Get<CarEngine>(), Object.Get<RoadCar>(), Object.Get<TrackManager>());

    protected override void Step()
    {
        float along = pedals.gasInput - pedals.brakeInput, wheel = Hands();
        car.GetInput(wheel, along, along, pedals.handbrakeInput);
        if (pedals.handbrakeInput == 0) car.Turn(wheel);
        else car.Slide(wheel);
    }

    /// <summary>The longer an arrow is held, the farther they turn the wheel. Let go, they bring the car back to the way of the road.</summary>
    float Hands()
    {
        float wish = pedals.steerWish;
        if (wish is not (1 or -1) && (wish != 0 || follows <= 0)) side = 0;         // a stick says itself how far, and when
        else if (wish != 0 && wish != side) (side, follows) = (wish, ShortestTap);
        follows -= Clock.StepLength * (wish == 0 ? 1 : 0.5f);
        if (wish == 0 && side != 0) return side * Tapped;
        return wish == 0 && pedals.handbrakeInput == 0 ? AlongTheRoad() : pedals.Wheel;
    }

    float AlongTheRoad()
    {
        float speed = car.GetCurrentMPS();
        if (!track.IsOn || speed < 5) return 0;
        var way = track._waypointManager.GetRoutePoint(track._progressDistance + speed * FreeHands.Foresight).direction;
        // Beside it rails don't run as the road does.
        return (pedals.Softness > 0 ? FreeHands.InStreets : FreeHands.OnTrack).Follow(Transform.Forward, way, car.FastestTurn);
    }
}
