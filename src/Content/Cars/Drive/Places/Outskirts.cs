/*
 * Builds a scene from a map's place file: land, small details, lamps, lanes, sea, border, the
 * common stage and the depths. The pieces are sorted before anything is yielded, so the
 * DetailAreas are complete when they go to DriveStage.Build. The border holds cars within the
 * bounds, and LostCars takes back those that sink too deep.
 */
namespace RooftopRedline.Content;

/// <summary>A map that is one piece of land with everything on it: the harbour by night, the valley of the windmill.</summary>
static class Outskirts
{
    const float Shallow = 0.7f;             // metres of water: a ford can be driven through
    const float Deep = 40, BorderHeight = 200, BorderThick = 10;

    public static IEnumerable<SceneObject> Build(DriveMap map)
    {
        var place = DrivePlace.Read(map.Folder);
        var land = new SceneObject("Land");
        var details = new DetailAreas();
        foreach (var piece in place.Pieces)
            if (DetailAreas.IsSmall(piece)) details.Add(piece);
            else land.Add(CourseKit.Build(piece));
        if (place.Far is { } far) land.Add(new SceneObject("Hills") { new StillModel("Courses/" + far) { IsFar = true } });
        yield return land;
        yield return new("Lamps") { new LampHum(place.Pieces.Where(static piece => piece.Piece.EndsWith("lamp", StringComparison.Ordinal)).Select(static piece => piece.At)) };
        yield return new("Lanes") { StreetLines.OfTrials(map), new TrialRoads(map) };
        yield return details.Parent;
        // Without water the depths still begin at -10 - 0.7 = -10.7 m, for whatever falls below
        // the land.
        float level = place.Water?.Level ?? -10;
        if (place.Water is { } sea)
            yield return new("Sea", layer: Layers.Water) { new Water(World.Current.Assets.Get<Mesh>("Courses/" + sea.Surface)) };      // it lies at its level
        yield return Border(place.Bounds);
        if (map == DriveMap.Port) yield return ClosedRoads.Back(new(0, 2.4f, 177));
        foreach (var part in DriveStage.Build(map, place, details)) yield return part;
        // Twice the border's thickness puts the sides of the depths past its outer faces: bounds
        // of -200, -150, 250 and 180 give 250 + 20 = 270 m to either side of the origin.
        float reach = place.Bounds.Max(MathF.Abs) + 2 * BorderThick;
        yield return LostCars.Build(place, [new(new(-reach, -Deep, -reach), new(reach, level - Shallow, reach))]);
    }

    /// <summary>Nobody sees it, and nobody gets through.</summary>
    static SceneObject Border(float[] bounds)
    {
        // The file must give all four in this order; the empty default of DrivePlace.Bounds fails
        // here.
        var (west, south, east, north) = (bounds[0], bounds[1], bounds[2], bounds[3]);
        var border = new SceneObject("Border", layer: Layers.Places);
        // Half a thickness outwards, so that the inner face of the wall lies on the bound itself.
        foreach (float x in (float[])[west - BorderThick / 2, east + BorderThick / 2])
            Add(new(x, 0, (south + north) / 2), new(BorderThick, 0, north - south));
        foreach (float z in (float[])[south - BorderThick / 2, north + BorderThick / 2])
            Add(new((west + east) / 2, 0, z), new(east - west, 0, BorderThick));
        return border;

        void Add(Vector3 middle, Vector3 size) => border.Add(new BoxCollider(size.X, BorderHeight, size.Z) { Centre = middle, Friction = 0 });
    }
}
