/*
 * Ends a ride by choice, by death or at once. GetOutFromVehicle lets Leave pick between a jump and
 * StepOut by type and speed, while DieInCar and InstantExitVehicle settle that themselves. Each
 * way passes through TurnAwayFrom, which gives back camera, controls and driver status, and then
 * BeOnFoot, which clears the flags and picks the next stage. His hips must return to his own
 * skeleton before he jumps, steps out or falls, as they hang in the vehicle's while he drives.
 */
namespace Game.Character;

public sealed partial class PlayerInteractionsManager
{
    /// <summary>
    /// A motorbike at 5 is stopped and he steps off, at 12 he jumps, and at 20 or more the jump
    /// also turns him into a ragdoll.
    /// </summary>
    const float DropFromSpeedCar = 15, DropFromSpeedMoto = 7, DropFromSpeedFastMoto = 20;           // metres per second
    const float JumpOutFromCarAnimationLenght = 1.05f, JumpOutFromMotoAnimationLenght = 0.2f, JumpOutFromHelicopterAnimationLenght = 2.7f;

    /// <summary>
    /// False while he is still carried to the door or his bones glide into the seat, so
    /// GetOutFromVehicle cannot break off an entry.
    /// </summary>
    public bool IsPossibleGetOut() => LastDrivableVehicle != null && !animationController.tweakStart && inVehicle && !MovePlayerToVehicle;

    public void GetOutFromVehicle(bool isRaggdol)
    {
        if (!IsPossibleGetOut()) return;
        var vehicle = LastDrivableVehicle!;
        // Deep water outranks type and speed: he does not jump, and the exit counts as a crash.
        if (vehicle.DeepInWater)
        {
            Player.Object.SetParent(null);
            StepOut(vehicle, crash: true);
        }
        else Leave(vehicle, isRaggdol);

        TurnAwayFrom(vehicle, isRaggdol);
        if (vehicle.IsAbleToEnter()) SwitchInOutVehicleButtons(true, false, true);
        // Comes last because it reads whether the steps above have started a jump or a clip.
        BeOnFoot();
    }

    void Leave(DrivableVehicle vehicle, bool isRaggdol)
    {
        float speed = vehicle.MainRigidbody.Velocity.Length();
        switch (vehicle.GetVehicleType())
        {
            // A car at 18 without an exit clip falls to the next case, which halts it at once and
            // lets him step out.
            case VehicleType.Car when speed >= DropFromSpeedCar && vehicle.HasExitAnimation():
                ResetCharacterHipsPlace();
                Player.JumpOutFromVehicle(true, JumpOutFromCarAnimationLenght, true, true, false, false, vehicle);
                break;
            case VehicleType.Car:
                bool crash = vehicle.controller is not { } controller || !controller.EnabledToExit();
                vehicle.controller?.StopVehicle(inMoment: true);
                StepOut(vehicle, crash);
                break;
            // With isRaggdol set even a fast bike goes to the next case, so no jump begins.
            case VehicleType.Motorbike when speed >= DropFromSpeedMoto && !isRaggdol:
                Player.Object.SetParent(null);
                ResetCharacterHipsPlace();
                Player.ResetRotation();
                Player.JumpOutFromVehicle(true, JumpOutFromMotoAnimationLenght, speed >= DropFromSpeedFastMoto, true, false, false, vehicle);
                // PickUp locked the roll; without him the bike may tip over.
                vehicle.MainRigidbody.IsRollLocked = false;
                break;
            case VehicleType.Motorbike:
                vehicle.StopVehicle();
                StepOut(vehicle, isRaggdol);
                break;
            case VehicleType.Bicycle:
                StepOut(vehicle, crash: false);
                break;
            case VehicleType.Copter when vehicle is DrivableHelicopter { IsGrounded: false }:
                ResetCharacterHipsPlace();
                Player.JumpOutFromVehicle(true, JumpOutFromHelicopterAnimationLenght, false, false, true, true, vehicle);
                break;
            case VehicleType.Copter or VehicleType.Tank or VehicleType.Mech:
                StepOut(vehicle, crash: false);
                break;
        }
    }

    void StepOut(DrivableVehicle vehicle, bool crash)
    {
        ResetCharacterHipsPlace();
        // On a bicycle his whole skeleton took the rider's place, so it must come back, not just
        // the hips.
        if (vehicle.GetVehicleType() == VehicleType.Bicycle) SwitchSkeletons(false, true);
        Player.GetInOutVehicle(false, false, vehicle, crash);
        Player.ResetRotation();
        if (vehicle.GetVehicleType() == VehicleType.Mech) Player.Transform.Turn(new(0, 180, 0));        // its front is its object's back
        if (vehicle.AnimateGetInOut && vehicle.VehiclePoints.DriverPosition is { } seat) animationController.ComeFrom(seat.Position);
    }

