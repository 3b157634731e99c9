using RooftopRedline.Engine.Ui;

namespace RooftopRedline.Content;

/// <summary>The red line of Saffron Square, from edge to edge. What the neighbours owe or give hangs on it, each thing by its pegs.</summary>
public sealed class PegLine : Element
{
    public const float FromEdge = 34, Under = 22;           // units from the screen's upper edge, and from there to what hangs

    static readonly Skin wood = new(4, Palette.Mustard) { Edge = (Palette.Ochre, 5), Shadow = new(3, 4, 0.3f) };

    public PegLine() : base("Line")
        => this.On(new Skin(0, Palette.Red) { Edge = (Palette.RedDark, 2), Shadow = new(6, 8, 0.3f) }).High(6).Top(FromEdge).FullWidth(-40, -40);

    /// <summary>Lies over the upper edge of what hangs.</summary>
    public static Element Peg(float across) => new Element("Peg") { IsTouchable = false }.On(wood).Sized(14, 52).Pin(across, 1, 0, Under + 8);
}
