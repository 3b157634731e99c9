/*
 * Two rings from GroundRing warn of one blow: a red edge lies at its full reach while an amber
 * wave grows out to it from the middle. Announce only stores the blow and the hour; Late draws
 * from these until the time is up.
 */
using RooftopRedline.Engine.Ui;

namespace RooftopRedline.Content;

/// <summary>Shows on the floor how far a blow will reach, and when: a wave runs out to the ring and arrives with it.</summary>
sealed class BlowRing : Component
{
    readonly GroundRing edge = new(), wave = new();
    Transform? middle;
    float radius, lasts;
    double begins = double.NegativeInfinity;

    protected override void Created()
    {
        (edge.Line.Width, edge.Line.Colour) = (0.22f, Palette.Red);
        (wave.Line.Width, wave.Line.Colour) = (0.5f, Palette.Amber);
        Object.Add(edge.Line);
        Object.Add(wave.Line);
    }

    public void Announce(Transform middle, float radius, float seconds)
        => (this.middle, this.radius, lasts, begins) = (middle, radius, seconds, Clock.GameTime);

    public void Forget() => begins = double.NegativeInfinity;

    protected override void Late()
    {
        // After one of two seconds this is 0.5. While begins is minus infinity it comes out
        // infinite, which keeps both rings dark after Forget.
        float share = (float)(Clock.GameTime - begins) / lasts;
        if (middle == null || share >= 1)
        {
            edge.Line.Strength = wave.Line.Strength = 0;
            return;
        }
        var (place, wide) = GroundRing.Under(middle.Position, radius);
        edge.Draw(place, wide, 0.4f + 0.6f * share);
        wave.Draw(place, wide * share, share);
    }
}
