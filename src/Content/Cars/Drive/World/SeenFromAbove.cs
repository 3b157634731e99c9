namespace RooftopRedline.Content;

/// <summary>Draws the map of a place that has none: when the drive begins, and whenever the map is opened.</summary>
sealed class SeenFromAbove(float[] bounds) : Component
{
    const int Pixels = 2048;
    const float Around = 2.2f;              // times as much as one can drive on: the map shows where it ends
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
        side *= Around;
        map.WorldSpace = new(middle.X - side / 2, middle.Z - side / 2, side, side);
        var picture = new CameraTexture("Map", Pixels, Pixels);
        (eye, map.Picture) = (MapEye.Build(picture, side / 2), picture);
        World.Add(new SceneObject("Above", middle, new(90, 0, 0)) { eye });
        eye.DrawOnce();
        After(PutTogether, eye.DrawOnce);
    }

    protected override void Late()
    {
        if (map.IsFullScreen && !wasOpen) eye.DrawOnce();
        wasOpen = map.IsFullScreen;
    }
}
