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

    /// <summary>Beside the last one of a row nothing waits, so the list goes on with the next row.</summary>
    protected override bool Steered(Direction direction)
    {
        if (direction is not (Direction.Left or Direction.Right)) return false;
        var cards = Object.Parent!.Children;
        int next = direction == Direction.Right ? 1 : -1;
        for (int own = 0; cards[own] != Object; own++) next++;
        if (next < 0 || next >= cards.Count) return false;
        Screen.FocusOn(cards[next].Get<EntryCard>(), byKeys: true);
        return true;
    }
}
