/// <summary>Looks back to the first game.</summary>
public static class TimeManager
{
    static readonly PerWorld<RetentionChecker> firstGame = new(static () => new());

    public static int GetHoursFromFirstGame() => firstGame.Value.GetHoursFromFirstGame();
}
