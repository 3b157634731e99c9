using RooftopRedline.Engine.Ui;

namespace RooftopRedline.Content;

/// <summary>A card in front of everything with a picture on a strong colour: rewards, questions of weight, thanks.</summary>
public class Poster : Panel
{
    readonly Element card = new("Card") { Skin = Skin.Floating with { Shadow = new(40, 55, 0.55f) }, Clips = true };

    protected readonly Column Body = new(10) { Padding = new(56, 44) };

    /// <summary>Drawn behind a running game, or on top of another screen.</summary>
    public Poster(string name, Colour colour, Element picture, float width = 680, float head = 330) : base(name)
    {
        this.On(new Skin(0, Palette.Black.Fade(0.5f))).Hidden();
        Add(new FreeCursor());
        card.Add(new Column
        {
            new Element("Head") { new Picture("arrows") { Ratio = 100f / 110, Tint = Palette.Pure.Fade(0.34f) }.Wide(620).Top(26), picture }
                .On(new Skin(0, colour)).Clipped().High(head),
            Body,
        }.FullWidth());
        Add(card.Centre().Wide(width));
    }

    /// <summary>The heading and what it means.</summary>
    protected void Say(string heading, string words)
    {
        Body.Add(new Text(heading, new TextStyle(56, Weight.Bold, 1.1f, -0.035f)) { Side = 0.5f });
        Body.Add(new Text(words, ink: Palette.AsphaltLight) { Side = 0.5f, IsParagraph = true }, new Space(20));
    }

    protected override void Enabled()
        => card.Play(Motion.Scale, 0.92f, 1, 0.28f, Ease.OutBack).Play(Motion.Alpha, 0, 1, 0.28f);

    protected static Picture Runner => new Picture("run") { Ratio = 320f / 610 }.Wide(330).Top(14);
    protected static Element Sign(string icon) => new Icon(icon, 170, Palette.Pure).Centre();
}
