/*
 * Writes the seconds left of an advert in each frame and hides their tag at zero.
 */
using RooftopRedline.Engine.Ui;

namespace RooftopRedline.Content;

/// <summary>Tells how long an advert still takes.</summary>
public sealed class AdvertClock : Component
{
    public OfflineAdsFullscreen View = null!;
    public Text Words = null!;

    protected override void Frame()
    {
        // Rounded up: 4.2 reads 5, and 0 comes only when no time is left.
        Words.Write($"{Math.Ceiling(View.Left):0}");
        Words.Parent!.Alpha = View.Left > 0 ? 1 : 0;
    }
}
