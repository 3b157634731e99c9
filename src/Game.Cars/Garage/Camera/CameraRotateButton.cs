namespace Game.Cars;

/// <summary>The area on which one drags to look around the car.</summary>
public sealed class CameraRotateButton : Component
{
    public CameraRotateAroundObject pivot = null!;
}
