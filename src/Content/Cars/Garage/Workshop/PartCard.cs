using RooftopRedline.Engine.Ui;

namespace RooftopRedline.Content;

/// <summary>A card that is chosen as soon as somebody points keys at it or presses it, and acts when the key is pressed on it.</summary>
public class PartCard : Card
{
    static readonly Skin chosen = Skin.Card with { Ring = (Palette.Red, 5) };

    readonly Action choose, act;

    public PartCard(string name, Action choose, Action act) : base(name) => (this.choose, this.act, MarksFocus, SharesEnter) = (choose, act, true, true);

    /// <summary>Up from the first ones leads nowhere: the way back has a key of its own.</summary>
    public bool EndsAtTop { private get; init; }

    public bool IsChosen { set => Skin = value ? chosen : Skin.Card; }

    protected override void FocusGained(bool byKeys)
    {
        base.FocusGained(byKeys);
        if (byKeys) choose();
    }

    protected override void PointerClicked(Pointer pointer)
    {
        base.PointerClicked(pointer);
        if (pointer.IsKey) act();
        else choose();
    }

    /// <summary>Beside the last one of a row the cards go on with the next row: whoever steered out of them pressed something else.</summary>
    protected override bool Steered(Direction direction)
    {
        var cards = Object.Parent!.Children;
        if (direction == Direction.Up && EndsAtTop) return cards[0] == Object || cards[1] == Object;
        if (direction is not (Direction.Left or Direction.Right)) return false;
        int next = direction == Direction.Right ? 1 : -1;
        for (int own = 0; cards[own] != Object; own++) next++;
        if (next < 0 || next >= cards.Count) return false;
        Screen.FocusOn(cards[next].Get<PartCard>(), byKeys: true);
        return true;
    }
}
