namespace RooftopRedline.Art;

/// <summary>The closed shapes that a model is joined from: each block, drum and ball by itself.</summary>
public static class Shapes
{
    const float Grain = 1000;                   // corners closer than a millimetre are one

    public static List<(Vector3 Low, Vector3 High)> Of(Mesh mesh)
        => [.. from corners in Faces(mesh) select (corners.Aggregate(Vector3.Min), corners.Aggregate(Vector3.Max))];

    /// <summary>Three corners for each face of a shape.</summary>
    public static List<Vector3[]> Faces(Mesh mesh)
    {
        var places = new Dictionary<Vector3, int>();
        var owners = new List<int>();
        int Owner(int place) => owners[place] == place ? place : owners[place] = Owner(owners[place]);
        int PlaceOf(int corner)
        {
            var at = mesh.Corners[corner].Position * Grain;
            var key = new Vector3(MathF.Round(at.X), MathF.Round(at.Y), MathF.Round(at.Z));
            if (places.TryGetValue(key, out int known)) return Owner(known);
            owners.Add(owners.Count);
            return places[key] = owners.Count - 1;
        }

        for (int i = 0; i < mesh.Triangles.Length; i += 3)
        {
            int first = PlaceOf(mesh.Triangles[i]);
            owners[PlaceOf(mesh.Triangles[i + 1])] = first;
            owners[PlaceOf(mesh.Triangles[i + 2])] = first;
        }
        return [.. from face in mesh.Triangles.ToArray().Chunk(3)
                   group face by PlaceOf(face[0]) into shape
                   select shape.SelectMany(static face => face).Select(corner => mesh.Corners[corner].Position).ToArray()];
    }
}
