/*
 * Four templates for laser light, in two colours and two widths, chosen by the kind of shot.
 */
namespace RooftopRedline.Content;

/// <summary>The light that lasers leave in the air.</summary>
static class Beams
{
    /// <summary>
    /// Must stay above the templates: static fields are set in the order they are written, and Beam
    /// takes the colours by then.
    /// </summary>
    static readonly Colour cold = Colour.FromHex(0x9FD0E6), warm = Colour.FromHex(0xFFB02E);

    static readonly Template
        coldOne = Beam("ColdBeam", cold, 0.05f), warmOne = Beam("WarmBeam", warm, 0.05f),
        coldBroad = Beam("BroadColdBeam", cold, 0.09f), warmBroad = Beam("BroadWarmBeam", warm, 0.09f);

    /// <summary>
    /// Whatever isn't Laser gets the warm beam.
    /// </summary>
    public static Template Of(ShotSFXType kind) => kind == ShotSFXType.Laser ? coldOne : warmOne;
    public static Template OfMachine(ShotSFXType kind) => kind == ShotSFXType.Laser ? coldBroad : warmBroad;

    static Template Beam(string name, Colour colour, float width) => new(name, () => new(name) { new Line { Width = width, Shines = true, Colour = colour } });
}
