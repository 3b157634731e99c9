using RooftopRedline.Engine.Ui;

namespace RooftopRedline.Content;

/// <summary>The dark board at the map, with what counts in a run, and at the right what one may press. The road stays free.</summary>
class RunBoard : Element
{
    protected const float Margin = 34, Inner = 452;              // units, the second of a wide one

    const float BelowTools = 205;                   // units

    static readonly TextStyle figures = new(76, Weight.Bold, 1, -0.04f);

    readonly Column board = new(2) { Along = 0, Aside = 0.5f }, side = new(14), offers = new(12);

    /// <param name="isBeside">The map, where it hides only sky: below it there would be the left lane, farther on.</param>
    protected RunBoard(string name, float width, bool isBeside = false) : base(name)
    {
        this.Fill().In(Palette.Pure).Hidden();
        board.On(Skin.Glass).Padded(new(Margin, 16, Margin, 20)).Wide(width);
        if (isBeside) side.Aligned(0, 0).TopLeft(SmallMap.Size + 14, 0);
        else side.Aligned(0, 0).TopLeft(0, NextEvent.Below);
        side.Add(board);
        Add(side, offers.Aligned(0, 1).TopRight(0, BelowTools));
    }

    /// <summary>Comes and goes below the board.</summary>
    protected void Tell(params ReadOnlySpan<Element> news) => side.Add(news);

    protected void Offer(params ReadOnlySpan<Element> buttons) => offers.Add(buttons);

    protected void Write(params ReadOnlySpan<Element> lines) => board.Add(lines);

    /// <summary>The figure that one looks at.</summary>
    protected static Text Figure(string words = "") => new(words, figures) { Side = 0.5f };

    protected static Text Small(string words = "") => new(words, TextStyle.SmallStrong);
    protected static Text Strong(string words = "") => new(words, TextStyle.Strong);
}
