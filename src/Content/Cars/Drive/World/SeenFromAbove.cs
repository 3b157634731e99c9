namespace RooftopRedline.Content;

/// <summary>Draws the map of a place that has none: a look from high above, at noon, when the drive begins and whenever the map is opened.</summary>
sealed class SeenFromAbove(float[] bounds) : Component
{
    const int Pixels = 2048;
    const float High = 160;                 // metres
    const float Around = 2.2f;              // times as much as one can drive on: the map shows where it ends
    const float PutTogether = 0.15f;        // seconds, after the first look has told what has to be

    readonly Camera eye = new() { IsOn = false, Order = -10, Far = 400, Horizon = 400, Colour = Colour.FromHex(0x8CBAD2) };
    readonly Sky skyOutside = new();
    MiniMap map = null!;
    Quality usual = null!;
    bool wasOpen;

    protected override void Created()
    {
        var (west, south, east, north) = (bounds[0], bounds[1], bounds[2], bounds[3]);
        float side = MathF.Max(east - west, north - south);
        var middle = new Vector3((west + east) / 2, High, (south + north) / 2);
        map = Object.Get<MiniMap>();
        (map.FullMapOrthographicSize, map.MinOrthographicSize) = (side * 0.55f, side / 4);
        side *= Around;
        map.WorldSpace = new(middle.X - side / 2, middle.Z - side / 2, side, side);
        (eye.HalfHeight, eye.Target) = (side / 2, new CameraTexture("Map", Pixels, Pixels));
        (eye.Begins, eye.Ends) = (LightNoon, GoBack);
        map.Picture = eye.Target;
        World.Add(new SceneObject("Above", middle, new(90, 0, 0)) { eye });
        eye.DrawOnce();
        After(PutTogether, eye.DrawOnce);
    }

    protected override void Late()
    {
        if (map.IsFullScreen && !wasOpen) eye.DrawOnce();
        wasOpen = map.IsFullScreen;
    }

    void LightNoon()
    {
        var graphics = World.Graphics;
        usual = graphics.Quality;
        skyOutside.Blend(graphics.Sky, graphics.Sky, 0);
        graphics.Sky.Blend(Sky.Day, Sky.Day, 0);
        graphics.Quality = Quality.Medium with { SmallReach = 2 * High + 1000 };        // or small things would be left out from so far away
    }

    void GoBack()
    {
        World.Graphics.Quality = usual;
        World.Graphics.Sky.Blend(skyOutside, skyOutside, 0);
    }
}
