namespace Game.Traffic;

/// <summary>
/// Who drives over a junction, and on which way. Nobody begins one that meets what another still has before him, nor one that meets the way of
/// somebody who has waited for long: else a busy street would never let anybody in.
/// </summary>
public sealed class Crossings
{
    const float Room = 2.6f;                // metres between the middles of two cars that pass each other
    const float Stride = 1;                 // metres
    const float Courtesy = 5;               // seconds that somebody waits until others make room for him

    /// <summary>From the line where he waits over the corner to the beginning of his new lane.</summary>
    public readonly record struct Way(Vector3 From, Vector3 Corner, Vector3 To)
    {
        /// <summary>What is left of it for somebody whose rear is there.</summary>
        public Way Beyond(Vector3 rear)
        {
            var (first, second) = ((Corner - From).Level, (To - Corner).Level);
            float driven = Vector3.Dot(rear - From, first.Normalized);
            if (driven < first.Length()) return driven > 0 ? this with { From = From + first.Normalized * driven } : this;
            var at = Corner + second.Normalized * Math.Clamp(Vector3.Dot(rear - Corner, second.Normalized), 0, second.Length());
            return new(at, at, To);
        }
    }

    /// <param name="IsHeldUp">By something else, so nobody has to wait for him.</param>
    readonly record struct Claim(TrafficDriver Driver, Way Way, double Since, bool IsHeldUp = false);

    readonly List<Claim> taken = [], waiting = [];

    /// <summary>Whoever has his way already keeps it.</summary>
    /// <param name="always">He is on it and can't stop any more.</param>
    public bool Take(TrafficDriver driver, in Way way, double now, bool always = false)
    {
        if (Find(taken, driver) >= 0) return true;
        int place = Find(waiting, driver);
        if (!always && (IsTaken(way) || HasToLetGo(way, place < 0 ? waiting.Count : place, now)))
        {
            if (place < 0) waiting.Add(new(driver, way, now));
            else waiting[place] = waiting[place] with { IsHeldUp = false };
            return false;
        }
        if (place >= 0) waiting.RemoveAt(place);
        taken.Add(new(driver, way, now));
        return true;
    }

    /// <summary>He can't go now, but keeps his place in the row: a street that is full again and again would never let him out.</summary>
    public void HoldUp(TrafficDriver driver)
    {
        if (Find(taken, driver) is var way and >= 0) taken.RemoveAt(way);
        if (Find(waiting, driver) is var place and >= 0) waiting[place] = waiting[place] with { IsHeldUp = true };
    }

    public void Leave(TrafficDriver driver)
    {
        if (Find(taken, driver) is var way and >= 0) taken.RemoveAt(way);
        if (Find(waiting, driver) is var place and >= 0) waiting.RemoveAt(place);
    }

    bool IsTaken(in Way way)
    {
        foreach (var other in taken)
            if (other.Way.From != way.From && Meet(way, other.Way.Beyond(other.Driver.Rear))) return true;
        return false;
    }

    /// <param name="place">His own in the row of those who wait.</param>
    bool HasToLetGo(in Way way, int place, double now)
    {
        for (int i = 0; i < place; i++)
            if (waiting[i] is { IsHeldUp: false } other && now > other.Since + Courtesy && other.Way.From != way.From && Meet(way, other.Way)) return true;
        return false;
    }

    static int Find(List<Claim> claims, TrafficDriver driver)
    {
        for (int i = 0; i < claims.Count; i++)
            if (claims[i].Driver == driver) return i;
        return -1;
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
