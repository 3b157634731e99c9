namespace RooftopRedline.Content;

/// <summary>Where one walks about without crossing a road.</summary>
sealed class Pavements(IEnumerable<Walkway> ways)
{
    const float SamePlace = 0.6f;           // metres between the ends of two that belong together

    public readonly Walkway[] Ways = [.. ways];

    /// <summary>Where one comes to at the end of a way, and whether one walks it from its first place to its last. At a dead end one turns.</summary>
    public (Walkway Way, bool IsAhead) After(Walkway way, bool isAhead)
    {
        var end = isAhead ? way.Line[^1] : way.Line[0];
        foreach (var next in Ways)
        {
            if (next == way) continue;
            if (Vector3.DistanceSquared(next.Line[0], end) < SamePlace * SamePlace) return (next, true);
            if (Vector3.DistanceSquared(next.Line[^1], end) < SamePlace * SamePlace) return (next, false);
        }
        return (way, !isAhead);
    }
}
