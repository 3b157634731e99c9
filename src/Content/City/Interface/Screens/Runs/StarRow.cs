using RooftopRedline.Engine.Ui;

namespace RooftopRedline.Content;

/// <summary>Three places for stars. What has been won lies in them.</summary>
sealed class StarRow : Row
{
    public const int Most = 3;

    const float Between = 0.18f;                    // seconds until the next one pops in

    public readonly Element[] Won;

    public StarRow(float size, float gap) : base(gap)
    {
        Won = new Element[Most];
        for (int i = 0; i < Most; i++)
        {
            Won[i] = new PoppingStar(size, i * Between).Fill().Hidden();
            Add(new Element("Place") { new Icon("star", size, Palette.Kerb).Centre(), Won[i] }.Sized(size));
        }
    }

    sealed class PoppingStar(float size, float after) : Element("Star")
    {
        protected override void Created() => Add(new Icon("star", size, Palette.Amber).Centre());
        protected override void Enabled() => this.Play(Motion.Scale, 0, 1, 0.4f, Ease.OutBack, after);
    }
}
