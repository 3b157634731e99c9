namespace RooftopRedline.Art;

/// <summary>Stone that keeps the lake above the canal's end, with a gap where it runs over.</summary>
public sealed class Dam
{
    const float Reach = 15.5f, Rim = 0.35f;             // metres from the middle of the canal's end, and above the lake
    const float Gap = 3.5f, Into = 8.5f;                // metres: half of its width, and as far from that middle it meets the canal
    const float Near = 27, Far = 42;                    // metres in which the ground around follows
    const float Inland = 9;                             // metres from the water: the plan's ground ends there
    const int Steps = 12;

    readonly Vector2 middle;
    readonly Raster terrain;
    readonly float level;

    /// <summary>The canal's end lies within.</summary>
    public readonly Vector2[] Outline;

    public Dam(CityPlan.WaterPlan water, Raster terrain)
    {
        (middle, this.terrain, level) = (CityPlan.Flat(water.Canal.Line)[^1], terrain, water.Lake.Level + Rim);
        Outline = [middle + new Vector2(-Reach, -4), .. Arc(-Reach, Reach), middle + new Vector2(Reach, -4)];
    }

    /// <summary>From west to east around the canal's end, between two distances from its middle.</summary>
    IEnumerable<Vector2> Arc(float from, float to)
    {
        var (start, end) = (MathF.Acos(from / Reach), MathF.Acos(to / Reach));
        for (var i = 0; i <= Steps; i++)
        {
            var (sin, cos) = MathF.SinCos(float.Lerp(start, end, i / (float)Steps));
            yield return middle + new Vector2(cos, sin) * Reach;
        }
    }

    /// <summary>The lake's shore goes around it, and through its gap to the canal.</summary>
    public Vector2[] Around(Vector2[] lake)
    {
        var shore = new List<Vector2>();
        for (var i = 0; i < lake.Length; i++)
        {
            shore.Add(lake[i]);
            var next = lake[(i + 1) % lake.Length];
            if (lake[i].X > middle.X - Reach || next.X < middle.X + Reach || lake[i].Y > middle.Y + Reach) continue;
            bool IsInLake(Vector2 p) => p.Y > float.Lerp(lake[i].Y, next.Y, (p.X - lake[i].X) / (next.X - lake[i].X));
            shore.AddRange(Arc(-Reach, -Gap).Where(IsInLake));
            shore.AddRange([middle + new Vector2(-Gap, Into), middle + new Vector2(Gap, Into)]);
            shore.AddRange(Arc(Gap, Reach).Where(IsInLake));
        }
        return [.. shore];
    }

    /// <summary>How much of the ground there follows it, from 0 to 1, and how high that is.</summary>
    public (float Share, float Height) At(Vector2 p)
    {
        var away = Vector2.Distance(p, middle);
        if (away > Far) return default;
        var aside = p.Y > middle.Y ? p - middle : new Vector2(p.X - middle.X, 0);
        return (Lines.Smooth(Far, Near, away), Math.Max(level, terrain.At(p + Vector2.Normalize(aside) * Inland)));
    }
}
