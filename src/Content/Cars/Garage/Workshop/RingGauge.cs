/*
 * Draws a share as an arc around an icon, over a full pale ring. Setting Share starts an ease of
 * half a second, and Draw reads where it has got to.
 */
using RooftopRedline.Engine.Ui;

namespace RooftopRedline.Content;

/// <summary>A ring that fills around a sign.</summary>
public sealed class RingGauge : Gauge
{
    const float Thick = 11;

    Eased shown = new(0);

    public RingGauge(string icon)
    {
        this.Sized(104);
        Add(new Icon(icon, 48).Centre());
    }

    public bool IsRed;

    public override float Share
    {
        // Gives the goal, not the length drawn at the moment.
        get => shown.Goal;
        set => shown.To(value, 0.5f, Ease.OutCubic, Now);
    }

    protected override void Draw(Quads quads)
    {
        var middle = new Vector2(Rect.Width, Rect.Height) / 2;
        // Half the thickness is taken off to keep the stroke inside: 104 wide gives 52 - 5.5 =
        // 46.5. A share of 0.25 then covers 90 degrees.
        float radius = Rect.Width / 2 - Thick / 2, share = shown.At(quads.Now);
        quads.Arc(middle, radius, Thick, 0, 360, Palette.Kerb);
        if (share > 0) quads.Arc(middle, radius, Thick, 0, 360 * share, IsRed ? Palette.Red : Palette.Black);
    }
}
