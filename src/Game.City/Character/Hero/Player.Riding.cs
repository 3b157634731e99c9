/*
 * Moves the hero between walking and riding, and keeps the body that takes hits for him while he
 * drives. GetInOutVehicle switches off what he needs only on foot, then animates the change or
 * makes it at once. Leaving a moving vehicle is a routine instead: JumpOutFromVehicle stores the
 * landing in a field and starts the routine, and the landing runs when its time is up or when
 * EndJumpOut cuts it short. The body for hits comes from a pool and is tied to the vehicle through
 * events, which are undone when it goes back.
 */
namespace Game.Character.CharacterController;

public sealed partial class Player
{
    public Template? DriverStatusPrefab;                // what can be hit while he drives
    public Action<bool>? PlayerGetInOutVehicleEvent;    // whether he got in

    const float ClearOfRotor = 3, Waist = 0.5f;          // metres

    /// <summary>
    /// Set only between ProceedDriverStatus taking the body from the pool and the pool taking it
    /// back, as is InitiatedDriverStatus.
    /// </summary>
    SceneObject? initiatedDriverStatusGO;
    Routine? jumpOut;                                   // of a vehicle that moves
    /// <summary>
    /// Filled before the routine starts, so that its normal end and an early one do exactly the
    /// same.
    /// </summary>
    Action land = null!;                                // how it ends

    public DriverStatus? InitiatedDriverStatus { get; private set; }

    /// <summary>His body gets into a vehicle or out of it, with an animation if both sides have one.</summary>
    public void GetInOutVehicle(bool isInOut, bool force, DrivableVehicle vehicle, bool crash)
    {
        Switch(isOnFoot: !isInOut);
        if (!IsTransformer) rigidbody.IsKinematic = isInOut;
        if (isInOut)
        {
            ResetMoveState();
            IsOn = false;
            WaterEffect?.Stop();
            WeaponController.HideWeapon();
            // Whoever has been walking to the door for the whole timeout is put inside at once, as
            // with a vehicle that has no animation for it.
            if (MoveToCarTimer >= MoveToCarTimeout || !vehicle.HasEnterAnimation()) EnterToVehicleInstantly(vehicle);
            else Animate(true, force, vehicle, Vector3.Zero);
            MoveToCarTimer = 0;
        }
        else
        {
            animController.WakeUp();
            bool isSudden = crash || !vehicle.HasExitAnimation();
            if (isSudden) WeaponController.ShowWeapon();
            // The offset is measured from the vehicle's position and serves both ways out: as the
            // place to put him, or to tell the side.
            bool isBlocked = vehicle.IsDoorBlockedOffset(BlockedLayerMask, Transform, out var offset, horizontalCheckOnly: false);
            if (isBlocked || isSudden) ForcedOutOfTheVehicle(offset, vehicle);
            else Animate(false, force, vehicle, offset);
            vehicle.ResetDriver();
        }
        WeaponController.CheckReloadOnWakeUp();
        PlayerGetInOutVehicleEvent.Raise(isInOut);
    }

    /// <summary>
    /// Leaves IsKinematic and IsOn alone, so callers set these themselves.
    /// </summary>
    void Switch(bool isOnFoot)
    {
        animController.IsOn = collider.IsOn = isOnFoot;
        dontGoThroughThings?.IsOn = isOnFoot;
        CharacterSensor?.Object.IsOn = isOnFoot;
    }

    void Animate(bool isInOut, bool force, DrivableVehicle vehicle, Vector3 offset)
    {
        vehicle.AnimateGetInOut = true;
        // On the way in the offset is zero, so his own position decides the side; on the way out
        // it is shifted by the door's offset.
        bool toLeft = vehicle.PointOnTheLeft(Transform.Position + offset);
        if (!isInOut && !IsTransformer) Transform.Position = vehicle.GetExitPosition(toLeft);
        animController.GetInOutVehicle(vehicle.GetVehicleType(), isInOut, force, toLeft, jump: false, jumpInAir: false);
    }

