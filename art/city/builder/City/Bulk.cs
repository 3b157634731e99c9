namespace RooftopRedline.Art;

/// <summary>
/// What a thing takes up, as a few boxes that leave little air in them: whoever runs at it or comes down on it meets what he sees. What hangs over
/// somebody's head doesn't count.
/// </summary>
public sealed class Bulk
{
    const float Grain = 0.1f, Inside = 0.01f, Sheet = 0.03f, Gap = 1.5f, Step = 0.2f;            // metres: of the grid, into a wall, of cloth and paint, under which nobody stands, that nobody feels
    const int Slim = 3;                     // spots of the grid: no box is cut narrower
    const float Sunk = 3;                   // it is worse to sink into a thing than to stand a little above it
    const float Little = 0.03f, Much = 1, Worth = 0.06f;         // cubic metres of air that another box has to save: a share of the whole

    readonly Vector3 low, high;
    readonly int width, depth;
    readonly float[] heights;
    readonly List<(Vector3 Low, Vector3 High)> boxes = [];

    readonly record struct Part(int Left, int Near, int Right, int Far, float Top, float Air);

    /// <param name="shapes">As <see cref="Shapes.Faces"/> gives them.</param>
    /// <param name="most">How often a box may be cut in two, one cut after the other.</param>
    public static List<(Vector3 Low, Vector3 High)> Of(IReadOnlyCollection<Vector3[]> shapes, int most = 5) => new Bulk(shapes, most).boxes;

    Bulk(IReadOnlyCollection<Vector3[]> shapes, int most)
    {
        (low, high) = (shapes.SelectMany(static shape => shape).Aggregate(Vector3.Min), shapes.SelectMany(static shape => shape).Aggregate(Vector3.Max));
        (width, depth) = ((int)MathF.Ceiling((high.X - low.X) / Grain), (int)MathF.Ceiling((high.Z - low.Z) / Grain));
        heights = new float[width * depth];
        Raise(shapes);
        if (Fit(0, 0, width, depth) is { } whole) Cut(whole, most);
    }

    /// <summary>How high one stands on each spot: up through whatever rests on something else there.</summary>
    void Raise(IEnumerable<Vector3[]> shapes)
    {
        var columns = new List<(float Low, float High)>?[heights.Length];
        foreach (var shape in shapes)
        {
            var (low, high) = (shape.Aggregate(Vector3.Min), shape.Aggregate(Vector3.Max));
            if (MathF.Min(high.X - low.X, high.Z - low.Z) < Sheet) continue;
            var middle = (low + high) / 2;
            var spans = new Dictionary<int, (float Low, float High)>();
            foreach (var face in shape.Chunk(3))
            {
                Vector3 a = face[0], along = face[1] - a, across = face[2] - a;
                bool looksUp = Vector3.Cross(along, across).Y > 0;
                int steps = (int)MathF.Ceiling(MathF.Max(MathF.Max(along.Length(), across.Length()), (across - along).Length()) / Grain * 2);
                for (int i = 0; i <= steps; i++)
                    for (int k = 0; k <= steps - i; k++)
                    {
                        var p = a + along * i / steps + across * k / steps;
                        // A face between two spots belongs to the inner one.
                        var inwards = p - Vector3.Clamp(p - middle, new(-Inside), new(Inside));
                        int spot = Math.Clamp((int)((inwards.X - this.low.X) / Grain), 0, width - 1) + width * Math.Clamp((int)((inwards.Z - this.low.Z) / Grain), 0, depth - 1);
                        // What nobody sees from below has no face there.
                        var (from, to) = spans.GetValueOrDefault(spot, (looksUp ? low.Y : p.Y, p.Y));
                        spans[spot] = (MathF.Min(from, p.Y), MathF.Max(to, p.Y));
                    }
            }
            Fill(spans, low.Y, high.Y);
            foreach (var (spot, span) in spans) (columns[spot] ??= []).Add(span);
        }
        for (int spot = 0; spot < heights.Length; spot++)
            foreach (var (low, high) in (columns[spot] ?? []).OrderBy(static span => span.Low))
                if (low - heights[spot] < Gap) heights[spot] = MathF.Max(heights[spot], high);
    }

