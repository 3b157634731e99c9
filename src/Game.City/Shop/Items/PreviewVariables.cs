namespace Game.Items;

/// <summary>How the preview room shows an item.</summary>
public sealed class PreviewVariables
{
    public Template? PreviewModel;                      // in place of the item's own model
    public PreviewCameraPositions CameraPosition = PreviewCameraPositions.Weaponry;
    public float AdditionalCameraDistance;              // metres farther back
    public PreviewDummyPositions DummyPosition = PreviewDummyPositions.Weaponry;
    public PreviewItemPositions ItemPosition;
    public Vector3 PositionOffset;
    public PreviewAnimType PreviewAnimation;
}
