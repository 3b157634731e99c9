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
        if (Vehicle is DrivableHelicopter { WaterSensor.InWater: true }) return;
        Righting.SetUp(Vehicle);
        if (Vehicle.HasHatch) Ride.Seat.Take(Vehicle, atOnce: true);
        else Ride.Walk.To(Vehicle.DoorFor(Hero.Transform.Position, overDriver: false));
    }
}
