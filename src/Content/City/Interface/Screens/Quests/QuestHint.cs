/*
 * Picks the key and words for a quest step from the kind of task, whether the player is in a
 * vehicle, and how far off its point is. Nothing is kept between calls, so an answer holds only
 * for the moment it was asked.
 */
namespace RooftopRedline.Content;

/// <summary>Which key a step wants now, and what for. Whoever is on his way needs none.</summary>
static class QuestHint
{
    const float Near = 25, Far = 300;               // metres

    static PlayerInteractionsManager Riding => PlayerInteractionsManager.Instance;

    /// <summary>
    /// The first arm that fits wins, and one whose condition fails falls through to the next. On
    /// foot, a ReachPointTask 100 m off is under Far, so it ends at default, whose null words mean
    /// no hint.
    /// </summary>
    public static (Key Key, string? Words) For(BaseTask task) => task switch
    {
        BuyGameItemTask => (Key.Escape, "Open the shop"),
        StealAVehicleTask steal => Riding.inVehicle && !steal.CheckCondition(Riding.LastDrivableVehicle!)
            ? (Key.E, "Not this one. Get out") : (Key.E, "Get in, beside its door"),
        CheckAVehicleTast => (Key.E, "Get in, beside its door"),
        LeaveACarAtPointTask park when IsNear(park.PointPosition, park.Range) => (Key.E, "Stop, and get out"),
        SwingToPointTask when !Riding.inVehicle => (Key.R, "Throw the line at what you look at"),
        ReachPointTask reach when Riding.inVehicle && IsNear(reach.PointPosition, Near) => (Key.E, "Get out. The last steps are on foot"),
        ReachPointTask reach when !Riding.inVehicle && !IsNear(reach.PointPosition, Far) => (Key.M, "A long way. Roofs are quick, the metro is, too"),
        CollectItemsTask when QuestGoal.Sign == "gift" => (Key.None, "Run over it to pick it up"),
        CollectItemsTask or ComboTask or MassacreTask => (Key.MouseLeft, "Strike until they lie down"),
        _ => default,
    };

    static bool IsNear(Vector3 place, float reach) => Vector3.Distance(Riding.GetPlayerPosition(), place) < reach;
}
