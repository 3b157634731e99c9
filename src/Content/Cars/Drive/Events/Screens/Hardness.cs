using RooftopRedline.Engine.Ui;

namespace RooftopRedline.Content;

/// <summary>How hard it is: so many of five flames burn.</summary>
sealed class Hardness : Element
{
    const int Steps = 5;
    const float Side = 14, Gap = 7;

    public int Level;

    public Hardness() => this.Sized(Steps * (Side + Gap) - Gap, Side);

    protected override void Draw(Quads quads)
    {
        for (int i = 0; i < Steps; i++) quads.Box(new(i * (Side + Gap), 0, Side, Side), i <= Level ? Palette.Red : Palette.Kerb, Side);
    }
}
