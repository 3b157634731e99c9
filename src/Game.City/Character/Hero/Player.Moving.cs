namespace Game.Character.CharacterController;

public sealed partial class Player
{
    /// <summary>Where the player sends him, as long as he does.</summary>
    public Vector3 Push => move;

    /// <summary>Where he wants to go: where the stick points as the camera sees it, or to a vehicle's door.</summary>
    void MoveToCarFunction(Vector2 moveInput)
    {
        var look = CameraManager.Instance.Look;
        var (ahead, right) = (Vector3.Transform(Vector3.UnitZ, look), Vector3.Transform(Vector3.UnitX, look));
        camForward = IsFlying ? ahead : ahead.Level.Normalized;
        move = camForward * moveInput.Y + right * moveInput.X;
        if (MoveToCar) move = Ride.Walk.Steer(move);
    }
}
