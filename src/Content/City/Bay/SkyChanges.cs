namespace RooftopRedline.Content;

/// <summary>
/// A day over the bay lasts a quarter of an hour. It goes by evenly to the eye: slowly while the light changes most, at dawn and at dusk, and
/// fast at noon and late at night. Whoever begins in the morning sees the sun set after eight minutes, and whoever comes back from the garage finds it
/// where he has left it.
/// </summary>
public sealed class SkyChanges : Component
{
    public float Stays = 150;               // seconds in which a story keeps its hour

    const float Dark = 20, Night = 9, Bit = 3;          // hours: the first one of the night, how long that lasts, and what else is a bit later
    const float Midnight = 23;              // from then on the hour itself matters

    static readonly (float Until, float Lasts)[] stages =      // hours, and seconds
        [(4.5f, 50), (6.5f, 100), (9, 90), (16, 290), (18, 100), (21, 160), (24, 110)];

    static readonly PerWorld<float?> lastHour = new();

    Daylight daylight = null!;
    double keptUntil;

    protected override void Created()
    {
        daylight = Object.Get<Daylight>();
        daylight.Hour = lastHour.Value ?? daylight.Hour;
    }

    /// <summary>
    /// A story plays at an hour of its own, so it stays as late as it is. Is that another part of the day? Whoever comes a bit later isn't sent back,
    /// nor does a whole day go by for whoever is sent into the night at night. While the sun is high all hours are alike, and so are those of an evening.
    /// </summary>
    public bool Keep(float hour)
    {
        keptUntil = Clock.GameTime + Stays;
        float ahead = Later(hour - daylight.Hour);
        bool isAlike = IsHigh(daylight.Hour) && IsHigh(hour) || daylight.Hour >= Dark && hour is >= Dark and < Midnight;
        return !isAlike && ahead > 0 && ahead <= 24 - (hour >= Dark ? Night : Bit);
    }

    static bool IsHigh(float hour) => hour is > 8 and < 17;

    public void Become(float hour) => daylight.Hour = hour;

    static float Later(float hours) => (hours % 24 + 24) % 24;

    protected override void Frame()
    {
        lastHour.Value = daylight.Hour;
        float from = 0;
        foreach (var (until, lasts) in stages)
        {
            daylight.HoursPerMinute = Clock.GameTime < keptUntil ? 0 : (until - from) * 60 / lasts;
            if (daylight.Hour < until) return;
            from = until;
        }
    }
}
