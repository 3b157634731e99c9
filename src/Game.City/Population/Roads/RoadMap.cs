namespace Game.Traffic;

/// <summary>The roads of the cars, or the pavements of the people. A point is known by its place in the list.</summary>
public sealed class RoadMap : BaseListScriptable<RoadMapPoint>
{
    public RoadMapPoint Neighbour(RoadMapPoint point, int link) => Item(point.links[link].index);

    /// <summary>The first one in the list, if several are equally near.</summary>
    public RoadMapPoint? Closest(Vector3 place) => Closest(m_Details, place);

    public static RoadMapPoint? Closest(List<RoadMapPoint> points, Vector3 place)
    {
        RoadMapPoint? closest = null;
        float least = float.PositiveInfinity;
        foreach (var point in points)
        {
            float distance = Vector3.DistanceSquared(point.Point, place);
            if (distance < least) (least, closest) = (distance, point);
        }
        return closest;
    }
}
