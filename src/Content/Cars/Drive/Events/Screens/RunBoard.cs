using RooftopRedline.Engine.Ui;

namespace RooftopRedline.Content;

/// <summary>The dark board in the middle above, with what counts in a run, and the boost below it.</summary>
class RunBoard : Column
{
    protected const float Inner = 452;              // units, of a wide one

    const float MakesRoom = 190, Narrow = 1.5f;     // for the corners, in windows of this shape

    static readonly TextStyle figures = new(76, Weight.Bold, 1, -0.04f);

    readonly Column board = new(2) { Along = 0, Aside = 0.5f };

    protected RunBoard(string name, float width) : base(14)
    {
        this.Named(name).Aligned(0, 0.5f).In(Palette.Pure).Top(-5).Hidden();
        board.On(Skin.Glass).Padded(new(34, 16, 34, 20)).Wide(width);
        Add(board);
    }

    protected void Write(params ReadOnlySpan<Element> lines) => board.Add(lines);

    /// <summary>The figure that one looks at.</summary>
    protected static Text Figure(string words = "") => new(words, figures) { Side = 0.5f };

    protected static Text Small(string words = "") => new(words, TextStyle.SmallStrong);
    protected static Text Strong(string words = "") => new(words, TextStyle.Strong);

    protected override void Frame()
    {
        bool isNarrow = Screen.Size.X / Screen.Size.Y < Narrow;
        this.Top(isNarrow ? MakesRoom : -5);
    }
}
