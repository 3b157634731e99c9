using RooftopRedline.Engine.Ui;

namespace Game.Character.Extras;

/// <summary>An upright bar that empties from above.</summary>
public sealed class HealthBar : Element
{
    public float PosX, PosY;                // of its upper left corner, in shares of the screen
    public Colour HealthBarFull = Palette.Red, HealthBarEmpty = Palette.Black.Fade(0.6f);
    public float health = 100;

    const float Width = 50, Length = 200, Edge = 5;         // units; the edge is left free as soon as anything is missing

    static readonly PerWorld<HealthBar?> instance = new();

    public HealthBar() : base("Health bar") => this.Fill();

    public static HealthBar? Instance => instance.Value;

    protected override void Created()
    {
        base.Created();
        instance.Value = this;
    }

    public void SetHealth(float newHealth) => health = newHealth < 0 ? 0.1f : newHealth;

    /// <summary>The full part, from the upper left corner of the bar.</summary>
    public Rect Full
    {
        get
        {
            float share = health / 100, cut = health > 0.1f ? Edge * Math.Clamp(1 - share, 0, 1) : 0, offset = Length - Length * share;
            return new(0, offset, Width, Length - offset - cut);
        }
    }

    protected override void Draw(Quads quads)
    {
        float left = PosX * Rect.Width, top = Rect.Height - PosY * Rect.Height;
        quads.Box(new(left, top - Length, Width, Length), HealthBarEmpty, 0);
        quads.Box(new(left, top - Full.Y - Full.Height, Width, Full.Height), HealthBarFull, 0);
    }
}
