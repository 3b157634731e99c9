namespace Common.Analytics;

/// <summary>Knows how long ago the first game was, and which return deserves a note.</summary>
public sealed class RetentionChecker
{
    const string DateOfTheFirstGameKey = "RetentionDateOfTheFirstGame";

    static readonly (RetentionUniqueEventType Type, int LowerBoundOfHours, int UpperBoundOfHours)[] uniqueEvents =
        [(RetentionUniqueEventType.day0, 0, 1), (RetentionUniqueEventType.day1, 24, 48), (RetentionUniqueEventType.week1, 168, 336)];

    DateTime? dateTimeOfTheFirstGame;

    /// <summary>Whole hours. The first question makes now the date.</summary>
    public int GetHoursFromFirstGame()
    {
        var now = World.Current.Clock.Now.LocalDateTime;
        dateTimeOfTheFirstGame ??= BaseProfile.ResolveValue(DateOfTheFirstGameKey, now);
        if (dateTimeOfTheFirstGame > now)               // a clock was wrong then
        {
            dateTimeOfTheFirstGame = now;
            BaseProfile.StoreValue(now, DateOfTheFirstGameKey);
        }
        return (int)(now - dateTimeOfTheFirstGame.Value).TotalHours;
    }

    public bool NeedSendUniquEvent(out RetentionUniqueEventType type)
    {
        int hours = GetHoursFromFirstGame();
        foreach (var window in uniqueEvents)
        {
            type = window.Type;
            if (window.LowerBoundOfHours <= hours && hours <= window.UpperBoundOfHours) return true;
        }
        type = RetentionUniqueEventType.none;
        return false;
    }
}
