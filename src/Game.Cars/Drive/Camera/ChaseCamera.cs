namespace Game.Cars;

/// <summary>What one sees the car through: the rig behind it, and a lens that opens with speed.</summary>
public sealed class ChaseCamera : Component
{
    public enum Mode { TPS, FPS }

    public Transform? playerCar;            // whom it follows
    public float distance = 5.7f;           // metres behind the car
    public float height = 1.5f;
    public float TPSMinimumFOV = 50, TPSMaximumFOV = 68;        // degrees, standing and at speed
    public Mode cameraMode;
    public bool carGrounded = true;
    public bool shakes = true;

    public void ChangeCamera(Mode mode) => cameraMode = mode;
}
