namespace RooftopRedline.Engine;

/// <summary>
/// Makes a twin for the distance out of any moving mesh: corners that lie close together become one, and faces that lose a side go. Only those
/// of one part, material and colour meet, so that a shirt keeps its edge and a wheel still turns.
/// </summary>
static class Simplifier
{
    public static Mesh Simplify(Mesh mesh, float cell)
    {
        var places = new Dictionary<(int X, int Y, int Z, byte Part, byte Material, int Colour), int>();
        var (corners, sums, normals) = (new List<Corner>(), new List<Vector4>(), new List<Vector3>());
        var old = mesh.Corners;
        var order = mesh.Triangles;
        int[] now = new int[old.Length];
        for (int i = 0; i < now.Length; i++)
        {
            ref readonly var corner = ref old[i];
            var at = corner.Position / cell;
            var key = ((int)MathF.Floor(at.X), (int)MathF.Floor(at.Y), (int)MathF.Floor(at.Z), corner.Parts.First, corner.Material,
                corner.R << 16 | corner.G << 8 | corner.B);
            if (!places.TryGetValue(key, out int place))
            {
                places.Add(key, place = corners.Count);
                corners.Add(corner);
                sums.Add(default);
                normals.Add(default);
            }
            (now[i], sums[place], normals[place]) = (place, sums[place] + new Vector4(corner.Position, 1), normals[place] + corner.Normal);
        }
        for (int i = 0; i < corners.Count; i++)
            corners[i] = corners[i] with { Position = sums[i].AsVector3() / sums[i].W, Normal = normals[i].Normalized };

        var known = new HashSet<(int, int, int)>();
        var triangles = new List<int>();
        int solid = 0;
        for (int i = 0; i < order.Length; i += 3)
        {
            var (a, b, c) = (now[order[i]], now[order[i + 1]], now[order[i + 2]]);
            if (a != b && b != c && c != a && known.Add(a < b && a < c ? (a, b, c) : b < c ? (b, c, a) : (c, a, b))) triangles.AddRange([a, b, c]);
            if (i < mesh.SolidCount) solid = triangles.Count;
        }
        return new(mesh.Name, corners.ToArray(), triangles.ToArray(), solid, mesh.Materials, mesh.Parts, mesh.IsSkinned);
    }
}
