namespace Game.GlobalComponent.Qwest;

/// <summary>
/// Where the player should go now: to the next light of a run, to what the marked quest leads to, or to the Line while nothing has been begun.
/// </summary>
public static class QuestGoal
{
    public static Transform? Place
    {
        get
        {
            if (RoofRun.Goal is { } light) return light;
            var runner = GameEventManager.Instance;
            if (runner.MarkedQwest is { } quest) return quest.currentTask.TaskTarget();
            return runner.availableQwests.Count > 0 ? runner.questnewStartpoint!.Transform : null;
        }
    }

    /// <summary>What there is to do at that place.</summary>
    public static string Sign
        => RoofRun.Goal != null ? "sprint" : GameEventManager.Instance.MarkedQwest is { } quest ? quest.currentTask.Sign : "letter";

    /// <summary>Metres from the hero, or from what he drives.</summary>
    public static float DistanceTo(Transform place) => Vector3.Distance(PlayerInteractionsManager.Instance.GetPlayerPosition(), place.Position);
}
