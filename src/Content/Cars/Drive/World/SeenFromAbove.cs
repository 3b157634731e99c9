namespace RooftopRedline.Content;

/// <summary>Draws the map of a place that has none: when the drive begins, and whenever the map is opened.</summary>
/// <param name="around">The land beyond its bounds, which one sees only from there: what stands on the horizon would be rings around it. None in the sea.</param>
sealed class SeenFromAbove(float[] bounds, Colour? around = null) : Component
{
    const int Pixels = 2048;
    const float Sea = 2.2f, Land = 1.2f;    // times as much as one can drive on: the map shows where it ends
    const float PutTogether = 0.15f;        // seconds, after the first look has told what has to be

    Camera eye = null!;
    MiniMap map = null!;
    bool wasOpen;

    protected override void Created()
    {
        var (west, south, east, north) = (bounds[0], bounds[1], bounds[2], bounds[3]);
        float side = MathF.Max(east - west, north - south);
        var middle = new Vector3((west + east) / 2, MapEye.High, (south + north) / 2);
        map = Object.Get<MiniMap>();
        (map.FullMapOrthographicSize, map.MinOrthographicSize) = (side * 0.55f, side / 4);
        if (around is { } colour) World.Add(new SceneObject("Around", middle with { Y = 0 }) { Frame(colour, side / 2) });
        side *= around == null ? Sea : Land;
        map.WorldSpace = new(middle.X - side / 2, middle.Z - side / 2, side, side);
        var picture = new CameraTexture("Map", Pixels, Pixels);
        (eye, map.Picture) = (MapEye.Build(picture, side / 2), picture);
        World.Add(new SceneObject("Above", middle, new(90, 0, 0)) { eye });
        eye.DrawOnce();
        After(PutTogether, eye.DrawOnce);
    }

    /// <summary>Squares above everything that stands there, small ones, since the haze is mixed at their corners. From below they can't be seen.</summary>
    static MovingModel Frame(Colour colour, float half)
    {
        float piece = half * (Land - 1);
        int inner = (int)MathF.Round(half / piece);
        var mesh = new MeshBuilder("Around", World.Current.Graphics.Materials) { Colour = colour };
        for (int x = -inner - 1; x <= inner; x++)
            for (int z = -inner - 1; z <= inner; z++)
                if (x == -inner - 1 || x == inner || z == -inner - 1 || z == inner) mesh.Face([At(x, z), At(x, z + 1), At(x + 1, z + 1), At(x + 1, z)]);
        return new(mesh.Finish()) { CastsShadow = false };

        Vector3 At(int x, int z) => new(x * piece, MapEye.High - 10, z * piece);
    }

    protected override void Late()
    {
        if (map.IsFullScreen && !wasOpen) eye.DrawOnce();
        wasOpen = map.IsFullScreen;
    }
}