    public void EnterToVehicleInstantly(DrivableVehicle vehicle)
    {
        vehicle.AnimateGetInOut = false;
        animController.MainAnimator.IsOn = false;
        if (!IsTransformer) Transform.Place(vehicle.VehiclePoints.EnterFromPositions[0].Position, Quaternion.Identity);
        // Such a vehicle poses him itself, so the trigger and the fitting of hips and skeleton to
        // the seat are skipped.
        if (vehicle.IsControlsPlayerAnimations()) return;
        animController.SetGetInTrigger(vehicle);
        var riding = PlayerInteractionsManager.Instance;
        riding.MoveCharacterToSitPosition(riding.CharacterHips, riding.DriverHips, 1);
        riding.TweakingSkeleton(riding.CharacterHips, riding.DriverHips, 1);
    }

    public void ForcedOutOfTheVehicle(Vector3 offset, DrivableVehicle vehicle)
    {
        // Comes before the new position, so that he no longer hangs on the vehicle when he is
        // placed.
        Object.SetParent(null);
        vehicle.AnimateGetInOut = false;
        IsOn = true;
        Transform.Position = vehicle.Transform.Position + offset;
        animController.ExitAnimStart();
        animController.ExitAnimEnd();
        animController.MainAnimator.Rebind();       // or he would go on sitting, and never take a step
    }

    // ---- out of a moving vehicle ---------------------------------------------------------------------------------------

    public void JumpOutFromVehicle(bool canWakeUp, float animationTimeLength, bool isReplaceOnRagdoll, bool lookOnVehicleFirst, bool jumpInAir,
        bool revertYRotateOnFinish, DrivableVehicle? vehicle)
    {
        if (IsTransformer) return;
        var left = PlayerInteractionsManager.Instance.LastDrivableVehicle!;
        land = () => Land(left, canWakeUp, isReplaceOnRagdoll, revertYRotateOnFinish);
        // The local copy ties the pool's callback to this very jump: if the vehicle is put away
        // after a later jump has begun, that one isn't cut short.
        var jump = jumpOut = StartRoutine(JumpOut(left, animationTimeLength, jumpInAir));
        PoolManager.Instance.AddBeforeReturnEvent(left.Object, _ => EndJumpOut(jump));
        vehicle?.ResetDriver();
    }

    /// <summary>Until he lands he hangs on the vehicle, though he has let go of it.</summary>
    public bool IsJumpingOut => jumpOut is { IsRunning: true };

    /// <summary>At once, before the vehicle or he himself is put away: nobody would set him on his feet afterwards.</summary>
    public void EndJumpOut() => EndJumpOut(jumpOut);

    void EndJumpOut(Routine? jump)
    {
        // Without a jump, or after it has ended, this does nothing, so it may be called at any
        // time.
        if (jump is not { IsRunning: true }) return;
        // Stopped first, or the routine could reach its own landing and he would land twice.
        jump.Stop();
        land();
    }

    IEnumerator<Wait> JumpOut(DrivableVehicle vehicle, float length, bool inAir)
    {
        animController.tweakStart = false;
        animController.IsOn = true;
        animController.ExitAnimStart();
        animController.MainAnimator.IsOn = true;
        animController.GetInOutVehicle(vehicle.GetVehicleType(), isGettingIn: false, force: false, isLeft: true, jump: true, inAir);
        // The animator has just been switched on and gets one step before he is moved to the exit.
        yield return Wait.Step;

        if (vehicle.VehiclePoints.JumpOutPosition is { } exit && !Dead) Transform.Place(exit.Position, exit.Rotation);
        CameraManager.Instance.SetCameraTarget(Transform);
        yield return Wait.Seconds(length);
        land();
    }

