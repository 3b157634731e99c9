namespace Game.Cars;

/// <summary>Where parts are put on a car.</summary>
public sealed class PartKeeperSimple : Component
{
    public SceneObject partsParentPosition = null!;
    public SceneObject[] wheelPositions = [];           // front left, front right, rear left, rear right
    public Transform? roofScoopPosition;
}
