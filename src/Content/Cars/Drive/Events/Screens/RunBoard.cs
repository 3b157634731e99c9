using RooftopRedline.Engine.Ui;

namespace RooftopRedline.Content;

/// <summary>
/// The dark board beside the map, with what counts in a run, and at the right what one may press. There it hides only sky: below the map there would
/// be the left lane, farther on, and the next gate.
/// </summary>
class RunBoard : Element
{
    protected const float Margin = 34;              // units

    const float BelowTools = 205;                   // units

    static readonly TextStyle figures = new(76, Weight.Bold, 1, -0.04f);

    readonly Column board = new(2) { Along = 0, Aside = 0.5f }, side = new(14), offers = new(12);

    protected RunBoard(string name, float width) : base(name)
    {
        this.Fill().In(Palette.Pure).Hidden();
        board.On(Skin.Glass).Padded(new(Margin, 16, Margin, 20)).Wide(width);
        side.Add(board);
        Add(side.Aligned(0, 0).TopLeft(SmallMap.Size + 14, 0), offers.Aligned(0, 1).TopRight(0, BelowTools));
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
