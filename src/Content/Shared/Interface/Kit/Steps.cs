using RooftopRedline.Engine.Ui;

namespace RooftopRedline.Content;

/// <summary>Some blocks in a row, of which a share is filled.</summary>
public sealed class Steps : Gauge
{
    const float Gap = 8;

    public bool ShowsNext;              // the step that could be taken now
    public float Bend = 1;              // the lower, the more room there is for small shares, where one of all is far ahead of the others

    Eased shown;

    public int Count { private get; set; }

    public Steps(int count)
    {
        Count = count;
        this.High(14);
    }

    public override float Share
    {
        get => shown.Goal;
        set => shown.To(value, 0.25f, Ease.OutCubic, Now);
    }

    protected override void Draw(Quads quads)
    {
        float width = (Rect.Width + Gap) / Count - Gap, filled = MathF.Pow(shown.At(quads.Now), Bend) * Count;
        for (int i = 0; i < Count; i++)
        {
            var block = new Rect(i * (width + Gap), 0, width, Rect.Height);
            quads.Box(block, ShowsNext && i == (int)MathF.Round(shown.Goal * Count) ? Palette.Peach : Palette.Kerb, Rect.Height / 2);
            float share = Math.Clamp(filled - i, 0, 1);
            if (share > 0) quads.Box(block with { Width = MathF.Max(Rect.Height, width * share) }, Palette.Red, Rect.Height / 2);
        }
    }
}
