/*
 * Gathers the managers that the open world runs on into a few named scene objects, next to the one
 * that QuestServices builds. The list is filled at once when Build is called, not while it is
 * walked through, and a second call would make a second set of managers.
 */
namespace RooftopRedline.Content;

/// <summary>What the open world needs one of, whatever stands in it.</summary>
static class OpenWorldServices
{
    public static IEnumerable<SceneObject> Build() =>
    [
        new("Services")
        {
            new PoolManager(),
            new GameManager(),
            CityObjects.Sectors(),
            new StashManager(),
            new PDOManager { m_PdoConfigs = CityObjects.Loose },
            new AdBreak(),
        },
        QuestServices.Build(),
        new("Quality") { new QualityManager(), new UnderwaterEffect() },
        new("Notes")
        {
            new AnalyticsController
            {
                // Steps rise from left to right in each of these lists; keep that order when
                // adding one.
                ReceivedMoneyEventsValues = [1_000, 5_000, 25_000, 100_000, 500_000],
                SpentMoneyEventsValues = [1_000, 5_000, 25_000, 100_000, 500_000],
                TimeInGameEventsValues = [5, 15, 30, 60, 120, 300, 600],
                NormalFPSRanges = [20, 30, 40, 50, 60],
                SpikeFPSRanges = [10, 20, 30, 40],
                SpikePercentageRanges = [0, 25, 50, 100, 200],
            },
        },
    ];
}
