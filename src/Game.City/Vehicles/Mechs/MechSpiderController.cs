namespace VantorGames.Mech;

/// <summary>On many legs it lies along the ground under it, and its upper part looks where the camera does.</summary>
public sealed class MechSpiderController : MechController
{
    const float RayHeight = 0.5f, RayDistance = 2;      // metres above and below its feet
    const float CameraOffset = -100;                    // metres ahead of the camera: the part's front is its back
    const float Leans = 5;                              // share of the way in a second

    public int GroundMask = Layers.Ground;

    Transform cameraTransform = null!;
    Quaternion targetRotation;

    public override void Init(DrivableVehicle drivableVehicle)
    {
        base.Init(drivableVehicle);
        cameraTransform = CameraManager.Instance.CorvaneCamera!.Transform;
    }

    protected override Vector3? TurnsTo() => null;

    protected override void Step()
    {
        base.Step();
        if (!IsInitialized) return;
        var (body, place) = (MainRigidbody!, MainRigidbody!.Transform);
        bool stands = World.Physics.Queries.Ray(place.Position + place.Up * RayHeight, -place.Up, RayHeight + RayDistance, out var ground, GroundMask,
            body, withTriggers: false);
        targetRotation = stands ? Rotations.FromTo(place.Up, ground.Normal) * place.Rotation : Quaternion.Identity;
        place.Rotation = Quaternion.Normalize(Quaternion.Lerp(place.Rotation, targetRotation, Leans * Clock.StepLength));
    }

    /// <summary>After the animator, which moves all of its parts.</summary>
    protected override void Late()
    {
        if (IsInitialized) drivableMech.rotatedPart?.Transform.LookAt(cameraTransform.Position + CameraManager.Instance.Ahead * CameraOffset);
    }
}
