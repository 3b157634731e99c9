namespace RooftopRedline.Content;

/// <summary>Land that was made in a few plain colours looks like what they stand for: lawn, dirt, slabs, worn asphalt.</summary>
static class GroundCover
{
    static readonly Dictionary<Colour, GroundPattern> covers = new()
    {
        [Colour.FromHex(0x7FA650)] = GroundPattern.Grass, [Colour.FromHex(0x5F8742)] = GroundPattern.Grass,
        [Colour.FromHex(0xD9C29C)] = GroundPattern.Sand, [Colour.FromHex(0xC49A6C)] = GroundPattern.Sand,
        [Colour.FromHex(0x4A4D52)] = GroundPattern.Asphalt, [Colour.FromHex(0x5E6166)] = GroundPattern.Asphalt,
        [Colour.FromHex(0x9A9A97)] = GroundPattern.LargeSlabs, [Colour.FromHex(0xB4B1AA)] = GroundPattern.LargeSlabs,
    };

    /// <summary>Ground throws no shadow, so that it is drawn as ground.</summary>
    public static StillModel On(string model)
        => new(World.Current.Assets.Get<Mesh>(model).Covered(static colour => covers.GetValueOrDefault(colour))) { CastsShadow = false };
}
