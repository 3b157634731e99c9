namespace RooftopRedline.Content;

/// <summary>
/// The terrace on the round tower, its railing and the room in its middle. The city's file has only the tower's shaft: whoever had climbed it
/// walked on into the air.
/// </summary>
static class SpireCrown
{
    const int Sides = 24;

    static readonly Vector3 place = new(200, 95.33f, -40);          // the middle of the terrace

    /// <summary>Metres from the middle and above the terrace. Faces are solid from one side only, so climbers come up through the floor.</summary>
    static readonly (float Radius, float Height)[] outline = [(11, 1.1f), (11, 0), (5.2f, 0), (5.2f, 3.6f), (2.4f, 6.2f), (0.1f, 24)];

    public static SceneObject Build()
    {
        var corners = new List<Vector3>();
        for (int i = 1; i < outline.Length; i++)
            for (int side = 0; side < Sides; side++)
            {
                Vector3 a = At(outline[i - 1], side), b = At(outline[i - 1], side + 1), c = At(outline[i], side + 1), d = At(outline[i], side);
                corners.AddRange([a, b, c, a, c, d]);
            }
        return new("Spire crown", place, layer: Layers.SimpleStaticObject)
        {
            new MeshCollider([.. corners], [.. Enumerable.Range(0, corners.Count)]),
            new SmoothWalls(),
        };
    }

    static Vector3 At((float Radius, float Height) point, int side)
        => Vector3.Transform(new(point.Radius, point.Height, 0), Rotations.About(Vector3.UnitY, side * 360f / Sides));
}
