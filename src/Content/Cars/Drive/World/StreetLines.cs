namespace RooftopRedline.Content;

/// <summary>Tells the player's car where its street leads, so that it rolls along it while nobody steers.</summary>
sealed class StreetLines : Component
{
    const float Square = 16;                // metres
    const float Beside = 4, Above = 2;      // metres from a lane at which a car is still on its street, and not on a course over it
    const float SharesWay = 0.9f;           // cosine of the angle between two ways that are the same street

    public bool AreLanes;                   // each leads where its traffic drives

    readonly Dictionary<(int, int), List<Leg>> squares = [];

    public StreetLines(IEnumerable<Vector3[]> lines)
    {
        foreach (var line in lines)
            for (int i = 1; i < line.Length; i++) Add(new(line[i - 1], line[i]));
    }

    /// <summary>Where no plan of the streets is, time trials know the roads.</summary>
    public static StreetLines OfTrials(DriveMap map)
        => new(CourseEvents.All.Where(it => it.Map == map.Folder && it is { eventType: EventTypes.TimeTrial, Level: 0 }).Select(static it => it.Line));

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

    void Add(Leg leg)
    {
        var ((west, south), (east, north)) = (SquareOf(Vector3.Min(leg.From, leg.To) - new Vector3(Beside)), SquareOf(Vector3.Max(leg.From, leg.To) + new Vector3(Beside)));
        for (int x = west; x <= east; x++)
            for (int z = south; z <= north; z++)
            {
                if (!squares.TryGetValue((x, z), out var there)) squares.Add((x, z), there = []);
                there.Add(leg);
            }
    }

    static (int, int) SquareOf(Vector3 place) => ((int)MathF.Floor(place.X / Square), (int)MathF.Floor(place.Z / Square));

    /// <summary>Also against the traffic.</summary>
    Vector3? Along(Vector3 place, Vector3 forward) => Nearest(place, forward) is { } way ? way * MathF.Sign(Vector3.Dot(way, forward)) : null;

    bool IsWithTraffic(Vector3 place, Vector3 forward) => Nearest(place, forward) is { } way && Vector3.Dot(way, forward) > 0;

    Vector3? Nearest(Vector3 place, Vector3 forward)
    {
        if (!squares.TryGetValue(SquareOf(place), out var lines)) return null;
        Vector3? road = null;
        float least = Beside;
        foreach (var leg in lines)
        {
            Vector3 way = leg.Way.Normalized, on = leg.Nearest(place);
            float away = Vector3.Distance(on.Level, place.Level), shares = Vector3.Dot(way, forward);
            if (away >= least || MathF.Abs(shares) < SharesWay || MathF.Abs(on.Y - place.Y) > Above) continue;
            (least, road) = (away, way);
        }
        return road;
    }
}
