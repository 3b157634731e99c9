namespace RooftopRedline.Engine.Ui;

/// <summary>A surface on which a knob lies where the hand has put it.</summary>
abstract class KnobArea : Element
{
    const float Knob = 46;

    readonly Action moved;

    protected KnobArea(Action moved)
    {
        this.moved = moved;
        (Catches, IsFocusable) = (true, true);
    }

    /// <summary>Shares of the width, and of the height from below.</summary>
    public Vector2 At { get; set; }

    protected void Move(Vector2 place)
    {
        At = Vector2.Clamp(place, Vector2.Zero, Vector2.One);
        Hear();
        moved();
    }

    /// <summary>Before anybody else hears of it.</summary>
    protected virtual void Hear() { }

    protected internal override bool Drags => true;

    protected internal override void PointerPressed(Pointer pointer)
    {
        if (!pointer.IsKey) Follow(pointer);
        base.PointerPressed(pointer);
    }

    protected internal override void PointerDragged(Pointer pointer)
    {
        Follow(pointer);
        base.PointerDragged(pointer);
    }

    void Follow(Pointer pointer) => Move(FromScreen(pointer.Position) / Rect.Size);

    protected void DrawKnob(Quads quads, Colour colour)
    {
        var corner = At * Rect.Size - new Vector2(Knob / 2);
        var knob = new Rect(corner.X, corner.Y, Knob, Knob);
        new Shadow(3, 5, 0.45f).Draw(quads, knob, 99);
        quads.Box(knob, colour, 99);
        quads.Box(knob, Palette.Pure, 99, ring: 6);
    }
}
