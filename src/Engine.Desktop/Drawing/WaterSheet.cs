namespace RooftopRedline.Engine.Desktop;

/// <summary>A surface of water on the card, sorted by squares: of all the water around a town one sees a little at a time, and mostly none.</summary>
sealed class WaterSheet
{
    readonly CardMesh mesh;
    readonly Heap.Section[] squares;
    readonly List<StillRun> seen = [];

    WaterSheet(Mesh surface)
    {
        using var heap = new Heap(surface.Corners.Length, surface.Triangles.Length);
        heap.Begin(Detail.Ground);
        foreach (ref readonly var corner in surface.Corners) heap.Add(corner);
        foreach (int corner in surface.Triangles) heap.AddTriangleCorner(corner);
        heap.Divide();
        (mesh, squares) = (new(heap.Corners, heap.Triangles, heap.TriangleCount), [.. heap.Sections]);
    }

    public static WaterSheet Of(Mesh surface) => (WaterSheet)(surface.OnCard ??= new WaterSheet(surface));

    /// <summary>False if none of it is in the picture.</summary>
    public bool Look(Sight sight, Matrix4x4 place)
    {
        seen.Clear();
        foreach (var square in squares)
            if (sight.Sees(square.Bounds.Under(place))) seen.Add(new(0, mesh, square.First, square.Count));
        return seen.Count > 0;
    }

    public void Draw(Tally tally) => StillRun.Draw(seen, tally);
}
