namespace RooftopRedline.Content;

/// <summary>
/// A day over the bay lasts a quarter of an hour. It goes by evenly to the eye: slowly while the light changes most, at dawn and at dusk, and
/// fast at noon and late at night. Whoever begins in the morning sees the sun set after eight minutes, and whoever comes back from the garage finds it
/// where he has left it.
/// </summary>
public sealed class SkyChanges : Component
{
    public float Stays = 150;               // seconds in which a story keeps its hour
    public float Running = 2.6f;            // seconds in which it gets that late

    const float Dark = 20, Night = 8, Bit = 3;          // hours: the first one of the night, how long that lasts, and what else is a bit later

    static readonly (float Until, float Lasts)[] stages =      // hours, and seconds
        [(4.5f, 50), (6.5f, 100), (9, 90), (16, 290), (18, 100), (21, 160), (24, 110)];

    static readonly PerWorld<float?> lastHour = new();

    Daylight daylight = null!;
    double keptUntil;
    float ahead, speed;                     // hours that the sun still runs, and hours a second

    protected override void Created()
    {
        daylight = Object.Get<Daylight>();
        daylight.Hour = lastHour.Value ?? daylight.Hour;
    }

    /// <summary>
    /// Where a story begins at an hour of its own: the sun runs there before somebody speaks, so that one sees how late it gets. Whoever comes a bit
    /// later than that isn't sent back, nor does a whole day run past whoever is sent into the night at night.
    /// </summary>
    public void Become(float hour)
    {
        keptUntil = Clock.GameTime + Stays;
        ahead = Later(hour - daylight.Hour);
        if (ahead > 24 - (hour >= Dark ? Night : Bit)) ahead = 0;
        speed = ahead / Running;
    }

    public bool IsRunning => ahead > 0;

    static float Later(float hours) => (hours % 24 + 24) % 24;

    protected override void Frame()
    {
        if (ahead > 0)
        {
            float step = MathF.Min(ahead, speed * Clock.RealFrameTime);
            (daylight.Hour, ahead) = (Later(daylight.Hour + step), ahead - step);
        }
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
