namespace Game.Cars;

/// <summary>Turns the camera around the car as long as somebody drags.</summary>
public sealed class CameraRotateAroundObject : Component
{
    public bool touched, reset;
}