    /// <summary>A tank is a wall and a lid, but nobody gets into it: what one shape has around a spot on all four sides is there, too.</summary>
    void Fill(Dictionary<int, (float Low, float High)> spans, float bottom, float top)
    {
        var (rows, columns) = (spans.Keys.GroupBy(spot => spot / width).ToDictionary(static row => row.Key, static row => (row.Min(), row.Max())),
            spans.Keys.GroupBy(spot => spot % width).ToDictionary(static column => column.Key, static column => (column.Min(), column.Max())));
        foreach (var (first, last) in rows.Values)
            for (int spot = first + 1; spot < last; spot++)
                if (columns.TryGetValue(spot % width, out var column) && spot > column.Item1 && spot < column.Item2) spans.TryAdd(spot, (bottom, top));
    }

    void Cut(Part part, int most)
    {
        (Part? One, Part? Other, float Air) best = (null, null, part.Air);
        void Try(Part? one, Part? other)
        {
            float air = (one?.Air ?? 0) + (other?.Air ?? 0);
            if (air < best.Air && !AreStairs(one, other)) best = (one, other, air);
        }
        if (most > 0 && part.Air > Little)
        {
            for (int x = part.Left + Slim; x <= part.Right - Slim; x++) Try(Fit(part.Left, part.Near, x, part.Far), Fit(x, part.Near, part.Right, part.Far));
            for (int z = part.Near + Slim; z <= part.Far - Slim; z++) Try(Fit(part.Left, part.Near, part.Right, z), Fit(part.Left, z, part.Right, part.Far));
        }
        if (part.Air - best.Air > Math.Clamp((part.Right - part.Left) * (part.Far - part.Near) * Grain * Grain * part.Top * Worth, Little, Much))
        {
            if (best.One is { } one) Cut(one, most - 1);
            if (best.Other is { } other) Cut(other, most - 1);
        }
        else Add(part);
    }

    /// <summary>Nobody walks up the back of a deck chair: what he can't step on is no stair.</summary>
    static bool AreStairs(Part? one, Part? other)
    {
        const float level = 0.1f, tall = 0.4f;              // metres
        return one is { } a && other is { } b && (a.Right == b.Left || a.Far == b.Near) && MathF.Abs(a.Top - b.Top) is > level and < tall;
    }

    /// <summary>What is round has corners of air, and what only juts out holds nobody up.</summary>
    void Add(Part part)
    {
        var (left, near, right, far, top, _) = part;
        bool IsAiry(int x0, int z0, int x1, int z1)
        {
            float filled = 0;
            for (int z = z0; z < z1; z++)
                for (int x = x0; x < x1; x++) filled += MathF.Min(heights[x + z * width], top);
            return filled < top * (x1 - x0) * (z1 - z0) / 2;
        }
        while (right - left > Slim && IsAiry(left, near, left + 1, far)) left++;
        while (right - left > Slim && IsAiry(right - 1, near, right, far)) right--;
        while (far - near > Slim && IsAiry(left, near, right, near + 1)) near++;
        while (far - near > Slim && IsAiry(left, far - 1, right, far)) far--;
        boxes.Add((new(low.X + left * Grain, 0, low.Z + near * Grain), new(MathF.Min(low.X + right * Grain, high.X), top, MathF.Min(low.Z + far * Grain, high.Z))));
    }

    /// <summary>The best single box for a part of the grid, or none if nothing is there.</summary>
    Part? Fit(int left, int near, int right, int far)
    {
        bool IsBare(int x0, int z0, int x1, int z1)
        {
            for (int z = z0; z < z1; z++)
                for (int x = x0; x < x1; x++)
                    if (heights[x + z * width] > Step) return false;
            return true;
        }
        while (left < right && IsBare(left, near, left + 1, far)) left++;
        while (left < right && IsBare(right - 1, near, right, far)) right--;
        while (near < far && IsBare(left, near, right, near + 1)) near++;
        while (near < far && IsBare(left, far - 1, right, far)) far--;
        if (left >= right || near >= far) return null;
        var tops = new float[(right - left) * (far - near)];
        for (int z = near, n = 0; z < far; z++)
            for (int x = left; x < right; x++) tops[n++] = heights[x + z * width];
        Array.Sort(tops);
        int bare = Array.FindIndex(tops, static height => height > Step);
        float top = tops[bare + (int)((tops.Length - bare) * Sunk / (Sunk + 1))], air = 0;
        foreach (float height in tops) air += height < top ? top - height : Sunk * (height - top);
        return new(left, near, right, far, top, air * Grain * Grain);
    }
}
