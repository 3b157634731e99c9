namespace RooftopRedline.Engine.Ui;

// Pictures that change by themselves: the shader does it with what the box around others needs.
public sealed partial class Quads
{
    const float Slant = 0.35f;              // of the band of light

    /// <summary>A whole upright picture, drained of a share of its colours, with a band of light on it.</summary>
    internal void Picture(Rect rect, in Region region, Colour tint, float grey, Shine shine)
    {
        uint colour = tint.Fade(Pen.Alpha).Packed;
        var place = Pixels(rect);
        int from = count;
        Upright(place, region, colour, colour, Cutter.None with { Soft = grey });
        foreach (ref var corner in vertices.AsSpan(from..count))
        {
            var way = corner.Position - new Vector2(place.X, place.Y);
            corner.Local = new((way.X + way.Y * Slant) / place.Width - shine.At, 0);
            corner.Half = new(shine.Width, shine.Gain);
        }
    }
}
