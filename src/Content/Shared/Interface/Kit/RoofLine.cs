using RooftopRedline.Engine.Ui;

namespace RooftopRedline.Content;

/// <summary>
/// The logo, whose red line over the roofs is a progress bar: this part covers what is still to come. Switched off, the line is whole.
/// </summary>
public sealed class RoofLine : Gauge
{
    const float Shape = 179f / 98;

    readonly Picture cover = new("logo_roofs") { Tint = Palette.Kerb, FillsTowards = Direction.Left };

    static readonly PerWorld<float> covered = new();

    readonly float from, until;

    /// <param name="from">Where it begins, if it goes on with what another scene began.</param>
    /// <param name="until">Less than the whole line, if another scene goes on with it.</param>
    public RoofLine(float from = 0, float until = 1) : base("Progress")
    {
        (this.from, this.until) = (from, until);
        if (until < 1) covered.Value = until;
        else if (from > 0) covered.Value = 0;
        Add(cover.Fill());
    }

    /// <summary>How much of the line the scene before has run already.</summary>
    public static float Covered => covered.Value;

    public override float Share
    {
        get => (1 - cover.Filled - from) / (until - from);
        set => cover.Filled = 1 - float.Lerp(from, until, value);
    }

    /// <summary>The whole logo, with the line on it.</summary>
    public Element OnLogo(float width)
    {
        var logo = Logo(width, Palette.Black);
        logo.Add(this.Fill());
        return logo;
    }

    /// <summary>The logo with its letters in any colour.</summary>
    public static Element Logo(float width, Colour letters)
    {
        var logo = new Element("Logo") { Ratio = Shape }.Wide(width);
        logo.Add(new Picture("logo_letters") { Tint = letters }.Fill(), new Picture("logo_roofs") { Tint = Palette.Red }.Fill());
        return logo;
    }
}
