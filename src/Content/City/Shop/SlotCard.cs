using RooftopRedline.Engine.Ui;

namespace RooftopRedline.Content;

/// <summary>A slot with what is in it. It is pale while the thing doesn't fit in.</summary>
sealed class SlotCard : Card
{
    readonly Icon content, free = new("plus", 44, Palette.Kerb);

    public SlotCard(string name, Icon content) : base(name)
    {
        this.content = content;
        Add(free.Centre(), content.Centre());
    }

    protected override void Frame()
    {
        free.IsShown = !content.IsShown;
        Alpha = IsUsable ? 1 : 0.35f;
    }
}
