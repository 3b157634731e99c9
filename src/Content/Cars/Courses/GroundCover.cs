namespace RooftopRedline.Content;

/// <summary>Land that was made in plain colours looks like what they stand for: lawn, fields, dirt, slabs, worn asphalt.</summary>
static class GroundCover
{
    /// <summary>A race track is mended whole, so its own shades of grey are none of these.</summary>
    static readonly Dictionary<Colour, GroundPattern> streets = new()
    {
        [Colour.FromHex(0x4A4D52)] = GroundPattern.Asphalt, [Colour.FromHex(0x5E6166)] = GroundPattern.Asphalt,
        [Colour.FromHex(0x9A9A97)] = GroundPattern.LargeSlabs, [Colour.FromHex(0xB4B1AA)] = GroundPattern.LargeSlabs,
    };

    /// <summary>Ground throws no shadow, so that it is drawn as ground.</summary>
    public static StillModel On(string model) => new(World.Current.Assets.Get<Mesh>(model).Covered(Find)) { CastsShadow = false };

    internal static GroundPattern Find(Colour colour)
    {
        bool isGreen = colour.G > colour.R && colour.G > colour.B * 1.2f;
        bool isDirt = colour.R > 0.5f && colour.R > colour.B * 1.15f && colour.G > colour.R * 0.65f;
        bool isTar = MathF.Max(colour.R, colour.B) < 0.45f && MathF.Abs(colour.R - colour.B) < 0.08f;
        bool isWheat = colour.G > colour.R * 0.75f && colour.B > colour.R * 0.28f && colour.B < colour.R * 0.45f;
        bool isLavender = colour.R > 0.5f && colour.B > colour.R && colour.G < colour.R * 0.92f;
        return isGreen ? GroundPattern.Grass : isWheat || isLavender ? GroundPattern.Crops : isDirt ? GroundPattern.Sand : streets.GetValueOrDefault(colour, isTar ? GroundPattern.Track : GroundPattern.None);
    }
}
