/*
 * Brings the hero from a press of the button to the wheel. A press only leaves a deadline;
 * GetInAsWished tries until then, and GetIntoVehicle readies the vehicle by its type and sends him
 * to a door, or straight on to InteractionWithVehicle for a tank or mech. That one starts the seat
 * stage and ends in BecomeDriver, which InstantEnterVehicle reaches without a walk. Both ways need
 * LastDrivableVehicle set before they go on, and here inVehicle turns true only in BecomeDriver.
 */
namespace Game.Character;

public sealed partial class PlayerInteractionsManager
{
    const float GetInMotorcycleAnimationLength = 2;     // seconds
    const float LongestHalf = 4;                        // metres from the middle of a car or a tank to its end
    const float SeatedTweakTime = 3;                    // seconds
    const float Wish = 1;                               // seconds that a press waits for its moment

    bool forceEnter;                                    // over somebody who sits there
    double wishesUntil = double.NegativeInfinity;

    bool IsReadyToGetIn => LastDrivableVehicle is { } vehicle && !animationController.tweakStart && !inVehicle && !MovePlayerToVehicle
        && vehicle.IsAbleToEnter()
        && !SuperKick.isInKickState && animationController.AnimOnGround && Player.IsActive;

    /// <summary>Who runs past presses a little too early, or in the middle of a hop. Two presses in a row mean one.</summary>
    public void WishToGetIn()
    {
        // A press at 20.0 holds until 21.0. One within SecondPress of getting out is dropped, or a
        // double press would put him straight back in.
        if (!inVehicle && !HasJustChanged) wishesUntil = Clock.GameTime + Wish;
    }

    void GetInAsWished()
    {
        // While he is not ready the wish stays, so a press in mid-hop is tried again after he
        // lands, if its second has not run out.
        if (Clock.GameTime > wishesUntil || GetInVehicleButton is not { IsActive: true } || !IsReadyToGetIn) return;
        wishesUntil = double.NegativeInfinity;
        GetIntoVehicle();
    }

    /// <summary>He walks to the door, or climbs straight into large machines.</summary>
    public void GetIntoVehicle()
    {
        if (!IsReadyToGetIn) return;
        var vehicle = LastDrivableVehicle!;
        switch (vehicle.GetVehicleType())
        {
            case VehicleType.Car:
                if (vehicle.IsOverturned) PutOnWheels(vehicle);
                skeletonOfCharacter = Player.GetMetarig();
                // TweakSkeleton stops the glide once its timer has passed this, even if his hips
                // have not reached the seat.
                tweakTimeOut = SeatedTweakTime;
                WalkTo(vehicle, 0);
                break;
            case VehicleType.Motorbike:
                PickUp(vehicle);
                tweakTimeOut = SeatedTweakTime;
                WalkTo(vehicle, vehicle.PointOnTheLeft(Player.Transform.Position) ? 0 : 1);
                break;
            case VehicleType.Bicycle:
                Upright.Set(vehicle);
                vehicle.MainRigidbody.IsRollLocked = true;
                WalkTo(vehicle, 0);
                break;
            // A helicopter in water matches no case, so nothing happens; one without a sensor
            // counts as dry.
            case VehicleType.Copter when vehicle.WaterSensor is not { InWater: true }:
                if (vehicle.IsOverturned) PutOnWheels(vehicle);
                else SetUpright(vehicle);
                tweakTimeOut = SeatedTweakTime;
                WalkTo(vehicle, 0);
                break;
            case VehicleType.Tank or VehicleType.Mech:
                if (vehicle.IsOverturned) PutOnWheels(vehicle);
                InteractionWithVehicle();
                break;
        }
    }

    void WalkTo(DrivableVehicle vehicle, int door)
    {
        Player.WalkToDoor(vehicle.VehiclePoints.EnterFromPositions[door]);
        AddObstacle(vehicle);
    }

    static void SetUpright(DrivableVehicle vehicle) => vehicle.Transform.Angles = vehicle.Transform.Angles with { Z = 0 };

    /// <summary>Nobody gets away in one that lies there like a beetle.</summary>
    void PutOnWheels(DrivableVehicle vehicle)
    {
        var place = vehicle.Transform;
        // Only the heading is kept, so pitch and roll are gone, and the lift gives it room to come
        // round.
        place.Place(place.Position + Vector3.UnitY, Rotations.About(Vector3.UnitY, Angles.Heading(place.Forward)));
        (vehicle.MainRigidbody.Velocity, vehicle.MainRigidbody.Spin) = (Vector3.Zero, Vector3.Zero);
        // One that stood on its nose would come down on him and press him through the ground.
        var door = vehicle.VehiclePoints.EnterFromPositions[0].Position;
        // Measured in the vehicle's own axes, after it was turned. With the door at X -1.2, a hero
        // at X 0.5 and Z 3 would be under it and is moved to the door; at X 1.5 he stays.
        var (hero, beside) = (place.ToLocal(Player.Transform.Position), place.ToLocal(door));
        if (MathF.Abs(hero.X) < MathF.Abs(beside.X) && MathF.Abs(hero.Z) < LongestHalf) Player.Transform.Position = door;
    }

