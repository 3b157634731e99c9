namespace RooftopRedline.Content;

/// <summary>Tells the player's car where its street leads, so that it rolls along it while nobody steers.</summary>
sealed class StreetLines(LegMap legs) : Component
{
    const float SharesWay = 0.9f;           // cosine of the angle between two ways that are the same street

    public bool AreLanes;                   // each leads where its traffic drives

    /// <summary>Where no plan of the streets is, time trials know the roads.</summary>
    public static StreetLines OfTrials(DriveMap map)
        => new(new LegMap(CourseEvents.All.Where(it => it.Map == map.Folder && it is { eventType: EventTypes.TimeTrial, Level: 0 }).Select(static it => it.Line)));

    protected override void Created()
    {
        RoadCar.RoadAlong = Along;
        RoadCar.IsWithTraffic = AreLanes ? IsWithTraffic : null;
    }

    protected override void Destroyed()
    {
        // Or they would keep this scene.
        if (RoadCar.RoadAlong?.Target == this) RoadCar.RoadAlong = null;
        if (RoadCar.IsWithTraffic?.Target == this) RoadCar.IsWithTraffic = null;
    }

    /// <summary>Also against the traffic.</summary>
    Vector3? Along(Vector3 place, Vector3 forward) => Nearest(place, forward) is { } way ? way * MathF.Sign(Vector3.Dot(way, forward)) : null;

    bool IsWithTraffic(Vector3 place, Vector3 forward) => Nearest(place, forward) is { } way && Vector3.Dot(way, forward) > 0;

    Vector3? Nearest(Vector3 place, Vector3 forward)
    {
        Vector3? road = null;
        float least = LegMap.Reach;         // from there on a car has left its street
        foreach (var leg in legs.Around(place))
        {
            var way = leg.Way.Normalized;
            if (MathF.Abs(Vector3.Dot(way, forward)) < SharesWay || !(LegMap.Between(place, leg) is { } away && away < least)) continue;
            (least, road) = (away, way);
        }
        return road;
    }
}