    /// <summary>
    /// Undoes what riding switched off, then lets him fall as a ragdoll, turns him away from the
    /// vehicle, or both. The parent goes first, so that he no longer moves with the vehicle.
    /// </summary>
    void Land(DrivableVehicle vehicle, bool canWakeUp, bool falls, bool turnsBack)
    {
        var ride = PlayerInteractionsManager.Instance.Ride;
        if (ride.Jump.IsNow) ride.Begin(ride.Foot);
        Object.SetParent(null);
        Switch(isOnFoot: true);
        rigidbody.IsKinematic = false;
        IsOn = true;
        animController.ExitAnimEnd();
        if (falls)
        {
            ReplaceOnRagdoll(canWakeUp);
            var hips = GetRagdollHips()!;
            CameraManager.Instance.SetCameraTarget(hips, LyingHead);
            // A vehicle moving at 10 along X gives the hips (30, 0.2, 0), so he is flung ahead of
            // it and slightly up.
            hips.Object.Get<Body>().Add(Push.VelocityChange, vehicle.MainRigidbody.Velocity * 3 + new Vector3(0, 0.2f, 0));
        }
        if (turnsBack) TurnBack(vehicle);
        ResetRotation();
    }

    /// <summary>The view goes with him, or he would look the player in the face, and what falls beside him doesn't carry him.</summary>
    void TurnBack(DrivableVehicle vehicle)
    {
        Transform.Forward = -Transform.Forward;
        CameraManager.Instance.GetCurrentCameraMode()?.Reset();
        var (place, away) = (Transform.Position, (Transform.Position - vehicle.Transform.Position).Level.Normalized);
        // Cast from a metre above his position, level and away from the vehicle, over 3.5 metres:
        // the way he is moved plus room for his body.
        bool hasWall = World.Physics.Queries.Ray(place + Vector3.UnitY, away, ClearOfRotor + Waist, out var wall, Layers.Ground, rigidbody, withTriggers: false);
        // With a wall at 2 metres he moves 1.5, at 0.3 he stays where he is, and with none he
        // moves the full 3.
        Transform.Position = place + away * (hasWall ? MathF.Max(0, wall.Distance - Waist) : ClearOfRotor);
    }

    // ---- the body that is hit while he drives --------------------------------------------------------------------------

    public void ProceedDriverStatus(DrivableVehicle vehicle, bool isGettingIn, float delayedActivateTime)
    {
        if (!isGettingIn)
        {
            // Only returns the body; the callback registered below clears the fields, so a second
            // call finds null and does nothing.
            if (initiatedDriverStatusGO != null) PoolManager.Instance.ReturnToPool(initiatedDriverStatusGO);
            return;
        }
        if (DriverStatusPrefab == null) return;
        var driver = initiatedDriverStatusGO = PoolManager.Instance.GetFromPool(DriverStatusPrefab);
        driver.SetParent(vehicle.Object);
        driver.Transform.PlaceLocally(vehicle.VehicleSpecificPrefab.PlayerDriverStatusPosition,
            Rotations.FromAngles(vehicle.VehicleSpecificPrefab.PlayerDriverStatusRotation));
        var status = InitiatedDriverStatus = driver.Get<DriverStatus>();
        status.DamageEvent += vehicle.OnDriverStatusDamageEvent;
        // Unsubscribes through the captured status, since the body is reused and would otherwise
        // still report its hits to this vehicle.
        PoolManager.Instance.AddBeforeReturnEvent(driver, _ =>
        {
            status.DamageEvent -= vehicle.OnDriverStatusDamageEvent;
            (initiatedDriverStatusGO, InitiatedDriverStatus) = (null, null);
        });
        status.Init(Object, vehicle.DriverIsVulnerable);
        vehicle.CurrentDriver = status;
        if (delayedActivateTime <= 0) return;
        // Set up completely but switched off until the delay is over; with a delay of zero or less
        // it stays on from the start.
        driver.IsOn = false;
        After(delayedActivateTime, DelayedDriverStatusActivator);
    }

    /// <summary>
    /// If he has got out before the delay is over, the field is null and nothing is switched on.
    /// </summary>
    public void DelayedDriverStatusActivator() => initiatedDriverStatusGO?.IsOn = true;
}
