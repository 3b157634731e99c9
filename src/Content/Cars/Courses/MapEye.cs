namespace RooftopRedline.Content;

/// <summary>Draws land as a map shows it: from high above, at noon. It is off, and draws when it is asked to.</summary>
static class MapEye
{
    public const float High = 160;          // metres

    /// <param name="half">Metres from the middle to the upper edge.</param>
    public static Camera Build(CameraTexture picture, float half)
    {
        var graphics = World.Current.Graphics;
        var noon = new OwnLight(graphics, Sky.Day);
        Quality usual = null!;
        return new Camera
        {
            IsOn = false, Order = -10, Far = 400, Horizon = 400, Colour = Colour.FromHex(0x8CBAD2), Target = picture, HalfHeight = half,
            Begins = () =>
            {
                usual = graphics.Quality;
                noon.Begin();
                graphics.Quality = Quality.Medium with { SmallReach = 2 * High + 1000 };        // or small things would be left out from so far away
            },
            Ends = () =>
            {
                graphics.Quality = usual;
                noon.End();
            },
        };
    }
}
