namespace Game.GlobalComponent;

/// <summary>A sign and what it follows, which may change at any time.</summary>
public sealed class MarkContainer(UIMarkViewBase mark)
{
    public UIMarkViewBase mark = mark;
    public Transform? Target;               // none: hidden
    public float MinDistanceView = 3;       // metres from the hero; nearer, the sign hides. 0: never
    public Vector3 offset;                  // from the target's place

    public void SetupMark(MarkDetails details)
    {
        mark.SetIconSprite(details.icon);
        mark.IconColor = details.color;
        mark.Scale = details.scale;
        (MinDistanceView, offset) = (details.hideDistance, new(details.offset, 0));
    }

    public void FreeResources()
    {
        Target = null;
        mark.Object.Destroy();
    }
}
