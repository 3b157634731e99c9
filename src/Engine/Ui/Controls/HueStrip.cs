/*
 * Lets a hue be chosen by dragging a knob or by stepping it with left and right. Both end in the
 * base's Move, which clamps the place and calls Hear before moved, so chosen has the hue first.
 * Setting Hue calls neither.
 */
namespace RooftopRedline.Engine.Ui;

/// <summary>All hues beside each other. To keys it is a slider.</summary>
sealed class HueStrip : KnobArea
{
    const int Hues = 6, Notches = 60;

    readonly Action<float> chosen;

    public HueStrip(Action<float> chosen, Action moved) : base(moved) => (this.chosen, LeavesEnter) = (chosen, true);

    public float Hue
    {
        get => At.X;
        set => At = new(value, 0.5f);
    }

    /// <summary>
    /// Writing the hue back returns the knob to half height, whatever the drag did upwards.
    /// </summary>
    protected override void Hear() => chosen(Hue = At.X);

    protected internal override bool Steered(Direction direction)
    {
        if (direction is not (Direction.Left or Direction.Right)) return false;
        Move(At + new Vector2((direction == Direction.Right ? 1f : -1f) / Notches, 0));
        return true;
    }

    protected internal override void Draw(Quads quads)
    {
        var kept = quads.Pen;
        quads.Pen.Clip(quads, Whole, 15);
        for (int i = 0; i < Hues; i++)
            quads.Box(new(Rect.Width * i / Hues, 0, Rect.Width / Hues + 1, Rect.Height), Region.White,
                Colour.FromHue((float)i / Hues, 0.75f, 0.85f), Colour.FromHue((i + 1f) / Hues, 0.75f, 0.85f), sideways: true);
        // Put back before the knob is drawn, which would otherwise be cut off where it overhangs
        // the strip.
        quads.Pen = kept;
        DrawKnob(quads, Colour.FromHue(Hue, 0.8f, 0.94f));
    }
}
