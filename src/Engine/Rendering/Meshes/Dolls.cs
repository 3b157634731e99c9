/*
 * Builds a box figure from a skinned mesh in two passes. Make first sums up, for each part, how
 * much surface each look covers, and finds which way the faces wind. Then BoundsOf measures each
 * part in its own space, and AddBox carries that box back into the mesh's space, adding to the
 * lists of corners and triangles that Make turns into the new mesh.
 */
namespace RooftopRedline.Engine;

/// <summary>
/// Makes people out of boxes, one for each bone in the colour that covers most of it: enough where they are some twenty pixels high.
/// </summary>
static class Dolls
{
    const float Smallest = 0.13f;           // metres; nobody sees fingers and toes from there
    const float Slim = 0.9f;                // of what the box holds: limbs are round

    public static Mesh Make(Mesh mesh)
    {
        var looks = new Dictionary<(byte Material, int Colour), (float Area, Corner Corner)>[mesh.Parts.Length];
        float turn = 0;                     // which way round faces are seen from outside
        for (int i = 0; i < mesh.SolidCount; i += 3)
        {
            var (a, b, c) = (mesh.Corners[mesh.Triangles[i]], mesh.Corners[mesh.Triangles[i + 1]], mesh.Corners[mesh.Triangles[i + 2]]);
            var across = Vector3.Cross(b.Position - a.Position, c.Position - a.Position);
            // Only the sign of the sum counts: above 0, the cross product points the same way as
            // the normals.
            turn += Vector3.Dot(across, a.Normal);
            var (known, key) = (looks[a.Parts.First] ??= [], (a.Material, a.R << 16 | a.G << 8 | a.B));
            // This is twice the area, which does no harm, as it is only compared.
            known[key] = (known.GetValueOrDefault(key).Area + across.Length(), a);
        }
        var (corners, triangles) = (new List<Corner>(), new List<int>());
        for (int part = 0; part < looks.Length; part++)
        {
            if (looks[part] is not { } known) continue;
            var box = BoundsOf(mesh, part);
            // The longest side decides: 0.05 by 0.05 by 0.4 stays, 0.1 by 0.1 by 0.12 goes.
            if (MathF.Max(box.Size.X, MathF.Max(box.Size.Y, box.Size.Z)) < Smallest) continue;
            Matrix4x4.Invert(mesh.Parts[part].ToPart, out var back);
            var look = known.Values.MaxBy(static look => look.Area).Corner;
            // The whole weight lies on one part, so the box moves stiffly with it.
            AddBox(box, back, look with { Parts = new((byte)part, 0, 0, 0), Shares = new(255, 0, 0, 0) });
        }
        return new(mesh.Name, corners.ToArray(), triangles.ToArray(), triangles.Count, mesh.Materials, mesh.Parts, isSkinned: true);

        void AddBox(Box box, Matrix4x4 back, Corner look)
        {
            var (first, middle) = (corners.Count, Vector3.Transform(box.Centre, back));
            for (int i = 0; i < 8; i++)
            {
                // The bits of i choose the sides: 5 gives (0.5, -0.5, 0.5).
                var corner = new Vector3(i & 1, i >> 1 & 1, i >> 2) - new Vector3(0.5f);
                var place = Vector3.Transform(box.Centre + corner * box.Size * Slim, back);
                corners.Add(look with { Position = place, Normal = (place - middle).Normalized });
            }
            // Each four go round one side, so a and c lie opposite each other.
            foreach (var (a, b, c, d) in ((int, int, int, int)[])[(0, 1, 3, 2), (4, 5, 7, 6), (0, 1, 5, 4), (2, 3, 7, 6), (0, 2, 6, 4), (1, 3, 7, 5)])
            {
                var (p, q, r) = (corners[first + a].Position, corners[first + b].Position, corners[first + c].Position);
                // p + r is twice the side's centre, so the last vector points outwards wherever
                // the box lies.
                bool isOut = Vector3.Dot(Vector3.Cross(q - p, r - p), p + r - middle * 2) * turn > 0;
                foreach (int corner in isOut ? (int[])[a, b, c, a, c, d] : [a, c, b, a, d, c]) triangles.Add(first + corner);
            }
        }
    }

    /// <summary>Seen from the bone, along which limbs are thin.</summary>
    static Box BoundsOf(Mesh mesh, int part)
    {
        var (low, high) = (new Vector3(float.MaxValue), new Vector3(float.MinValue));
        foreach (ref readonly var corner in mesh.Corners)
        {
            // Corners count for their first part alone, as in Make.
            if (corner.Parts.First != part) continue;
            var place = Vector3.Transform(corner.Position, mesh.Parts[part].ToPart);
            (low, high) = (Vector3.Min(low, place), Vector3.Max(high, place));
        }
        return new(low, high);
    }
}
