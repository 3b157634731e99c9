namespace Game.Character;

/// <summary>What can be asked of his way into vehicles, and told to it.</summary>
public sealed partial class PlayerInteractionsManager
{
    public DrivableVehicle? LastDrivableVehicle => Ride.Vehicle;        // the one that he could take, or drives
    public DrivableVehicle? LeftBehind => Ride.LeftBehind;
    public bool HasJustLeft(DrivableVehicle vehicle) => Ride.HasJustLeft(vehicle);
    public bool inVehicle => Ride.IsAboard;
    public bool sitInVehicle => (Ride.Wheel.IsNow || Ride.Seat.Glides) && !LastDrivableVehicle!.HasSaddle;
    public bool IsTakingSeat => Ride.Seat.IsNow;
    public bool IsDrivingAVehicle() => LastDrivableVehicle is { controller: not null };
    public bool IsPlayerInMetro => MetroManager.InstanceExists && MetroManager.Instance.InMetro;
    public bool InteractionsAllowed => Offer.IsAllowed;

    // ---- in ------------------------------------------------------------------------------------------------------------

    public void NewNearestVehicle(DrivableVehicle vehicle) => Ride.Offer.Feel(vehicle);
    public void ClearNearestVehicle() => Ride.Offer.Forget();
    public void AddObstacle(DrivableVehicle vehicle) => Ride.Offer.AddObstacle(vehicle);
    public void RemoveObstacles() => Ride.Offer.RemoveObstacles();
    public bool IsAbleToInteractWithVehicle() => InteractionsAllowed && LastDrivableVehicle is { } vehicle && vehicle.IsAbleToEnter();
    public void WishToGetIn() => Ride.Foot.WishToGetIn();
    public void GetIntoVehicle() => Ride.Foot.GetIn();
    public void InteractionWithVehicle()                                // he stands at the door
    {
        if (IsAbleToInteractWithVehicle()) Ride.Seat.Take(LastDrivableVehicle!, atOnce: false);
    }

    /// <summary>Wherever he is, as for a robot that becomes a car. Nobody gets up in the street once he sits there.</summary>
    public void InstantEnterVehicle(DrivableVehicle vehicle, bool isTransformer)
    {
        Ride.StandAtOnce();
        if (!Player.Dead) Player.ResetRagdoll();
        Ride.Seat.Take(vehicle, atOnce: true);
    }

    public bool IsReplaceOnRagdollAfterAnimation() => LastDrivableVehicle is { } vehicle && vehicle.GetVehicleType() == VehicleType.Motorbike;

    // ---- out -----------------------------------------------------------------------------------------------------------

    public bool IsPossibleGetOut() => Ride.Wheel.IsNow || Ride.Seat is { IsNow: true, GoesToDoor: false, Glides: false };

    /// <summary>
    /// Who presses as soon as he sits gets out again. On his way through the door he only asks once more for what he does already, as with two presses in a row.
    /// </summary>
    public void WishToGetOut()
    {
        if (Player.IsTransformer || Ride.Buttons.HasJustChanged) return;
        if (Ride.Seat.IsNow) Ride.Seat.IsWantedBack = Ride.Seat.Glides;
        else GetOutFromVehicle(false);
    }

    /// <param name="isRaggdol">He has lost his hold, and whoever calls lets him fall from where he sat.</param>
    public void GetOutFromVehicle(bool isRaggdol)
    {
        if (!IsPossibleGetOut()) return;
        if (isRaggdol) Ride.LoseHold();
        else Ride.Wheel.GetOut();
    }

    public DrivableVehicle InstantExitVehicle(bool isTransformer)
    {
        var vehicle = LastDrivableVehicle!;
        vehicle.controller?.StopVehicle(inMoment: true);
        Ride.StandAtOnce();
        return vehicle;
    }

    public void DieInCar()
    {
        if (!inVehicle) return;
        if (PlayerDieManager.Instance is { } death)
        {
            death.dieInCar = true;
            death.OnPlayerDie();
        }
        CameraManager.Instance.SetMode(Modes2.Type.Dead, false);
        if (Player.IsTransformer) InstantExitVehicle(false);
        else Ride.Wheel.Die();
    }

    // ---- the buttons ---------------------------------------------------------------------------------------------------

    public void ResetGetInOutButtons() => Ride.LoseHold();              // what he drove is gone

    public void SwitchInOutVehicleButtons(bool vehicleIn, bool vehicleOut, bool wait)
    {
        if (wait) Ride.Buttons.Change();
        else Ride.Buttons.Show(vehicleIn, vehicleOut);
    }

    public void SwitchSpriteOnGetInButton(VehicleType type)
    {
        if (GetInSprites[type] is { } name) m_EnterButtonIcon?.Sign = name;
    }

    // ---- his bones -----------------------------------------------------------------------------------------------------

    public Transform SkeletonOfCharacter => Ride.Pose.Skeleton!;
    public Transform CharacterHips => Ride.Pose.Hips!;
    public Transform SkeletonInVehicle => Ride.Pose.SkeletonInVehicle!;
    public Transform DriverHips => Ride.Pose.DriverHips!;
    public void MoveCharacterToSitPosition(Transform character, Transform sample, float tic) => RiderPose.Move(character, sample, tic);
    public void TweakingSkeleton(Transform character, Transform sample, float tic) => RiderPose.Bend(character, sample, tic);
    public void StopTweakingSkeleton() => Ride.Seat.StopGliding();
    public void ResetCharacterHipsPlace() => Ride.Pose.HangUp();
    public void SwitchSkeletons(bool on, bool isAnimatorRebind) => Ride.Pose.Switch(on ? LastDrivableVehicle as DrivableBike : null, isAnimatorRebind);
}
