namespace RooftopRedline.Content;

/// <summary>Small things of a map, gathered by the ground they stand on. They are there only while the car is near.</summary>
sealed class DetailAreas
{
    const float Side = 64, SeenFrom = 80, High = 120;       // metres
    const float Largest = 2;                                // metres of what counts as small

    public readonly SceneObject Parent = new("Details");
    public readonly List<SceneObject> All = [];

    readonly Dictionary<(int, int), SceneObject> details = [];

    public static bool IsSmall(PlacedPiece placed)
        => CourseKit.Find(placed.Piece) is { } piece && Vector3.Clamp(piece.High - piece.Low, default, new(Largest)) == piece.High - piece.Low;

    public void Add(PlacedPiece placed)
    {
        var cell = ((int)MathF.Floor(placed.At.X / Side), (int)MathF.Floor(placed.At.Z / Side));
        if (!details.TryGetValue(cell, out var here)) details[cell] = here = Open(cell);
        here.Add(CourseKit.Build(placed));
    }

    SceneObject Open((int X, int Z) cell)
    {
        var here = new SceneObject("Small things");
        var middle = new Vector3((cell.X + 0.5f) * Side, 0, (cell.Z + 0.5f) * Side);
        var area = new SceneObject($"Area {cell.X} {cell.Z}", layer: Layers.Places, tag: "detailArea")
        {
            new BoxCollider(Side + 2 * SeenFrom, High, Side + 2 * SeenFrom) { IsTrigger = true, Centre = middle }, here,
        };
        All.Add(area);
        Parent.Add(area);
        return here;
    }
}
