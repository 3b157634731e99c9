/*
 * Walks the linked nodes depth first, makes one point for each node that has links or is led to,
 * then puts extra points into long links. PrebuildRoadPoints runs these steps in order and last
 * turns references into places in `points`, so each link's target must be in that list by then.
 * The working collections are fields, cleared at the start of a run, so one instance can't do two
 * runs at once. CureNodes changes the nodes themselves and has to be called separately; a null
 * link left in makes the walk throw.
 */
namespace Game.Traffic;

/// <summary>Makes a road map of the nodes of a scene. Long ways are cut into pieces, so that every place has a point near it.</summary>
public sealed class RoadMapPreprocessor
{
    public const float NodesMaxDistance = 50;           // metres

    readonly List<RoadPoint> points = [];               // in the order of the finished map
    readonly HashSet<Node> usedNodes = [];
    readonly HashSet<RoadPoint> usedRPs = [];
    readonly OrderedDictionary<Node, RoadPoint> nodeToPoints = [];

    public List<RoadMapPoint> PrebuildRoadPoints(IReadOnlyCollection<Node>? nodes)
    {
        usedNodes.Clear();
        nodeToPoints.Clear();
        points.Clear();
        foreach (var node in nodes ?? []) NodeBypass(node);
        usedRPs.Clear();
        foreach (var point in nodeToPoints.Values) RoadPointDistanceBypass(point);

        var numbers = points.Index().ToDictionary(static pair => pair.Item, static pair => pair.Index);
        // A link whose target has none back counts once for that target. Cutting changes who is
        // whose neighbour, so this comes after it.
        var arriving = from point in points from link in point.RoadLinks where !link.Link.LeadsTo(point) select link.Link;
        var ends = arriving.CountBy(static point => point).ToDictionary();
        return [.. points.Select(point => new RoadMapPoint
        {
            Point = point.Point,
            LineCount = point.LineCount,
            SpeedLimit = point.SpeedLimit,
            Arriving = ends.GetValueOrDefault(point),
            links = [.. point.RoadLinks.Select(link => new RoadMapLink { index = numbers[link.Link], SpacerLineWidth = link.SpacerLineWidth })],
        })];
    }

    /// <summary>Takes links to nothing or to itself away, and lets every way lead back as well.</summary>
    public static void CureNodes(IReadOnlyCollection<Node> nodes)
    {
        foreach (var node in nodes)
        {
            // The back link goes into another node's list, so this loop isn't disturbed; removing
            // from its own list has to wait until it is over.
            foreach (var link in node.NodeLinks)
                if (link.Link != null && link.Link != node && NodeHelper.FindLink(link.Link.NodeLinks, node) == null)
                    link.Link.NodeLinks.Add(new() { Link = node, SpacerLineWidth = link.SpacerLineWidth });
            node.NodeLinks.RemoveAll(link => link.Link == null || link.Link == node);
        }
    }

    /// <summary>By a list of its own: a whole city would be too deep for calls within calls.</summary>
    void NodeBypass(Node first)
    {
        int before = points.Count;
        var waiting = new Stack<Node>([first]);
        while (waiting.TryPop(out var node))
        {
            // A node without links gets no point here, but PointOf makes one below if another node
            // leads to it.
            if (node.NodeLinks.Count == 0 || !usedNodes.Add(node)) continue;
            PointOf(node);
            // Reversed, so that the first link is popped first.
            foreach (var link in Enumerable.Reverse(node.NodeLinks)) waiting.Push(link.Link!);
        }
        if (points.Count == before) return;
        // A copy, since PointOf may add such ends meanwhile. Points from earlier walks keep the
        // links they have.
        foreach (var (node, point) in nodeToPoints.ToArray())
            if (point.RoadLinks.Length == 0)
                point.RoadLinks = [.. node.NodeLinks.Select(link => new RoadLink(PointOf(link.Link!), node.GetSpaceLineWidthToNode(link.Link!)))];
    }

    RoadPoint PointOf(Node node)
    {
        if (nodeToPoints.TryGetValue(node, out var known)) return known;
        var point = new RoadPoint { Point = node.Transform.Position, LineCount = node.LineCount,
            SpeedLimit = MathF.Min(node.SpeedLimit, float.MaxValue) };
        nodeToPoints.Add(node, point);
        points.Add(point);
        return point;
    }

    void RoadPointDistanceBypass(RoadPoint point)
    {
        if (!usedRPs.Add(point)) return;
        for (int i = 0; i < point.RoadLinks.Length; i++)
        {
            var far = point.RoadLinks[i].Link;
            float distance = Vector3.Distance(point.Point, far.Point);
            if (usedRPs.Contains(far) || distance <= NodesMaxDistance) continue;
            float width = (far.GetSpaceLineWidthToNode(point) + point.GetSpaceLineWidthToNode(far)) / 2;
            // 120 metres give 2 new points and 3 pieces of 40; 100 metres also give 2, so a piece
            // stays below the maximum.
            int count = (int)(distance / NodesMaxDistance);
            var last = point;
            for (int j = 1; j <= count; j++)
            {
                var place = Vector3.Lerp(point.Point, far.Point, j / (count + 1f));
                var added = new RoadPoint { Point = place, LineCount = Math.Min(point.LineCount, far.LineCount) };
                // Slot 0 leads back; slot 1 leads to the far end until the next new point takes
                // its place.
                added.RoadLinks = [new(last, width), new(far, width)];
                if (last == point) point.RoadLinks[i] = new(added, width);
                else last.RoadLinks[1] = new(added, width);
                usedRPs.Add(added);
                points.Add(added);
                last = added;
            }
            // The far end's link back, if it has one, now leads to the last new point.
            far.Redirect(point, last, width);
        }
    }
}
