/*
 * Draws four bands along the edges of its own area, each fading from red to clear towards the
 * middle.
 */
using RooftopRedline.Engine.Ui;

namespace RooftopRedline.Content;

/// <summary>The whole screen turns red from its edges.</summary>
sealed class RedEdge : Element
{
    const float Broad = 0.16f;              // share of the screen's height

    static readonly Colour strong = Palette.Red.Fade(0.6f), clear = Palette.Red.Fade(0);

    public RedEdge() : base("Alarm")
    {
        IsTouchable = false;
        this.Fill();
    }

    protected override void Draw(Quads quads)
    {
        // The sides use the height as well, so all bands are equally broad: 160 units at a height
        // of 1000.
        float broad = Rect.Height * Broad;
        // The strong colour has to lie on the outer side, so opposite bands swap the order of the
        // two colours.
        quads.Box(new(0, Rect.Height - broad, Rect.Width, broad), Region.White, strong, clear);
        quads.Box(new(0, 0, Rect.Width, broad), Region.White, clear, strong);
        quads.Box(new(0, 0, broad, Rect.Height), Region.White, strong, clear, sideways: true);
        quads.Box(new(Rect.Width - broad, 0, broad, Rect.Height), Region.White, clear, strong, sideways: true);
    }
}
