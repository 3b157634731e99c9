namespace Game.Cars;

/// <summary>Where parts are put on a car, and those that are bolted onto its body.</summary>
public sealed class PartKeeperSimple : Component
{
    public SceneObject partsParentPosition = null!;
    public SceneObject[] wheelPositions = [];           // front left, front right, rear left, rear right
    public Transform? roofScoopPosition;
    public SceneObject? ownSpoiler;                     // that the car came with: there is room for one

    public SceneObject? hood { get; private set; }
    public SceneObject? spoiler { get; private set; }

    internal const float Gone = 0.001f;                 // a part of a model can only be made too small to be seen

    /// <summary>In place of those that it had.</summary>
    public void Fit(SceneObject hood, SceneObject spoiler, bool keepsOwnSpoiler)
    {
        this.hood?.Destroy();
        this.spoiler?.Destroy();
        partsParentPosition.Add(this.hood = hood);
        partsParentPosition.Add(this.spoiler = spoiler);
        ownSpoiler?.Transform.LocalScale = new(keepsOwnSpoiler ? 1 : Gone);
    }
}
