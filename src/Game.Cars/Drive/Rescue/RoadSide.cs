namespace Game.Cars;

/// <summary>Where a car may stand on a road without being in everybody's way.</summary>
static class RoadSide
{
    const float Clear = 12;                 // metres before and behind it that belong to its street alone
    const float Widest = 16, Stride = 0.5f; // metres to the edge, and between two places where it is looked for
    const float Apart = 4, Farthest = 28;   // metres
    const float HalfCar = 1.3f;             // metres
    const float Brink = 6;                  // metres beside him within which water or a drop matters
    const float Steep = 2, Deep = 30;       // metres, up or down; down from a roof

    static readonly float[] across = [45, 90, 135];         // degrees at which other streets may meet this one

    /// <summary>Its street goes on before and behind it, and no other meets it there. Lanes end where a crossing begins.</summary>
    public static bool IsClear(Vector3 place, float heading)
    {
        for (float along = -Clear; along <= Clear; along += Apart)
        {
            var there = place + Ways(heading).Ahead * along;
            if (!HasStreet(there, 0) || Array.Exists(across, aside => HasStreet(there, aside))) return false;
        }
        return true;

        bool HasStreet(Vector3 there, float aside) => StreetAlong(there, Ways(heading + aside).Ahead) != null;
    }

    /// <summary>Where the street there leads, for whoever drives that way.</summary>
    public static Vector3? StreetAlong(Vector3 place, Vector3 way) => RoadCar.RoadAlong?.Invoke(place, way) ?? RoadCar.BendAlong?.Invoke(place, way);

    /// <summary>Below both sides of a car. A run may have led him over the pavement, too.</summary>
    public static bool IsRoad(Vector3 place, float heading)
        => Ways(heading).Right * HalfCar is var side && RoadAt(place + side) != null && RoadAt(place - side) != null;

    /// <summary>Places along the road, back from this one: what lies ahead may have stopped him.</summary>
    public static IEnumerable<Vector3> Before(Vector3 place, float heading) => Ahead(place, heading + 180);

    /// <summary>Places along the road, on from this one.</summary>
    public static IEnumerable<Vector3> Ahead(Vector3 place, float heading)
    {
        var on = Ways(heading).Ahead * Apart;
        for (float along = 0; along < Farthest && RoadAt(place + on) is { } road; along += Apart) yield return place = road;
    }

    /// <summary>Places on roads around this one, nearer ones first, and among equally near ones what lies behind him.</summary>
    public static IEnumerable<Vector3> Around(Vector3 place, float heading, float from, float to)
    {
        for (float away = from; away <= to; away += Apart)
            for (float aside = 180; aside > -180; aside -= 15)
                if (RoadAt(place + Ways(heading + aside).Ahead * away, Deep) is { } road) yield return road;
    }

    /// <summary>
    /// At the right of the lanes that lead his way: behind the next crossing the left ones may be the others'. On a wide place it stays where it is, but
    /// not on the brink of a quay.
    /// </summary>
    public static Vector3 Of(Vector3 place, float heading)
    {
        var (ahead, right) = Ways(heading);
        place = WithTraffic(place, ahead, right) ?? place;
        return Edge(place, right) ?? RoadAt(place + right * ((GroundBeside(place, right) - GroundBeside(place, -right)) / 2)) ?? place;
    }

    /// <summary>There is traffic, and none of it drives against him.</summary>
    public static bool IsOneWay(Vector3 place, float heading)
    {
        var (ahead, right) = Ways(heading);
        return Has(ahead) && !Has(-ahead);

        bool Has(Vector3 way) => (WithTraffic(place, way, right) ?? WithTraffic(place, way, -right)) != null;
    }

    /// <summary>Perhaps beyond a strip of lawn.</summary>
    static Vector3? WithTraffic(Vector3 place, Vector3 ahead, Vector3 right)
    {
        for (float aside = 0; RoadCar.IsWithTraffic != null && aside <= Widest; aside += Stride)
            if (RoadAt(place + right * aside) is { } road && RoadCar.IsWithTraffic(road, ahead)) return road;
        return null;
    }

    /// <summary>Where a quay ends nobody wants to stand.</summary>
    static Vector3? Edge(Vector3 place, Vector3 way)
    {
        var last = place;
        for (float aside = 0; aside <= Widest; aside += Stride)
        {
            var there = place + way * aside;
            if (RoadAt(there) is not { } road) return GroundAt(there + way * HalfCar, Steep) != null ? last - way * HalfCar : null;
            last = road;
        }
        return null;
    }

    static float GroundBeside(Vector3 place, Vector3 way)
    {
        float aside = 0;
        while (aside < Brink && GroundAt(place + way * aside, Steep) != null) aside += Stride;
        return aside;
    }

    static Vector3? RoadAt(Vector3 place, float below = Steep) => GroundAt(place, below) is { } ground && RoadCar.IsRoad(ground.Collider) ? ground.Point : null;

    static Hit? GroundAt(Vector3 place, float below)
        => World.Current.Physics.Queries.Ray(place + Vector3.UnitY * Steep, -Vector3.UnitY, Steep + below, out var ground, Layers.Ground, withTriggers: false) ? ground : null;

    static (Vector3 Ahead, Vector3 Right) Ways(float heading)
    {
        var ahead = Vector3.Transform(Vector3.UnitZ, Rotations.About(Vector3.UnitY, heading));
        return (ahead, new(ahead.Z, 0, -ahead.X));
    }
}
