/*
 * Turns the player's stored cups and level points into leagues, levels, prices and rewards. Nearly
 * everything is computed afresh from the store at each call, under keys that begin with the
 * player's name or the current car's number. The league that sets bets and rewards is the stored
 * event level, which is not derived here from the cups. That number indexes the league lists and
 * the reward tables alike, so they must stay equally long and in the same order.
 */
namespace Game.Cars;

/// <summary>Leagues, levels, and what they change about prices and prizes.</summary>
public static class Career
{
    const int PointsForLevel = 20;                      // times the level, and that squared

    public static readonly IReadOnlyList<string> leagues =
        ["UNRANKED", "NOVICE", "ROOKIE", "COMPETITOR", "CHALLENGER", "RACER", "PRO", "SUPERIOR", "MASTER", "CHAMPION", "LEGEND"];
    /// <summary>
    /// Runs parallel to leagues and must rise, since currentLeague stops at the first threshold not
    /// reached.
    /// </summary>
    public static readonly IReadOnlyList<int> requiredCups = [0, 5, 50, 200, 500, 1200, 2000, 3100, 4500, 6000, 7900];

    // ---- leagues -------------------------------------------------------------------------------------------------------

    public static int currentCup => Saved.Int(TheManager.currentPlayerName + SavedKeys.Cup);

    /// <summary>
    /// The first league needs no check, so even negative cups give UNRANKED. 199 cups give ROOKIE,
    /// 200 give COMPETITOR.
    /// </summary>
    public static string currentLeague(int cups)
    {
        int league = 0;
        while (league + 1 < leagues.Count && requiredCups[league + 1] <= cups) league++;
        return leagues[league];
    }

    /// <summary>One for each league: the higher it is, the more a diamond buys in an event.</summary>
    public static int currentEventLevel(string league) => leagues.Index().FirstOrDefault(entry => entry.Item == league).Index;

    static int EventLevel => Saved.Int(TheManager.currentPlayerName + SavedKeys.CurrentEventLevel);

    /// <summary>Not to be asked at the last level.</summary>
    public static int cupDifference => requiredCups[EventLevel + 1] - requiredCups[EventLevel];
    /// <summary>
    /// Measured from the stored event level, so it turns negative if the cups fall below that
    /// league's threshold.
    /// </summary>
    public static int cupTowardsNextLeague => currentCup - requiredCups[EventLevel];

    // ---- levels --------------------------------------------------------------------------------------------------------

    public static int currentLevelPoint => Saved.Int(TheManager.currentPlayerName + SavedKeys.LevelPoint);
    /// <summary>
    /// The inverse of requiredLevelPointForLevel, rounded down: 1600 points give 40 / 20 = 2, while
    /// 1599 still give 1.
    /// </summary>
    public static int currentLevel => (int)(MathF.Sqrt(currentLevelPoint) / PointsForLevel);
    public static int requiredLevelPointForLevel(int level) => PointsForLevel * level * PointsForLevel * level;
    /// <summary>
    /// The width of the current level: from 2 to 3 it is 3600 - 1600 = 2000 points.
    /// </summary>
    public static int LevelPointDifference => requiredLevelPointForLevel(currentLevel + 1) - requiredLevelPointForLevel(currentLevel);
    public static int LevelPointTowardsNextLevel => currentLevelPoint - requiredLevelPointForLevel(currentLevel);

    public static float currentCarAttraction => Saved.Float(TheManager.currentCarID + SavedKeys.CurrentCarAttraction);
    public static float currentCarPointMultiplier => Saved.Float(TheManager.currentCarID + SavedKeys.CurrentCarPointMultiplier);
    /// <summary>
    /// Attraction counts as a percentage on top: a multiplier of 1.5 with an attraction of 20 gives
    /// 1.8.
    /// </summary>
    public static float currentLevelPointMultiplier => currentCarPointMultiplier * (currentCarAttraction + 100) / 100;

    /// <summary>
    /// What is earned depends on the current car, so 100 points at a multiplier of 1.8 add 180. The
    /// total is saved at once.
    /// </summary>
    public static void AddLevelPoints(float points)
        => Saved.Add(TheManager.currentPlayerName + SavedKeys.LevelPoint, (int)MathF.Round(currentLevelPointMultiplier * points));

    // ---- prices --------------------------------------------------------------------------------------------------------

    public static int partPrice(int basePrice) => (int)MathF.Round((float)basePrice * TheManager.currentCarLevel * TheManager.currentCarLevel * 4);
    /// <summary>
    /// Grows in step with the car's level, while partPrice grows with its square, times four: a
    /// base of 100 at level 3 costs 300 here and 3600 there.
    /// </summary>
    public static int paintPrice(int basePrice) => basePrice * TheManager.currentCarLevel;
    /// <summary>
    /// Packs 1, 2 and 3 need levels 1, 3 and 5.
    /// </summary>
    public static int performancePackRequiredLevel(int packLevel) => 2 * packLevel - 1;

    // ---- what a level pays ---------------------------------------------------------------------------------------------

    static readonly int[] cupRewards = [3, 7, 11, 21, 52, 55, 80, 105, 125, 150, 300];
    static readonly int[] cashBets = [100, 100, 200, 500, 1000, 1500, 2000, 3000, 4000, 6000, 10000];
    static readonly int[] bonusCash = [0, 100, 200, 400, 600, 800, 1000, 1200, 1500, 2000, 3000];
    static readonly int[] bonusSP = [200, 500, 700, 1000, 1500, 2000, 3000, 4000, 5000, 7000, 10000];
    static readonly int[] promotionCash = [0, 1000, 3000, 6000, 10000, 20000, 30000, 50000, 70000, 100000, 200000];

    public static int cupReward => At(cupRewards, EventLevel, 0);
    public static int desiredCashBet => At(cashBets, EventLevel, 100);
    public static int currentBonus => bonusCashForLeague(EventLevel);
    /// <summary>
    /// Rises from about 0.17 at event level 0 to 0.5 at level 10.
    /// </summary>
    public static float loseDifficulty => (EventLevel + 5) / 30f;
    public static int bonusCashForLeague(int league) => At(bonusCash, league, 0);
    public static int bonusSPForLeague(int league) => At(bonusSP, league, 500);
    public static int bonusCashForLeaguePromotion(int league) => At(promotionCash, league, 500);

    /// <summary>From 0 to 6: how many times the usual bet it is.</summary>
    public static int currentChallengeHeat(int bet) => Math.Clamp(bet / desiredCashBet, 0, 6);

    /// <summary>
    /// The cast turns a negative level into a huge number, so one comparison guards both ends of
    /// the table.
    /// </summary>
    static int At(int[] table, int level, int otherwise) => (uint)level < table.Length ? table[level] : otherwise;
}
