using RooftopRedline.Engine.Ui;

namespace RooftopRedline.Content;

/// <summary>Pale while the thing doesn't fit in.</summary>
sealed class SlotCard(string name) : Card(name)
{
    protected override void Draw(Quads quads)
    {
        Alpha = IsUsable ? 1 : 0.35f;
        base.Draw(quads);
    }
}
