namespace Game.Cars;

/// <summary>A closed circuit through markers, in driving order. Distances are measured along the straight lines between them.</summary>
public sealed class WaypointManager : Component
{
    /// <summary>A place on the way, and where the way leads from there.</summary>
    public readonly record struct RoutePoint(Vector3 position, Vector3 direction);

    public bool smoothNodes = true;         // runs through the markers in a curve
    public Transform[] Waypoints = [];
    public float[] Line = [];               // metres to the right of each marker where one is fastest

    const float Look = 0.1f;                // metres ahead, to find the direction

    Vector3[] nodes = [];                   // the last one is the first again
    float[] bends = [];                     // of the line, at each marker
    float[] distances = [];                 // from the first marker on; the last one is the whole way round

    /// <summary>Metres once round. 0 until somebody has asked for a place.</summary>
    public float Length { get; set; }

    protected override void Created()
    {
        if (Waypoints.Length > 1) CachePositionsAndDistances();
        else World.Log.Warning($"A circuit needs two markers at least, and this one has {Waypoints.Length}.", Object);
    }

    /// <summary>Markers that move later are not followed.</summary>
    public void CachePositionsAndDistances()
    {
        int count = Waypoints.Length;
        (nodes, distances) = (new Vector3[count + 1], new float[count + 1]);
        for (int i = 0; i <= count; i++)
        {
            nodes[i] = Waypoints[i % count].Position;
            if (i > 0) distances[i] = distances[i - 1] + Vector3.Distance(nodes[i - 1], nodes[i]);
        }
        MeasureBends(count);
    }

    void MeasureBends(int count)
    {
        var line = new Vector3[count];
        for (int i = 0; i < count; i++)
        {
            var way = (nodes[(i + 1) % count] - nodes[(count + i - 1) % count]).Level.Normalized;
            line[i] = nodes[i] + new Vector3(way.Z, 0, -way.X) * (i < Line.Length ? Line[i] : 0);
        }
        bends = new float[count];
        for (int i = 0; i < count; i++)
        {
            Vector3 before = line[i] - line[(count + i - 1) % count], after = line[(i + 1) % count] - line[i];
            bends[i] = Safe.Divide(Angles.Between(before.Level, after.Level) * Angles.ToRadians * 2, before.Length() + after.Length());
        }
    }

    public RoutePoint GetRoutePoint(float dist)
    {
        var position = GetRoutePosition(dist);
        return new(position, (GetRoutePosition(dist + Look) - position).Normalized);
    }

    /// <summary>Degrees to the right by which the way turns within so many metres.</summary>
    public float TurnAt(float dist, float metres)
        => Angles.Between(Angles.Heading(GetRoutePoint(dist).direction), Angles.Heading(GetRoutePoint(dist + metres).direction));

    /// <summary>Metres to the right of the middle where one is fastest.</summary>
    public float LineAt(float dist) => Between(Line, dist);

    /// <summary>How sharply that line bends: one by its radius in metres.</summary>
    public float BendAt(float dist) => Between(bends, dist);

    float Between(float[] values, float dist)
    {
        if (values.Length == 0 || Length == 0) return 0;
        float at = (dist / Length - MathF.Floor(dist / Length)) * values.Length;
        int before = (int)at % values.Length;
        return Blend.Linear(values[before], values[(before + 1) % values.Length], at - (int)at);
    }

    public Vector3 GetRoutePosition(float dist)
    {
        int count = nodes.Length - 1;
        if (count < 2) return Waypoints.Length > 0 ? Waypoints[0].Position : Transform.Position;
        if (Length == 0) Length = distances[count];
        if (Length == 0) return nodes[0];
        dist -= MathF.Floor(dist / Length) * Length;
        int next = 0;
        while (next < count && distances[next] < dist) next++;
        int last = (count + next - 1) % count;
        // Before the first marker lies the line that closes the ring; at distance 0 that is over.
        float share = next == 0 ? 1 : Blend.ShareOf(dist, distances[last], distances[next]);
        if (!smoothNodes) return Vector3.Lerp(nodes[last], nodes[next], share);
        return CatmullRom(nodes[(count + next - 2) % count], nodes[last], nodes[next % count], nodes[(next + 1) % count], share);
    }

    public static Vector3 CatmullRom(Vector3 p0, Vector3 p1, Vector3 p2, Vector3 p3, float i)
        => (2 * p1 + (p2 - p0) * i + (2 * p0 - 5 * p1 + 4 * p2 - p3) * (i * i) + (3 * p1 - p0 - 3 * p2 + p3) * (i * i * i)) / 2;
}
