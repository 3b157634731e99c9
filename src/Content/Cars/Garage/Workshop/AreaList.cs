using RooftopRedline.Engine.Ui;

namespace RooftopRedline.Content;

/// <summary>Cards along the foot of the picture. The pivot is what slides in and out.</summary>
public sealed class AreaList : Element
{
    const float Widest = 340;               // units, for a card: two would fill the whole picture

    public readonly Element Pivot;

    public AreaList(string name, params ReadOnlySpan<AreaCard> cards) : base(name)
    {
        this.Fill().Hidden();
        var row = new Row(18).High(190).BottomLeft(56, 112);
        if (cards.Length < 5) row.Wide(cards.Length * Widest);
        else row.FullWidth(56, 56);
        var last = cards[0];                // one comes back to where one was
        foreach (var card in cards)
        {
            row.Add(card);
            card.Clicked += _ => last = card;
        }
        var hints = new Hints { { Key.Left, Key.Right, "Choose" }, { Key.Enter, "Open" }, { Key.Escape, "Back" } }.In(CarsPage.Soft);
        Pivot = new Element("Pivot") { row, hints.BottomLeft(56, 44) }.Fill();
        Add(Pivot);
        Add(new Focus(() => last));
    }
}
