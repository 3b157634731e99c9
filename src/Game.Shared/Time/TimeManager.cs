/// <summary>The calendar: how long something has rested, and how long ago the first game was. Moments are file times.</summary>
public static class TimeManager
{
    public const long Second = TimeSpan.TicksPerSecond;

    static readonly PerWorld<RetentionChecker> firstGame = new(static () => new());

    public static long Now => World.Current.Clock.Now.ToFileTime();

    /// <summary>Its first moment.</summary>
    public static long Today => World.Current.Clock.Now.LocalDateTime.Date.ToFileTime();

    /// <summary>Farther ahead nobody turns his clock for a gift: then it was wrong, and was put right.</summary>
    public static readonly TimeSpan MostAhead = TimeSpan.FromDays(2);

    /// <summary>When something happened last. What lies too far in the future was noted by a wrong clock: it counts as now.</summary>
    public static long Last(string name, TimeSpan mostAhead = default)
    {
        long time = BaseProfile.ResolveValue(name, 0L);
        if (time >= 0 && time <= Now + mostAhead.Ticks) return time;
        BaseProfile.StoreValue(Now, name);
        return Now;
    }

    /// <summary>Whether the day of a moment is over. A clock that was set back doesn't bring a new one.</summary>
    public static bool AnotherDay(long time) => Today > DateTime.FromFileTime(time).Date.ToFileTime();

    /// <param name="cooldown">Seconds.</param>
    public static bool OnCoolDown(long cdStartTime, long cooldown) => Now < cdStartTime + cooldown * Second;

    /// <summary>Whole seconds; below 0 when it is over.</summary>
    public static int RemainingCooldawn(long cdStartTime, long cooldown) => (int)((cdStartTime + cooldown * Second - Now) / Second);

    /// <summary>He is still finding out what there is. Whatever isn't part of the game itself waits until tomorrow.</summary>
    public static bool IsFirstDay => GetHoursFromFirstGame() < 24;

    public static int GetHoursFromFirstGame() => firstGame.Value.GetHoursFromFirstGame();
}
