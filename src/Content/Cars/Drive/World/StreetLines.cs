namespace RooftopRedline.Content;

/// <summary>Tells the player's car where its street leads, so that it rolls along it while nobody steers.</summary>
sealed class StreetLines(LegMap legs, LegMap? withCorners = null) : Component
{
    const float SharesWay = 0.9f;           // cosine of the angle between two ways that are the same street
    const float Corner = 35;                // metres: a trial that bends more closely turns off

    public bool AreLanes;                   // each leads where its traffic drives

    /// <summary>Where no plan of the streets is, time trials know the roads.</summary>
    public static StreetLines OfTrials(DriveMap map)
    {
        var lines = CourseEvents.All.Where(it => it.Map == map.Folder && it is { eventType: EventTypes.TimeTrial, Level: 0 }).Select(static it => it.Line).ToArray();
        return new(new LegMap(lines.SelectMany(Streets)), new LegMap(lines));
    }

    /// <summary>Without its corners: whoever doesn't steer there goes straight on, onto the ferry, say.</summary>
    static IEnumerable<Vector3[]> Streets(Vector3[] trial)
    {
        for (int i = 1; i < trial.Length; i++)
        {
            Vector3 from = trial[i - 1], to = trial[i], before = trial[Math.Max(i - 2, 0)], behind = trial[Math.Min(i + 1, trial.Length - 1)];
            float turn = i > 1 && i + 1 < trial.Length ? MathF.Abs(Angles.Between(Angles.Heading(from - before), Angles.Heading(behind - to))) * Angles.ToRadians : 0;
            float metres = Vector3.Distance(from, to) + (Vector3.Distance(before, from) + Vector3.Distance(to, behind)) / 2;
            if (turn * Corner < metres) yield return [from, to];
        }
    }

    protected override void Created()
    {
        RoadCar.RoadAlong = Along;
        RoadCar.BendAlong = withCorners == null ? null : AlongBend;
        RoadCar.IsWithTraffic = AreLanes ? IsWithTraffic : null;
    }

    protected override void Destroyed()
    {
        // Or they would keep this scene.
        if (RoadCar.RoadAlong?.Target == this) RoadCar.RoadAlong = null;
        if (RoadCar.BendAlong?.Target == this) RoadCar.BendAlong = null;
        if (RoadCar.IsWithTraffic?.Target == this) RoadCar.IsWithTraffic = null;
    }

    /// <summary>Also against the traffic.</summary>
    Vector3? Along(Vector3 place, Vector3 forward) => Along(legs, place, forward);
    Vector3? AlongBend(Vector3 place, Vector3 forward) => Along(withCorners!, place, forward);

    static Vector3? Along(LegMap legs, Vector3 place, Vector3 forward) => Nearest(legs, place, forward) is { } way ? way * MathF.Sign(Vector3.Dot(way, forward)) : null;

    bool IsWithTraffic(Vector3 place, Vector3 forward) => Nearest(legs, place, forward) is { } way && Vector3.Dot(way, forward) > 0;

    static Vector3? Nearest(LegMap legs, Vector3 place, Vector3 forward)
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
