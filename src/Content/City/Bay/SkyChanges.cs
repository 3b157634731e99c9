namespace RooftopRedline.Content;

/// <summary>
/// A day over the bay lasts a quarter of an hour. It goes by evenly to the eye: slowly while the light changes most, at dawn and at dusk, and
/// fast at noon and late at night. Whoever begins in the morning sees the sun set after eight minutes.
/// </summary>
public sealed class SkyChanges : Component
{
    public float Stays = 150;               // seconds in which a story keeps its hour

    static readonly (float Until, float Lasts)[] stages =      // hours, and seconds
        [(4.5f, 50), (6.5f, 100), (9, 90), (16, 290), (18, 100), (21, 160), (24, 110)];

    Daylight daylight = null!;
    double keptUntil;

    protected override void Created() => daylight = Object.Get<Daylight>();

    /// <summary>At once, where a story begins at an hour of its own.</summary>
    public void Become(float hour) => (daylight.Hour, keptUntil) = (hour, Clock.GameTime + Stays);

    protected override void Frame()
    {
        float from = 0;
        foreach (var (until, lasts) in stages)
        {
            daylight.HoursPerMinute = Clock.GameTime < keptUntil ? 0 : (until - from) * 60 / lasts;
            if (daylight.Hour < until) return;
            from = until;
        }
    }
}
