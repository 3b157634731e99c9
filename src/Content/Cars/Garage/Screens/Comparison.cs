/*
 * Shows a named figure over a bar, with a red mark on the bar for a second share. Show takes the
 * words and both shares at once; Track only sets eased targets then, and Draw asks where they have
 * got to at the time of each frame.
 */
using RooftopRedline.Engine.Ui;

namespace RooftopRedline.Content;

/// <summary>A figure with its bar; the red mark is one's own car.</summary>
public sealed class Comparison : Column
{
    static readonly TextStyle figures = new(30, Weight.Bold, 1.2f, -0.02f);

    readonly Text value = new("", figures);
    readonly Track track = new();

    public Comparison(string name) : base(2)
    {
        this.Wide(230);
        Add(new Text(name, TextStyle.Small, CarsPage.Soft), value, track);
    }

    public void Show(string words, float share, float own)
    {
        value.Value = words;
        track.Show(share, own, Now);
    }

    sealed class Track : Element
    {
        Eased share = new(0), own = new(0);

        public Track() => this.High(20);

        public void Show(float share, float own, double now)
        {
            // Clamped, so that 1.3 fills the bar and goes no further.
            this.share.To(Math.Clamp(share, 0, 1), 0.5f, Ease.OutCubic, now);
            this.own.To(Math.Clamp(own, 0, 1), 0.5f, Ease.OutCubic, now);
        }

        protected override void Draw(Quads quads)
        {
            quads.Box(new(0, 5, Rect.Width, 10), Palette.Pure.Fade(0.3f), 5);
            // Never narrower than its own height of 10, so a share of 0 still leaves a round dot.
            quads.Box(new(0, 5, MathF.Max(10, Rect.Width * share.At(quads.Now)), 10), Palette.Pure, 5);
            quads.Box(new(Rect.Width * own.At(quads.Now) - 2, 0, 4, 20), Palette.Red, 2);
        }
    }
}
