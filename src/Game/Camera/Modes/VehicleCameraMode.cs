/*
 * Aims the chase camera at the target's own position with the numbers of CarConfig, and takes its
 * usual elevation from DefaultYRotation, whatever the velocity.
 */
namespace Game.Character.Modes2;

/// <summary>Behind everything that is driven.</summary>
public sealed class VehicleCameraMode : ChaseCameraMode
{
    public override Type Type => Type.ThirdPersonVehicle;

    protected override Vector3 Goal => Target!.Position;

    public override void Init()
    {
        config = Object.Get<CarConfig>();
        base.Init();
    }

    protected override float UsualElevation(Vector3 velocity) => Elevation(Numbers.GetFloat("DefaultYRotation"));
}
