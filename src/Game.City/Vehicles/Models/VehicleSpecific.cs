namespace Game.Vehicle;

/// <summary>The full model of a vehicle, there while the hero drives, with what is known about its kind.</summary>
public class VehicleSpecific : Component
{
    public const string IntoTheCar = "into the car";

    public VehicleList Name;
    public string Title = "";                   // as players read it
    public string WayIn = IntoTheCar;           // how one says that somebody gets in

    public Transform? Skeleton;                 // how a driver sits
    public Transform? SkeletonDead;             // how a dead one does
    public Vector3 DriverStatusPosition, DriverStatusRotation;                      // where a computer's driver can be hit
    public Transform? PlayerOnlySkeleton;       // how the hero sits, if otherwise
    public Vector3 PlayerDriverStatusPosition, PlayerDriverStatusRotation;          // where he can be hit

    public float MaxLength = 3, MaxHeight = 2, MaxWidth = 2.5f;                     // metres
    public bool HasRadio = true;
    public float forceGetOutAnimationLength = 3;                                    // seconds

    public int PullForce = 300_000, EngineTorque = 10_000, RotateForce = 10_000;    // how computers drive it
    public float BrakeTorque = 50;
    public int SteerMaxAngle = 60;              // degrees

    public Vector3 ArrowPosOffset;              // the quests' arrow above it

    public Transform? PlayerSkeleton => PlayerOnlySkeleton ?? Skeleton;
}
