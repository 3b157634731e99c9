/*
 * Draws a rounded groove and, over it, a bar as wide as Share.
 */
using RooftopRedline.Engine.Ui;

namespace RooftopRedline.Content;

/// <summary>A share in a groove of paper.</summary>
public sealed class PaperBar : Gauge
{
    readonly Colour colour;

    public PaperBar(Colour colour)
    {
        this.colour = colour;
        this.High(12);
    }

    public override float Share { get; set; }

    protected override void Draw(Quads quads)
    {
        float radius = Rect.Height / 2;
        quads.Box(Whole, Palette.Kerb, radius);
        // At least as wide as high, so the round ends keep their shape: at 200 by 12, a share of
        // 0.03 gives 12, not 6.
        if (Share > 0) quads.Box(Whole with { Width = MathF.Max(Rect.Height, Rect.Width * Math.Min(1, Share)) }, colour, radius);
    }
}
