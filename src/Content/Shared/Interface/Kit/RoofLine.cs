using RooftopRedline.Engine.Ui;

namespace RooftopRedline.Content;

/// <summary>
/// The logo, whose red line over the roofs is a progress bar: this part covers what is still to come. Switched off, the line is whole.
/// </summary>
public sealed class RoofLine : Gauge
{
    const float Shape = 179f / 98;

    readonly Picture cover = new("logo_roofs") { Tint = Palette.Kerb, FillsTowards = Direction.Left };

    public RoofLine() : base("Progress") => Add(cover.Fill());

    public override float Share
    {
        get => 1 - cover.Filled;
        set => cover.Filled = 1 - value;
    }

    /// <summary>The whole logo, with the line on it.</summary>
    public Element OnLogo(float width)
    {
        var logo = new Element("Logo") { Ratio = Shape }.Wide(width);
        logo.Add(new Picture("logo_letters").Fill(), new Picture("logo_roofs") { Tint = Palette.Red }.Fill(), this.Fill());
        return logo;
    }
}
