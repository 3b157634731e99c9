namespace Game.Cars;

/// <summary>Takes something out while nobody is near. It can't be on that object itself.</summary>
public sealed class DistanceDisableObject : Component
{
    public float distance = 100;            // metres
    public required SceneObject objectToDisable;

    protected override void Frame()
        => objectToDisable.IsOn = Vector3.DistanceSquared(TheManager.mainGamePlayCam.Transform.Position, Transform.Position) < distance * distance;
}
