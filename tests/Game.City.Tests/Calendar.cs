namespace Game.Tests;

/// <summary>The wall clock of a computer whose owner turns it as he likes.</summary>
sealed class Calendar : TimeProvider
{
    public DateTimeOffset Now = new(2026, 5, 4, 10, 0, 0, TimeSpan.Zero);

    public override TimeZoneInfo LocalTimeZone => TimeZoneInfo.Utc;
    public override DateTimeOffset GetUtcNow() => Now;
}
