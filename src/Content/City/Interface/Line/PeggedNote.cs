using RooftopRedline.Engine.Ui;

namespace RooftopRedline.Content;

/// <summary>A note on the red washing line, along the upper edge: whoever is in a fight still sees it, and takes the note down when he is ready.</summary>
public class PeggedNote : Panel
{
    const float Swing = -5;                     // degrees

    protected const float Comes = 0.4f;         // seconds
    protected const float Noticed = 0.7f;       // seconds, for one that nobody has asked for: whoever ran on until then didn't mean it

    public static readonly Skin Paper = new(Skin.Strip, Palette.White) { Shadow = new(18, 26, 0.4f) };

    protected readonly Column Body = new(10) { Padding = new(44, 36) };

    readonly Element note;

    public PeggedNote(string name, float width = 760) : base(name)
    {
        this.On(new Skin(0, Palette.Black.Fade(0.25f))).Hidden();
        Unasked = Comes;
        note = new Element("Note") { Body.FullWidth(), PegLine.Peg(0.12f), PegLine.Peg(0.88f) }
            .On(Paper).Wide(width).Top(PegLine.FromEdge + PegLine.Under);
        Add(new FreeCursor());
        Add(new PegLine(), note);
    }

    protected override void Enabled()
        => note.Play(Motion.Up, 320, 0, Comes, Ease.OutQuint).Play(Motion.Angle, Swing, 0, 0.7f, Ease.OutBack);

    /// <summary>One thing that the neighbours give, with its sign.</summary>
    /// <param name="unit">For whoever doesn't know the sign yet.</param>
    internal static Template Gain(string icon, Colour colour, string unit = "") => new("Gain", () =>
    {
        var (sign, amount) = (new Icon(icon, 36, colour), new Text("", TextStyle.Amount));
        return new Row(10) { sign, amount, new Text(unit, ink: Palette.AsphaltLight), new BonusInfoPrimitive { m_Icon = sign, m_Label = amount } }.Object;
    });
}
