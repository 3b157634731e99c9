namespace RooftopRedline.Engine;

/// <summary>
/// Closes from below what stands on something and is open there as long as nobody sees it: a crate that lies on its side has a bottom.
/// </summary>
static class Underside
{
    const float Fineness = 1000;            // places that are a millimetre apart are one
    const float Level = 0.01f;              // metres between the ends of an edge that lies flat, and up to the wall that stands on it

    public static Mesh Close(Mesh open)
    {
        var corners = open.Corners;
        var rims = FindRims(corners, open.Triangles[..open.SolidCount]);
        var (floor, triangles) = (new List<Corner>(), new List<int>());
        while (rims.Count > 0)
        {
            var start = rims.First().Key;
            int first = floor.Count;
            var at = start;
            for (; rims.Remove(at, out var edge); at = edge.End) floor.Add(corners[edge.Corner] with { Normal = -Vector3.UnitY });
            if (at != start) floor.RemoveRange(first, floor.Count - first);             // no way round: a leaf, or a sheet of cloth
            for (int i = first + 2; i < floor.Count; i++) triangles.AddRange([corners.Length + first, corners.Length + i, corners.Length + i - 1]);
        }
        return open.With(floor, triangles);
    }

    /// <summary>Edges at which a wall ends below and nothing goes on, each by the place at which it begins.</summary>
    static Dictionary<(int, int, int), (int Corner, (int, int, int) End)> FindRims(ReadOnlySpan<Corner> corners, ReadOnlySpan<int> walls)
    {
        var joined = new HashSet<((int, int, int), (int, int, int))>();
        for (int i = 0; i < walls.Length; i++) joined.Add((PlaceOf(corners[walls[i]]), PlaceOf(corners[walls[Next(i)]])));
        var rims = new Dictionary<(int, int, int), (int, (int, int, int))>();
        for (int i = 0; i < walls.Length; i++)
        {
            var (from, to, third) = (corners[walls[i]], corners[walls[Next(i)]], corners[walls[Next(Next(i))]]);
            bool isFoot = MathF.Abs(from.Position.Y - to.Position.Y) < Level && third.Position.Y > from.Position.Y + Level;
            if (isFoot && !joined.Contains((PlaceOf(to), PlaceOf(from)))) rims.TryAdd(PlaceOf(from), (walls[i], PlaceOf(to)));
        }
        return rims;
    }

    /// <summary>The next corner of the same triangle.</summary>
    static int Next(int corner) => corner % 3 == 2 ? corner - 2 : corner + 1;

    static (int, int, int) PlaceOf(in Corner corner)
    {
        var place = corner.Position * Fineness;
        return ((int)MathF.Round(place.X), (int)MathF.Round(place.Y), (int)MathF.Round(place.Z));
    }
}
