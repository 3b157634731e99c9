namespace RooftopRedline.Engine.Ui;

/// <summary>
/// Saturation to the right, brightness upwards. Keys pass it like any control; Enter takes its knob, which then follows them until it is let go.
/// </summary>
sealed class ColourField : KnobArea
{
    const float Notch = 0.04f;

    public float Hue;

    readonly Text does = new("", TextStyle.SmallStrong);
    readonly Element sign;

    public ColourField(Action moved) : base(moved)
    {
        sign = new Row(8) { new KeyCap(Key.Enter), does }.On(Skin.Glass).Padded(12, 0).High(44).In(Palette.Pure).TopLeft(12, 12);
        sign.IsTouchable = false;
        Add(sign, new Element("Let go") { Key = Key.Escape, Clicked = _ => Hold(false) }.Sized(0));
        Hold(false);
        sign.IsShown = false;
    }

    public Colour Colour => Colour.FromHue(Hue, At.X, At.Y);

    protected internal override void PointerClicked(Pointer pointer)
    {
        if (pointer.IsKey) Hold(!IsModal);
        base.PointerClicked(pointer);
    }

    /// <summary>While it is held no key means anything else.</summary>
    void Hold(bool isHeld)
    {
        IsModal = Object.Child("Let go")!.IsOn = isHeld;
        does.Value = isHeld ? "Done" : "Mix";
    }

    protected internal override bool Steered(Direction direction)
    {
        if (!IsModal) return direction is Direction.Left or Direction.Right;          // it is as wide as its panel: below it lie swatches, and not beside it
        Move(At + Notch * direction switch
        {
            Direction.Left => -Vector2.UnitX, Direction.Right => Vector2.UnitX, Direction.Up => Vector2.UnitY, _ => -Vector2.UnitY,
        });
        return true;
    }

    protected internal override void FocusGained(bool byKeys) => sign.IsShown = byKeys;

    protected internal override void FocusLost()
    {
        Hold(false);
        sign.IsShown = false;
    }

    protected internal override void Draw(Quads quads)
    {
        quads.Box(Whole, Region.White, Palette.White, Colour.FromHue(Hue, 1, 0.95f), 24, sideways: true);
        quads.Box(Whole, Region.White, Palette.Black.Fade(0), Palette.Black, 24);
        DrawKnob(quads, Colour);
    }
}
