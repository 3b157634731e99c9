namespace Game.Cars;

/// <summary>The player at the wheel of a race car, by the same pedals and arrows as on any road.</summary>
public sealed class CarControl : Component
{
    const float Tapped = 0.45f;             // of the wheel's way, by hands that finish a short tap

    const float Edge = 5, Outside = 8;      // metres from the middle of the road, between which they care the more to stay on it
    const float Returns = 0.25f;            // metres for each one along the road, at most

    readonly ShortTap tap = new(lasts: 0.1f);

    CarEngine car = null!;
    RoadCar pedals = null!;
    TrackManager track = null!;
    LeavesRails rails = null!;

    protected override void Created() => (car, pedals, track, rails) = (Object.Get<CarEngine>(), Object.Get<RoadCar>(), Object.Get<TrackManager>(), Object.Get<LeavesRails>());

    protected override void Step()
    {
        float along = pedals.gasInput - pedals.brakeInput, wheel = Hands();
        car.GetInput(wheel, along, along, pedals.handbrakeInput);
        if (pedals.handbrakeInput == 0) car.Turn(wheel);
        else car.Slide(wheel);
    }

    /// <summary>The longer an arrow is held, the farther they turn the wheel. Unless it is against the way of the road, they stay on that, too.</summary>
    float Hands()
    {
        if (rails.Helps) return pedals.steerWish;
        float side = tap.GoesOn(pedals.steerWish), wheel = side != 0 ? side * Tapped : pedals.steerWish != 0 || pedals.handbrakeInput != 0 ? pedals.Wheel : 0;
        return pedals.handbrakeInput == 0 ? FreeHands.Join(wheel, AlongTheRoad(), side != 0 ? side : pedals.steerWish) : wheel;
    }

    float AlongTheRoad()
    {
        float speed = car.GetCurrentMPS();
        if (!track.IsOn || speed < 5) return 0;
        var (place, way) = track._waypointManager.GetRoutePoint(track.Here + speed * FreeHands.Foresight);
        var right = new Vector3(way.Z, 0, -way.X);
        float aside = Vector3.Dot(Transform.Position + car.Velocity * FreeHands.Foresight - place, right);
        if (pedals.Softness == 0)
        {
            float leaves = Blend.ShareOf(MathF.Abs(aside), Edge, Outside);
            return FreeHands.OnTrack.Follow(Transform.Forward, way - right * (MathF.Sign(aside) * leaves * Returns), car.FastestTurn, leaves);
        }
        // Beside it rails don't run as the road does, and whoever steers back to it wants to get there.
        float follows = FreeHands.InStreets.Follow(Transform.Forward, way, car.FastestTurn);
        return follows * aside > 0 ? 0 : follows;
    }
}
