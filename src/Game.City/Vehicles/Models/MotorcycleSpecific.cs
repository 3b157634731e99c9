namespace Game.Vehicle;

/// <summary>The full model of a motorbike.</summary>
public sealed class MotorcycleSpecific : CarSpecific
{
    public const float IKDriverUpdateTime = 3;          // seconds

    public SceneObject? DriverModel;
    public SceneObject? Helm;                           // turns about its own forward axis
    public float HelmAngle = 40;                        // degrees at full lock
    public SceneObject? FrontWheelPoint;                // where the fork holds the wheel
    public MotorcicleHandsPositionController? HandsController;
    public float MaxLeanAngle = 35;                     // degrees
}
