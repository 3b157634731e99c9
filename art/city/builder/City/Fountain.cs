namespace RooftopRedline.Art;

/// <summary>A basin to wade through, with real water in it and in the bowl above.</summary>
public static class Fountain
{
    const float Rim = 4.2f, Thick = 0.5f, High = 0.55f, Surface = 0.4f;      // metres; those of the model
    const float Bowl = 1.9f, BowlFoot = 1.55f, BowlTop = 2.17f, BowlSurface = 2.06f, Post = 0.52f;

    public static void Stand(Site site, Vector2 at)
    {
        if (!site.Stand("fountain", at, 0, Rim + 0.1f, Detail.Large, solid: false)) return;
        var foot = new Vector3(at.X, site.HeightAt(at), at.Y);
        float side = Rim * MathF.Tan(MathF.PI / 8);
        for (int i = 0; i < 8; i++) site.AddBox(foot, i * 45, new(-side, -1, Rim - Thick), new(side, High, Rim), isHouse: false);
        for (int turn = 0; turn < 90; turn += 45)
        {
            site.AddBox(foot, turn, new(-Post, 0, -Post), new(Post, BowlFoot, Post), isHouse: false);
            site.AddBox(foot, turn, new(-Bowl * 0.75f, BowlFoot + 0.15f, -Bowl * 0.75f), new(Bowl * 0.75f, BowlTop, Bowl * 0.75f), isHouse: false);
        }
        // Where the jets come down it is as white as on a shallow beach.
        Fill(site, foot + Vector3.UnitY * Surface, (0.2f, 0.9f), (2.1f, 0.9f), (2.55f, 0.1f), (2.9f, 0.9f), (Rim - Thick + 0.05f, 0.8f));
        Fill(site, foot + Vector3.UnitY * BowlSurface, (0.1f, 0.1f), (0.5f, 0.9f), (Bowl - 0.18f, 0.8f));
    }

    /// <param name="rings">How far out, and how deep the water is there.</param>
    static void Fill(Site site, Vector3 middle, params ReadOnlySpan<(float Radius, float Depth)> rings)
    {
        const int sides = 24;
        for (int ring = 1; ring < rings.Length; ring++)
            for (int i = 0; i < sides; i++)
                site.Basins.Add([At(rings[ring - 1], i), At(rings[ring], i), At(rings[ring], i + 1), At(rings[ring - 1], i + 1)]);

        Corner At((float Radius, float Depth) ring, int side)
        {
            var (sin, cos) = MathF.SinCos(side * MathF.Tau / sides);
            return new()
            {
                Position = middle + new Vector3(sin, 0, cos) * ring.Radius, Normal = Vector3.UnitY, R = (byte)(ring.Depth * 20), G = 8,
            };
        }
    }
}
