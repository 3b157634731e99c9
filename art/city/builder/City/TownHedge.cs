namespace RooftopRedline.Art;

/// <summary>Where the town ends on land, a hedge says so before anybody runs against nothing.</summary>
static class TownHedge
{
    const float Line = CityMap.Side * CityMap.CellSize / 2 - 7;        // metres from the middle; one gets to a metre before it
    const float Step = 3;                                               // metres: the length of a piece
    const float Tall = 1.5f;                                            // times its own height
    const float Shore = 0.4f;                                           // metres above the sea

    public static void Build(Site site)
    {
        for (float s = -Line; s < Line; s += Step)
        {
            Grow(site, new(Line, s), new(Line, s + Step));
            Grow(site, new(s + Step, Line), new(s, Line));
        }
    }

    static void Grow(Site site, Vector2 from, Vector2 to)
    {
        var (start, end, middle) = (site.HeightAt(from), site.HeightAt(to), (from + to) / 2);
        if (MathF.Min(start, end) < Shore || site.InPlot(middle, 1)) return;
        site.Put("hedge", new(middle.X, (start + end) / 2, middle.Y), Seafront.Facing(Lines.Right(to - from)), Detail.Fine,
            scale: new(1, Tall, 1), slope: (start - end) / Step);
    }
}
