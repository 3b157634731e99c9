namespace Game.Character.CharacterController;

/// <summary>What his way into vehicles asks of his body, and what can be asked of it here.</summary>
public sealed partial class Player
{
    public const float MoveToCarTimeout = WalksToDoor.LongestWay;

    public Template? DriverStatusPrefab;                // what can be hit while he drives
    public Action<bool>? PlayerGetInOutVehicleEvent;    // whether he got in

    static Ride Ride => PlayerInteractionsManager.Instance.Ride;

    public bool MoveToCar => Ride.Walk.IsNow;           // he walks to a vehicle's door
    public Transform? CarToMove => Ride.Walk.Door;
    public float MoveToCarTimer => MoveToCar ? Ride.Walk.Time : 0;
    public DriverStatus? InitiatedDriverStatus => Ride.Body.Status;
    public bool IsJumpingOut => Ride.JumpOut.IsNow;     // of a vehicle that moves

    public void GetInOutVehicle(bool isInOut, bool force, DrivableVehicle vehicle, bool crash)
    {
        if (isInOut) Ride.Seat.Take(vehicle, atOnce: false);
        else Ride.StepOut.Out(crash);
    }

    public void EnterToVehicleInstantly(DrivableVehicle vehicle) => Ride.Seat.Take(vehicle, atOnce: true);
    public void ForcedOutOfTheVehicle(Vector3 offset, DrivableVehicle vehicle) => Ride.StepOut.PutBeside(offset);
    public void JumpOutFromVehicle(bool canWakeUp, float animationTimeLength, bool isReplaceOnRagdoll, bool lookOnVehicleFirst, bool jumpInAir,
        bool revertYRotateOnFinish, DrivableVehicle? vehicle) => Ride.JumpOut.Out(animationTimeLength, isReplaceOnRagdoll, canWakeUp, jumpInAir);

    public void ProceedDriverStatus(DrivableVehicle vehicle, bool isGettingIn, float delayedActivateTime)
    {
        if (isGettingIn) Ride.Body.Take(vehicle, delayedActivateTime);
        else Ride.Body.GiveBack();
    }

    /// <summary>Whether he moves by himself and feels what he touches.</summary>
    internal void SetFree(bool isFree)
    {
        animController.IsOn = collider.IsOn = isFree;
        dontGoThroughThings?.IsOn = isFree;
        CharacterSensor?.Object.IsOn = isFree;
        if (!IsTransformer) rigidbody.IsKinematic = !isFree;
    }
}
