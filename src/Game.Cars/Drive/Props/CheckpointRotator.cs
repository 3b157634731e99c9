namespace Game.Cars;

/// <summary>Turns the sign over a gate with the camera, so that it can always be read.</summary>
public sealed class CheckpointRotator : Component
{
    public required WorldSprite mainSprite;             // its colour tells how far one is
    public required SceneObject panelObject;        // what jumps when somebody has driven through

    Transform ct = null!;

    protected override void Started() => ct = TheManager.mainGamePlayCam.Transform;

    protected override void Frame() => Transform.Rotation = Rotations.About(Vector3.UnitY, ct.Angles.Y);
}
