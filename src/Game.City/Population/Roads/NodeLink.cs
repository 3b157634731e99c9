namespace Game.Traffic;

/// <summary>A way from one node to another.</summary>
public sealed class NodeLink
{
    public Node? Link;
    public float SpacerLineWidth;           // metres
}
