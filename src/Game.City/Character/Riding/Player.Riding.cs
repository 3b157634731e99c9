namespace Game.Character.CharacterController;

/// <summary>What his way into vehicles asks of his body, and what can be asked of it here.</summary>
public sealed partial class Player
{
    public const float MoveToCarTimeout = WalksToDoor.LongestWay;

    public Template? DriverStatusPrefab;                // what can be hit while he drives
    public Action<bool>? PlayerGetInOutVehicleEvent;    // whether he got in

    Ride Ride => PlayerInteractionsManager.Instance.Ride;

    public bool MoveToCar => Ride.Walk.IsNow;           // he walks to a vehicle's door
    public Transform? CarToMove => Ride.Walk.Door;
    public float MoveToCarTimer => MoveToCar ? Ride.Walk.Time : 0;
    public DriverStatus? InitiatedDriverStatus => Ride.Body.Status;
    public bool IsJumpingOut => Ride.JumpOut.IsNow;     // of a vehicle that moves

    /// <summary>Whether he moves by himself and feels what he touches.</summary>
    internal void SetFree(bool isFree)
    {
        animController.IsOn = collider.IsOn = isFree;
        dontGoThroughThings?.IsOn = isFree;
        CharacterSensor?.Object.IsOn = isFree;
        if (!IsTransformer) rigidbody.IsKinematic = !isFree;
    }
}
