namespace RooftopRedline.Content;

/// <summary>Lines through the world, sorted by the ground below them, for whoever asks what runs past a place.</summary>
sealed class LegMap
{
    public const float Reach = 4;           // metres: nobody may ask for what is farther away

    const float Square = 16, Above = 2;     // metres; what runs higher is another storey

    static readonly List<Leg> none = [];

    readonly Dictionary<(int, int), List<Leg>> squares = [];

    public LegMap(IEnumerable<Vector3[]> lines)
    {
        foreach (var line in lines)
            for (int i = 1; i < line.Length; i++) Add(new(line[i - 1], line[i]));
    }

    void Add(Leg leg)
    {
        var ((west, south), (east, north)) = (SquareOf(Vector3.Min(leg.From, leg.To) - new Vector3(Reach)), SquareOf(Vector3.Max(leg.From, leg.To) + new Vector3(Reach)));
        for (int x = west; x <= east; x++)
            for (int z = south; z <= north; z++)
            {
                if (!squares.TryGetValue((x, z), out var there)) squares.Add((x, z), there = []);
                there.Add(leg);
            }
    }

    static (int, int) SquareOf(Vector3 place) => ((int)MathF.Floor(place.X / Square), (int)MathF.Floor(place.Z / Square));

    /// <summary>All that may run past a place, and some that doesn't.</summary>
    public List<Leg> Around(Vector3 place) => squares.GetValueOrDefault(SquareOf(place), none);

    /// <summary>Metres to a leg on the ground, or none if it runs above or below.</summary>
    public static float? Between(Vector3 place, Leg leg)
        => leg.Nearest(place) is var on && MathF.Abs(on.Y - place.Y) <= Above ? Vector3.Distance(on.Level, place.Level) : null;

    public bool Passes(Vector3 place, float within)
    {
        foreach (var leg in Around(place))
            if (Between(place, leg) < within) return true;
        return false;
    }
}
