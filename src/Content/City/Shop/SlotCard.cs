using RooftopRedline.Engine.Ui;

namespace RooftopRedline.Content;

/// <summary>A slot with what is in it, and a word about that. It is pale while the thing doesn't fit in.</summary>
sealed class SlotCard : Card
{
    const float Pale = 0.4f;

    readonly Icon content, free = new("plus", 44, Palette.Kerb);
    readonly Text words = new("", TextStyle.Small, Palette.AsphaltLight) { Side = 0.5f };

    public SlotCard(string name, Icon content) : base(name)
    {
        this.content = content;
        Add(free.Centre(0, 14), content.Centre(0, 14), words.Bottom(12).FullWidth(8, 8));
    }

    public void Tell(string what) => words.Value = what;

    protected override void Frame()
    {
        free.IsShown = !content.IsShown;
        Alpha = IsUsable ? 1 : Pale;
    }
}
