namespace Game.Traffic;

/// <summary>Where the lanes of a link run. They are never stored: two points and a few widths say it all.</summary>
/// <param name="LineSize">Metres that one lane is wide.</param>
/// <param name="PullBack">Metres for each lane that a junction keeps free before and after itself.</param>
/// <param name="Lift">Metres above the road.</param>
public readonly record struct LaneGeometry(float LineSize, float PullBack, float Lift)
{
    /// <summary>One drives and walks on the right, so lane 1 lies just to the right of the middle.</summary>
    public (Vector3 Start, Vector3 End) Line(RoadMap map, RoadMapPoint from, RoadMapPoint to, int line)
    {
        var way = (to.Point - from.Point).Normalized;
        var (right, bendAtStart) = LineNormal(map, from, to);
        var (left, bendAtEnd) = LineNormal(map, to, from);
        float median = CalculateSpacerLineWidth(map, from, to), aside = LineSize * (line - 0.5f);
        var lift = new Vector3(0, Lift, 0);
        return (from.Point + CrossRoadShift(from, way, PullBack) + right * (aside * bendAtStart + median) + lift,
            to.Point - CrossRoadShift(to, way, PullBack) - left * (aside * bendAtEnd + median) + lift);
    }

    public static Vector3 CrossRoadShift(RoadMapPoint atPoint, Vector3 lineDirection, float shiftValue)
        => atPoint.IsJunction ? lineDirection * shiftValue * atPoint.LineCount : Vector3.Zero;

    /// <summary>Sideways at one end of a link. In a bend the lanes follow its bisector, and are wider apart there.</summary>
    public static (Vector3 Normal, float Widening) LineNormal(RoadMap map, RoadMapPoint normalPoint, RoadMapPoint oppositePoint)
    {
        var arriving = (normalPoint.Point - oppositePoint.Point).Normalized;
        if (normalPoint.IsJunction || normalPoint.links.Length != 2) return (Vector3.Cross(arriving, Vector3.UnitY), 1);
        var other = map.Neighbour(normalPoint, 0);
        if (other == oppositePoint) other = map.Neighbour(normalPoint, 1);
        var leaving = (other.Point - normalPoint.Point).Normalized;
        return (Vector3.Cross((arriving + leaving).Normalized, Vector3.UnitY), MathF.Max(1, (arriving - leaving).Length()));
    }

    /// <summary>Both directions may know a median of their own; the lanes then keep to the mean.</summary>
    public static float CalculateSpacerLineWidth(RoadMap map, RoadMapPoint firstPoint, RoadMapPoint secondPoint)
    {
        var (there, back) = (LinkTo(map, firstPoint, secondPoint), LinkTo(map, secondPoint, firstPoint));
        if (there != null && back != null) return (there.SpacerLineWidth + back.SpacerLineWidth) / 2;
        return (there ?? back)?.SpacerLineWidth ?? 0;
    }

    static RoadMapLink? LinkTo(RoadMap map, RoadMapPoint from, RoadMapPoint to)
    {
        foreach (var link in from.links)
            if (map.Item(link.index) == to) return link;
        return null;
    }
}
