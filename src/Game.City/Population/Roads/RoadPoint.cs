namespace Game.Traffic;

/// <summary>A point of a map that is being built: its neighbours are objects still, not numbers.</summary>
public sealed class RoadPoint
{
    public Vector3 Point;
    public RoadLink[] RoadLinks = [];
    public int LineCount = 1;
    public float SpeedLimit = float.MaxValue;

    public float GetSpaceLineWidthToNode(RoadPoint toNode)
        => Array.Find(RoadLinks, link => link.Link == toNode)?.SpacerLineWidth ?? 0;

    public bool LeadsTo(RoadPoint point) => Array.Exists(RoadLinks, link => link.Link == point);

    public void Redirect(RoadPoint from, RoadPoint to, float width)
    {
        int link = Array.FindIndex(RoadLinks, link => link.Link == from);
        if (link >= 0) RoadLinks[link] = new(to, width);
    }
}
