namespace Game.Traffic;

/// <summary>A point of a road as it is laid out in a scene. A road map is made of many.</summary>
public sealed class Node : Component
{
    public int LineCount = 1;
    public float SpeedLimit = float.PositiveInfinity;   // kilometres per hour
    public List<Node> Links = [];           // an older form, which `TrafficManager.ProblemFixer` still reads
    public List<NodeLink> NodeLinks = [];

    public List<Node?> GetLinkedNodesList() => [.. NodeLinks.Select(static link => link.Link)];

    public float GetSpaceLineWidthToNode(Node toNode) => NodeLinks.Find(link => link.Link == toNode)?.SpacerLineWidth ?? 0;
}
