namespace Game.Character.Modes2;

/// <summary>Behind everything that is driven.</summary>
public sealed class VehicleCameraMode : ChaseCameraMode
{
    public override Type Type => Type.ThirdPersonVehicle;

    protected override Vector3 Goal => Target!.Position;

    /// <summary>Backed against a wall one looks over its roof or turret.</summary>
    protected override float StandingHead => Numbers.GetVector3("TargetOffset").Y;

    protected override Vector3 OutOfTarget(Vector3 eye) => collision?.OverRoof(eye) ?? eye;

    public override void Init()
    {
        config = Object.Get<CarConfig>();
        base.Init();
    }

    /// <summary>Who backs out of a bay doesn't want to look his car in the face.</summary>
    protected override Vector3 Ahead(Vector3 velocity, Vector3 forward) => Vector3.Dot(velocity, forward) < 0 ? -velocity : velocity;

    protected override float UsualElevation(Vector3 velocity) => Elevation(Numbers.GetFloat("DefaultYRotation"));
}
