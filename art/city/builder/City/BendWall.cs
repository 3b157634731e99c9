namespace RooftopRedline.Art;

/// <summary>
/// Holds the bank in the shore road's bend. Whoever misses that slides along it; he used to run up the bank and take off from the corner of the side
/// street above.
/// </summary>
static class BendWall
{
    static readonly Vector2[] line =
    [
        new(-277.5f, 18.1f), new(-279.3f, 23), new(-281.3f, 27.9f), new(-283.5f, 32.6f), new(-285.9f, 37.3f), new(-288.4f, 41.9f), new(-291.1f, 46.4f),
        new(-292.6f, 48.8f),
    ];

    public static void Build(Site site)
    {
        const float piece = 2, around = 0.8f;           // metres
        for (int i = 1; i < line.Length; i++)
        {
            int count = (int)MathF.Round(Vector2.Distance(line[i - 1], line[i]) / piece);
            Vector3 Post(int n)
            {
                var p = Vector2.Lerp(line[i - 1], line[i], n / (float)count);
                return new(p.X, site.HeightAt(p), p.Y);
            }
            for (int n = 0; n < count; n++)
            {
                site.PutRail("balustrade", Post(n), Post(n + 1));
                site.Take(Vector2.Lerp(line[i - 1], line[i], (n + 0.5f) / count), around);
            }
        }
    }
}
