using RooftopRedline.Engine.Ui;

namespace RooftopRedline.Content;

/// <summary>One rim or vinyl with its picture.</summary>
public sealed class EntryCard : PartCard
{
    public readonly string Title;

    public EntryCard(string title, Element picture, Action choose, Action act) : base(title, choose, act)
    {
        Title = title;
        this.High(170);
        Add(new Column(8) { picture, new Text(title, TextStyle.SmallStrong) }.Aligned(0.5f, 0.5f).Fill(8, 8, 8, 8));
    }
}
