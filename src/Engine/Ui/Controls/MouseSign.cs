/*
 * Draws the outline of a mouse with one button filled in red, sized by the height of the given
 * rectangle alone. Draws tells which keys have such a picture; Draw itself doesn't check.
 */
namespace RooftopRedline.Engine.Ui;

/// <summary>A small mouse with the button that is meant.</summary>
static class MouseSign
{
    const float Wide = 0.5f, High = 0.7f, Line = 0.06f;         // shares of the sign's height

    public static bool Draws(Key key) => key is Key.MouseLeft or Key.MouseRight or Key.MouseMiddle;

    public static void Draw(Quads quads, Rect whole, Key key)
    {
        var (middle, size) = (whole.Centre, new Vector2(Wide, High) * whole.Height);
        var body = new Rect(middle.X - size.X / 2, middle.Y - size.Y / 2, size.X, size.Y);
        // At a height of 100 the body is 50 wide: a side button takes 25 of that, the middle one
        // 12.5.
        float width = key == Key.MouseMiddle ? size.X / 4 : size.X / 2;
        float left = key switch { Key.MouseLeft => body.X, Key.MouseRight => middle.X, _ => middle.X - width / 2 };
        quads.Box(new(left, middle.Y, width, size.Y / 2), Palette.Red, width / 2);
        quads.Box(body, Palette.Black, size.X / 2, ring: whole.Height * Line);
    }
}
