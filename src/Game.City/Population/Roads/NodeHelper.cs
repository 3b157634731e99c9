namespace Game.Traffic;

public static class NodeHelper
{
    /// <summary>The last link to this node.</summary>
    public static NodeLink? FindLink(List<NodeLink> linkList, Node exampleNode) => linkList.FindLast(link => link.Link == exampleNode);
}
