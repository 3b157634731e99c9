using RooftopRedline.Engine.Ui;

namespace RooftopRedline.Content;

/// <summary>A thing to do, with a sign, a name and a line about it.</summary>
public sealed class ChoiceCard : Card
{
    public static readonly Skin TakenLast = Skin.Card with { Edge = (Palette.Red, 8) };

    const float TwoLines = 46;              // so that names stand on one height, whatever is said below them

    public readonly Text Words;

    public ChoiceCard(string name, string icon, string words, Action clicked) : base(name)
    {
        Clicked = _ => clicked();
        Words = new Text(words, TextStyle.Small, Palette.AsphaltLight) { IsParagraph = true };
        this.Growing().FullHeight();
        Add(new Column(6)
        {
            new Icon(icon, 56), new Space(), new Text(name, TextStyle.SmallHeading), new Column { Words }.High(TwoLines).FullWidth(),
        }.Aligned(0, 0).Fill(26, 24, 26, 22));
        Ink = Palette.Black;
    }
}
