namespace Game.Tests;

/// <summary>The wall clock of a computer whose owner turns it as he likes.</summary>
sealed class Calendar : TimeProvider
{
    public DateTimeOffset Now = new(2026, 5, 4, 10, 0, 0, TimeSpan.Zero);

    /// <summary>After dark on the day after his first: the cinema is open.</summary>
    public void GoOnToAnEveningOut(World world)
    {
        _ = TimeManager.IsFirstDay;
        Now = Now.AddDays(1);
        world.Graphics.Sky.Night = 1;
    }

    public override TimeZoneInfo LocalTimeZone => TimeZoneInfo.Utc;
    public override DateTimeOffset GetUtcNow() => Now;
}
