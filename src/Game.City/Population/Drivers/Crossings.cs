namespace Game.Traffic;

/// <summary>
/// Who drives over a junction, and on which way. Nobody begins one that meets another's, nor one that meets the way of somebody who has waited
/// longer: else a busy street would never let anybody in.
/// </summary>
public sealed class Crossings
{
    const float Room = 2.6f;                // metres between the middles of two cars that pass each other
    const float Stride = 1;                 // metres

    /// <summary>From the line where he waits over the corner to the beginning of his new lane.</summary>
    public readonly record struct Way(Vector3 From, Vector3 Corner, Vector3 To);

    readonly List<(TrafficDriver Driver, Way Way)> taken = [], waiting = [];

    /// <summary>Whoever has his way already keeps it.</summary>
    /// <param name="always">He is on it and can't stop any more.</param>
    public bool Take(TrafficDriver driver, in Way way, bool always = false)
    {
        if (IsIn(taken, driver)) return true;
        if (!always && (IsMet(way, taken, driver) || IsMet(way, waiting, driver)))
        {
            if (!IsIn(waiting, driver)) waiting.Add((driver, way));
            return false;
        }
        Remove(waiting, driver);
        taken.Add((driver, way));
        return true;
    }

    public void Leave(TrafficDriver driver)
    {
        Remove(taken, driver);
        Remove(waiting, driver);
    }

    /// <summary>By anybody who comes before him in the list.</summary>
    static bool IsMet(in Way way, List<(TrafficDriver Driver, Way Way)> others, TrafficDriver driver)
    {
        foreach (var (other, theirs) in others)
        {
            if (other == driver) return false;
            if (theirs.From != way.From && Meet(way, theirs)) return true;
        }
        return false;
    }

    static bool IsIn(List<(TrafficDriver Driver, Way Way)> all, TrafficDriver driver)
    {
        foreach (var (other, _) in all)
            if (other == driver) return true;
        return false;
    }

    static void Remove(List<(TrafficDriver Driver, Way Way)> from, TrafficDriver driver)
    {
        for (int i = from.Count - 1; i >= 0; i--)
            if (from[i].Driver == driver) from.RemoveAt(i);
    }

    public static bool Meet(in Way a, in Way b) => Meet(a.From, a.Corner, b) || Meet(a.Corner, a.To, b);

    static bool Meet(Vector3 from, Vector3 to, in Way other)
    {
        int steps = (int)(Vector3.Distance(from, to) / Stride) + 1;
        for (int step = 0; step <= steps; step++)
        {
            var place = Vector3.Lerp(from, to, step / (float)steps);
            if (IsNear(place, other.From, other.Corner) || IsNear(place, other.Corner, other.To)) return true;
        }
        return false;
    }

    static bool IsNear(Vector3 place, Vector3 from, Vector3 to)
    {
        var way = to - from;
        float share = Math.Clamp(Vector3.Dot(place - from, way) / MathF.Max(way.LengthSquared(), 1e-6f), 0, 1);
        return Vector3.DistanceSquared(place, from + way * share) < Room * Room;
    }
}
