using RooftopRedline.Engine.Ui;

namespace RooftopRedline.Content;

/// <summary>A card that is chosen as soon as somebody points keys at it or presses it, and acts when the key is pressed on it.</summary>
public class PartCard : Card
{
    static readonly Skin chosen = Skin.Card with { Ring = (Palette.Red, 5) };

    readonly Action choose, act;

    public PartCard(string name, Action choose, Action act) : base(name) => (this.choose, this.act, MarksFocus, SharesEnter) = (choose, act, true, true);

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
}
