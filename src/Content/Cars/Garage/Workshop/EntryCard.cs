using RooftopRedline.Engine.Ui;

namespace RooftopRedline.Content;

/// <summary>One rim or vinyl with its picture: framed while it is tried on, ticked when it is what the car has.</summary>
public sealed class EntryCard : PartCard
{
    public readonly string Title;

    readonly Icon tick = new("check", 30, Palette.Teal);

    public EntryCard(string title, Element picture, Action choose, Action act) : base(title, choose, act)
    {
        Title = title;
        this.High(160);
        Add(new Column(2) { picture, new Text(title, TextStyle.SmallStrong) }.Aligned(0.5f, 0.5f).Fill(8, 6, 8, 12));
        Add(tick.TopRight(10, 10));
    }

    public bool IsOwn { set => tick.IsShown = value; }
}