    /// <summary>Radio, camera, controls and map belong to him again, and the vehicle goes on without him.</summary>
    void TurnAwayFrom(DrivableVehicle vehicle, bool isRaggdol)
    {
        if (vehicle.VehicleSpecificPrefab is { HasRadio: true }) RadioManager.Instance?.DisableRadio();
        var camera = CameraManager.Instance;
        if (!Player.Dead) camera.ResetCameraMode();         // who has died is looked at, not followed
        camera.GetCurrentCameraMode()?.SetCameraConfigMode("Default");
        if (!isRaggdol) camera.SetCameraTarget(Player.Transform);
        Controls.SetControlsSubPanel(ControlsType.Character, 0);
        MiniMap.Instance?.ResetTarget();
        vehicle.GetOut();
        Player.ProceedDriverStatus(vehicle, false, 0);
        LeaveBehind(vehicle);
    }

    /// <summary>Until it is gone, or he gets out of another one.</summary>
    void LeaveBehind(DrivableVehicle vehicle)
    {
        if (LeftBehind == vehicle) return;
        LeftBehind = vehicle;
        // The pool may hand this object out again, so the reference ends with its return, but only
        // if no newer one has replaced it: after leaving A and then B, the return of A keeps B.
        PoolManager.Instance.AddBeforeReturnEvent(vehicle.Object, _ => LeftBehind = LeftBehind == vehicle ? null : LeftBehind);
    }

    void BeOnFoot()
    {
        if (Player.CurrentRagdoll == null) Player.rootModel?.IsOn = true;       // or one would see two of him
        (outFromCar, inVehicle, sitInVehicle, changedAt) = (true, false, false, Clock.GameTime);
        // A jump goes before a clip, and with neither he is on foot at once.
        Ride.Begin(Player.IsJumpingOut ? Ride.Jump : animationController.IsGettingInOrOut ? Ride.Exit : Ride.Foot);
    }

    // ---- death and other sudden ends -----------------------------------------------------------------------------------

    public void DieInCar()
    {
        if (!inVehicle) return;
        if (PlayerDieManager.Instance is { } death)
        {
            death.dieInCar = true;
            death.OnPlayerDie();
        }
        CameraManager.Instance.SetMode(Modes2.Type.Dead, false);
        // He may die while getting in; MoveOntoSeat and TweakSkeleton would otherwise go on
        // pulling at his body.
        MovePlayerToVehicle = false;
        StopTweakingSkeleton();
        if (Player.IsTransformer)
        {
            InstantExitVehicle(false);
            return;
        }
        var vehicle = LastDrivableVehicle!;
        ResetCharacterHipsPlace();
        TurnAwayFrom(vehicle, isRaggdol: true);
        BeOnFoot();
        animationController.WakeUp();
        if (vehicle.GetVehicleType() == VehicleType.Car)
        {
            // Without an exit clip the jump lasts 0 seconds; the first argument below keeps him
            // from waking up.
            float time = vehicle.HasExitAnimation() ? JumpOutFromCarAnimationLenght : 0;
            Player.JumpOutFromVehicle(false, time, true, false, false, false, vehicle);
            return;
        }
        if (vehicle.GetVehicleType() == VehicleType.Bicycle) SwitchSkeletons(false, true);
        Player.Object.SetParent(null);
        Player.ReplaceOnRagdoll(canWakeUp: false, isDrowning: false);
    }

    public DrivableVehicle InstantExitVehicle(bool isTransformer)
    {
        // Found by climbing from his parent, so he must hang below a vehicle here.
        // ResetCharacterHipsPlace then reads its type from the stored value.
        var vehicle = LastDrivableVehicle = Player.Object.Parent!.FindAbove<DrivableVehicle>()!;
        vehicle.controller?.StopVehicle(inMoment: true);
        MovePlayerToVehicle = false;
        StopTweakingSkeleton();
        ResetCharacterHipsPlace();
        Player.Object.SetParent(null);
        // Done for each type, not only bicycles: the skeleton returns to his root model with no
        // offset or turn.
        SwitchSkeletons(false, true);
        Player.GetInOutVehicle(false, false, vehicle, false);
        Player.ResetRotation();
        TurnAwayFrom(vehicle, isRaggdol: false);
        BeOnFoot();
        return vehicle;
    }
}
