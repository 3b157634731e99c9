using RooftopRedline.Engine.Ui;

namespace RooftopRedline.Content;

/// <summary>How strong a held leap will be, in an arc below what he looks at.</summary>
sealed class LeapGauge : Picture
{
    const float Least = 0.12f;                      // of his strength: a hop needs no gauge
    const float From = 115, To = 245;               // degrees from the top
    const float Round = 104, Width = 8, Rim = 3;    // units

    public LeapGauge()
    {
        Filled = 0;
        this.Named("Leap").Sized(Round).Centre();
    }

    protected override void Draw(Quads quads)
    {
        if (Filled < Least) return;
        var middle = new Vector2(Round / 2);
        quads.Arc(middle, Round / 2, Width + 2 * Rim, From, To, Palette.Black.Fade(0.5f));
        quads.Arc(middle, Round / 2 - Rim, Width, To - (To - From) * Filled, To, Palette.Amber);
    }
}