    static void PickUp(DrivableVehicle bike)
    {
        Upright.Set(bike);
        foreach (var wheel in Wheels(bike)) wheel.ResetWheelCollider();
        bike.MainRigidbody.IsRollLocked = true;
        bike.MainRigidbody.Velocity = Vector3.Zero;
    }

    static List<SimpleWheelController> Wheels(DrivableVehicle vehicle)
    {
        var wheels = new List<SimpleWheelController>();
        vehicle.Object.FindAllBelow(wheels);
        return wheels;
    }

    /// <summary>He stands at the door: now he takes the vehicle.</summary>
    public void InteractionWithVehicle()
    {
        // Nothing has changed yet, so the call can be repeated until he is allowed.
        if (!InteractionsAllowed) return;
        RemoveObstacles();
        var vehicle = LastDrivableVehicle!;
        var seated = vehicle.Object.FindBelow<DummyDriver>();
        // Only a living driver makes this true; a dead one or an empty dummy does not. Door then
        // picks place 3 instead of 0, except at a motorbike.
        forceEnter = seated is { DriverDead: false, HaveDriver: true };
        if (vehicle.VehicleSpecificPrefab is { HasRadio: true }) RadioManager.Instance?.EnableRadio();
        (MovePlayerToVehicle, isSeated, tookDoor) = (true, false, Clock.GameTime);
        Ride.Begin(Ride.Seat);
        vehicle.Drive(Player);
        // Follows Drive because it may look for the driver's skeleton through vehicle.controller,
        // which marks a vehicle as driven.
        FindSkeletons(vehicle);
        Player.Object.SetParent(vehicle.Object);
        Player.GetInOutVehicle(true, forceEnter, vehicle, false);
        vehicle.controller?.Animate(vehicle);
        // Only a motorbike with a dummy on it holds back his driver status, for two seconds; a
        // dead dummy counts too.
        float delay = seated != null && vehicle.GetVehicleType() == VehicleType.Motorbike ? GetInMotorcycleAnimationLength : 0;
        BecomeDriver(vehicle, delay);
        seated?.InitOutOfVehicle(forceEnter, Player, IsReplaceOnRagdollAfterAnimation());
    }

    void BecomeDriver(DrivableVehicle vehicle, float delay)
    {
        Player.ProceedDriverStatus(vehicle, true, delay);
        ClearNearestVehicle();
        // The way out is offered after SwitchLater's wait, which ends early once he sits.
        SwitchInOutVehicleButtons(false, true, true);
        if (InGameLogManager.InstanceExists) InGameLogManager.Instance.RegisterNewMessage(MessageType.SitInCar, vehicle.VehicleSpecificPrefab.Title);
        MiniMap.Instance?.SetTarget(vehicle.Object);
        if (vehicle.GetVehicleType() is VehicleType.Tank or VehicleType.Mech) Player.rootModel?.IsOn = false;      // nobody sees him in there
        (inVehicle, changedAt) = (true, Clock.GameTime);
        // Without a clip there is no glide to wait for; otherwise TweakSkeleton begins this stage
        // when his hips reach the seat.
        if (!vehicle.AnimateGetInOut) Ride.Begin(Ride.Wheel);
    }

    public bool IsReplaceOnRagdollAfterAnimation() => LastDrivableVehicle is { } vehicle && vehicle.GetVehicleType() == VehicleType.Motorbike;

    /// <summary>At once, as for a robot that becomes a car.</summary>
    public void InstantEnterVehicle(DrivableVehicle vehicle, bool isTransformer)
    {
        LastDrivableVehicle = vehicle;
        if (vehicle.VehicleSpecificPrefab is { HasRadio: true }) RadioManager.Instance?.EnableRadio();
        // Needed for a transformer too: FindSkeletons is skipped for him, and
        // ResetCharacterHipsPlace does nothing unless both are known.
        skeletonOfCharacter = Player.GetMetarig();
        characterHips = Player.GetHips();
        vehicle.Drive(Player);
        if (!isTransformer)
        {
            FindSkeletons(vehicle);
            Player.Object.SetParent(vehicle.Object);
            characterHips.Object.SetParent(skeletonInVehicle?.Object);
        }
        Player.MoveToCarTimer = Player.MoveToCarTimeout;
        Player.GetInOutVehicle(true, forceEnter, vehicle, false);
        BecomeDriver(vehicle, delay: 0);
    }
}
