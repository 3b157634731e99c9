using RooftopRedline.Engine.Ui;

namespace RooftopRedline.Content;

/// <summary>The sheet of a main menu: logo, large entries, and what the keys do.</summary>
public sealed class MenuSheet : Drawer
{
    public const float Width = 640;

    public MenuSheet(Menu entries, Hints hints) : base(Direction.Left, Width)
    {
        this.Padded(new Sides(80, 72, 80, 64));
        Add(new Picture("logo_ink") { Ratio = 179f / 98 }.Wide(330).Nudged(-12, 0), new Space(28), entries, new Space(), hints);
    }
}
