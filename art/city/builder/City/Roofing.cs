namespace RooftopRedline.Art;

/// <summary>Tells the picture which faces are tiles, felt or sheets of metal: it draws them without a triangle.</summary>
static class Roofing
{
    const float Lean = 0.01f;                       // of flat roofs, so that their seams know how the house is turned
    const float Flat = 0.999f, Gentle = 0.85f;      // upwards share of a face's direction
    const float Aside = 0.01f;                      // a hall's slopes lean along its front, its vents everywhere

    public static Mesh Cover(Mesh piece)
    {
        bool isHall = Is("hall_"), isSloping = isHall || Is("roof_tiled_");
        if (!isSloping && !Is("roof_flat") && !Is("roof_tower_")) return piece;
        var corners = new Dictionary<Corner, int>();
        int[] triangles = piece.Triangles.ToArray();
        for (int i = 0; i < triangles.Length; i += 3)
        {
            Corner a = piece.Corners[triangles[i]], b = piece.Corners[triangles[i + 1]], c = piece.Corners[triangles[i + 2]];
            var normal = Vector3.Normalize(Vector3.Cross(b.Position - a.Position, c.Position - a.Position));
            bool isFlat = normal.Y > Flat;
            bool isCovered = normal.Y > Gentle && isFlat != isSloping && (isHall ? MathF.Abs(normal.Z) < Aside : piece.Materials[a.Material].Name == "own_roof");
            if (isFlat) normal = Vector3.Normalize(new(0, 1, Lean));
            for (int k = i; k < i + 3; k++)
            {
                var corner = piece.Corners[triangles[k]];
                // Each slope has corners of its own: a ridge is an edge, and the tiles on either side run down their own way.
                if (isCovered) (corner.Normal, corner.Pattern) = (normal, isHall ? GroundPattern.Sheets : isFlat ? GroundPattern.Felt : GroundPattern.Tiles);
                corners.TryAdd(corner, corners.Count);
                triangles[k] = corners[corner];
            }
        }
        return new(piece.Name, corners.Keys.ToArray(), triangles, piece.SolidCount, piece.Materials, piece.Parts, isSkinned: false);

        bool Is(string kind) => piece.Name.StartsWith(kind, StringComparison.Ordinal);
    }
}
