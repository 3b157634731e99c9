namespace Game.Character;

/// <summary>The hero goes where the player wants. A press of the button waits a moment for a vehicle.</summary>
public sealed class OnFoot(Ride ride) : Stage(ride)
{
    const float Wish = 1.5f;                            // seconds that a press waits for its moment: he runs ten metres meanwhile

    double wishesUntil = double.NegativeInfinity;

    /// <summary>He has pressed, and no vehicle has answered yet.</summary>
    internal bool WantsIn => IsNow && Clock.GameTime <= wishesUntil;

    /// <summary>Who runs past presses a little too early, or in the middle of a hop. Two presses in a row mean one.</summary>
    internal void WishToGetIn()
    {
        if (Ride.IsAboard || Ride.Buttons.HasJustChanged) return;
        wishesUntil = Clock.GameTime + Wish;
        Ride.Offer.Keep(Wish);
    }

    internal override void Frame()
    {
        if (!WantsIn || !DoorButtons.OffersAWayIn || !CanGetIn) return;
        wishesUntil = double.NegativeInfinity;
        GetIn();
    }

    bool CanGetIn => Ride.Vehicle is { IsActive: true } vehicle && vehicle.IsAbleToEnterSoon() && !SuperKick.isInKickState && Moves.AnimOnGround && Hero.IsActive;

    /// <summary>He walks to the door, or climbs straight into large machines.</summary>
    internal void GetIn()
    {
        if (!IsNow || !CanGetIn) return;
        switch (Vehicle.GetVehicleType())
        {
            case VehicleType.Car or VehicleType.Bicycle:
                Righting.SetUp(Vehicle);
                Ride.Walk.To(door: 0);
                break;
            case VehicleType.Motorbike:
                Righting.SetUp(Vehicle);
                Ride.Walk.To(door: Vehicle.PointOnTheLeft(Hero.Transform.Position) ? 0 : 1);
                break;
            case VehicleType.Copter when Vehicle.WaterSensor is not { InWater: true }:
                Righting.SetUp(Vehicle);
                Ride.Walk.To(door: 0);
                break;
            case VehicleType.Tank or VehicleType.Mech:
                Righting.SetUp(Vehicle);
                Ride.Seat.Take(Vehicle, atOnce: true);
                break;
        }
    }
}
