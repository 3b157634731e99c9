namespace Game.Character;

/// <summary>
/// Out of a vehicle that stands. His body is outside from the beginning, where nothing is in its way; what one sees of him is led there by his clip.
/// </summary>
public sealed class StepsOut(Ride ride) : Stage(ride)
{
    bool isLeft;

    /// <param name="crash">He falls out of it rather.</param>
    internal void Out(bool crash = false)
    {
        if (!Ride.MayFollow(this)) return;
        bool isBlocked = Vehicle.IsDoorBlockedOffset(Hero.BlockedLayerMask, Hero.Transform, out var offset, horizontalCheckOnly: false);
        if (isBlocked || crash || !Vehicle.HasExitAnimation())
        {
            PutBeside(offset);
            return;
        }
        isLeft = Vehicle.PointOnTheLeft(Hero.Transform.Position + offset);
        Ride.IsSudden = false;
        Ride.Begin(this);
    }

    /// <summary>Without a clip.</summary>
    internal void AtOnce()
    {
        Vehicle.IsDoorBlockedOffset(Hero.BlockedLayerMask, Hero.Transform, out var offset, horizontalCheckOnly: false);
        PutBeside(offset);
    }

    internal void PutBeside(Vector3 offset)
    {
        var vehicle = Vehicle;
        Ride.LoseHold();
        Hero.Transform.Position = vehicle.Transform.Position + offset;
        if (vehicle.GetVehicleType() == VehicleType.Mech) Hero.Transform.Turn(new(0, 180, 0));        // its front is its object's back
        Moves.MainAnimator.Rebind();        // or he would go on sitting, and never take a step
    }

    internal override void Enter()
    {
        Hero.Transform.Position = Vehicle.GetExitPosition(isLeft);
        Moves.GetInOutVehicle(Vehicle.GetVehicleType(), false, false, isLeft, jump: false, jumpInAir: false);
        if (Vehicle.VehiclePoints.DriverPosition is { } seat) Moves.ComeFrom(seat.Position);
    }

    internal override void Exit(Stage next) => Moves.GoOnByHimself();
}
