namespace Game.Vehicle;

/// <summary>The full model of a helicopter.</summary>
public sealed class HelicopterSpecific : VehicleSpecific
{
    public const string OpenCabineTrigger = "Open", EnterAnimatorBool = "EnterIn";

    public DoorAnimator? CabinAnimator;
    public float GetOutAnimationTime = 3;               // seconds
}
