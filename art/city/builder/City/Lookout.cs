/*
 * Builds a level paved terrace from one outline, whose first sides drop to the foot of the slope
 * and get masonry, a solid box and a rail. Benches and a telescope are then placed, both to see
 * and to bump into, and circles of ground are taken. Adjoins tests points against the same
 * outline, so moving a corner moves floor, walls and that test together.
 */
namespace RooftopRedline.Art;

/// <summary>Where the promenade ends, high above the beach's corner: a terrace behind a wall that holds the slope.</summary>
static class Lookout
{
    const float Top = 12.2f, Foot = 0;                      // metres
    /// <summary>Its open sides first; the rest lies in the slope.</summary>
    static readonly Vector2[] outline =
    [
        new(-325.4f, 44.6f), new(-331.2f, 48.2f), new(-336.5f, 54.5f), new(-338.5f, 60), new(-334.5f, 65), new(-329, 62.5f), new(-322.5f, 50.5f),
    ];
    static readonly (string Piece, float X, float Z, float Facing)[] things =
        [("bench", -332.5f, 55, 225), ("telescope", -334.6f, 54.6f, 225), ("bench", -335.2f, 60, 262)];
    static readonly (float X, float Z, float Radius)[] taken = [(-330, 53, 4.5f), (-334, 58.5f, 4.8f), (-328, 57, 4), (-326, 50, 3)];
    /// <summary>
    /// Counts from the outline's first corner, so a corner put in among the first five shifts which
    /// sides get a wall.
    /// </summary>
    const int OpenSides = 4;

    public static void Build(Site site)
    {
        const float thick = 0.4f, rail = 0.25f;             // metres
        site.AddGround([.. outline.Select(At)], [.. outline.Select(static _ => byte.MaxValue)], Paint.Of(Surface.Paved, default, default),
            Surface.Paved, Paint.PatternOf(Surface.Paved));
        for (int side = 0; side < OpenSides; side++)
        {
            var (from, to) = (outline[side], outline[side + 1]);
            float length = Vector2.Distance(from, to);
            var inwards = Lines.Right((to - from) / length);
            site.AddMasonry(to, from, Foot, Top, Surface.Paved);
            // The box hangs from the terrace's height: Foot - Top reaches 12.2 m down, and its
            // upper face stays 5 cm below the floor.
            site.AddBox(At((from + to) / 2), Seafront.Facing(-inwards), new(-length / 2, Foot - Top, -thick), new(length / 2, -0.05f, 0));
            // The first side is 6.83 m long and gets 3 pieces of 2.28 m; one of 1 m or less would
            // get none.
            int count = (int)MathF.Round(length / 2);
            Vector3 Post(int i) => At(Vector2.Lerp(from, to, i / (float)count) + inwards * rail);
            for (int i = 0; i < count; i++) site.PutRail("rail", Post(i), Post(i + 1));
        }
        foreach (var (piece, x, z, facing) in things)
        {
            site.Put(piece, At(new(x, z)), facing, Detail.Full);
            site.Solid(piece, At(new(x, z)), facing);
        }
        foreach (var (x, z, radius) in taken) site.Take(new(x, z), radius);
    }

    /// <summary>One walks on to it from the promenade.</summary>
    public static bool Adjoins(Vector2 p) => p.Y > outline[0].Y + 0.5f && Lines.ToShape(p, outline) < 0.8f;

    static Vector3 At(Vector2 p) => new(p.X, Top, p.Y);
}
