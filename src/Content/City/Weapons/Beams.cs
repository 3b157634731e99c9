/*
 * Makes the beams that laser weapons draw, in two colours and two widths, and picks one by the
 * kind of shot.
 */
namespace RooftopRedline.Content;

/// <summary>The light that lasers leave in the air.</summary>
static class Beams
{
    /// <summary>
    /// Must stay above the beams, which take these values while the static fields are being set.
    /// </summary>
    public static readonly Colour Cold = Colour.FromHex(0x12C4E8), Warm = Colour.FromHex(0xFF5A36);

    static readonly Template
        coldOne = Beam("ColdBeam", Cold, 0.1f), warmOne = Beam("WarmBeam", Warm, 0.1f),
        coldBroad = Beam("BroadColdBeam", Cold, 0.3f), warmBroad = Beam("BroadWarmBeam", Warm, 0.3f);

    /// <summary>
    /// Any kind but Laser gets the warm beam.
    /// </summary>
    public static Template Of(ShotSFXType kind) => kind == ShotSFXType.Laser ? coldOne : warmOne;
    public static Template OfMachine(ShotSFXType kind) => kind == ShotSFXType.Laser ? coldBroad : warmBroad;

    static Template Beam(string name, Colour colour, float width)
        => new(name, () => new(name) { new Line { Width = width, Colour = colour.Fade(0.9f), Heart = new(1, 1, 1) } });
}
