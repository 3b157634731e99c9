namespace Game.GlobalComponent.Qwest;

/// <summary>
/// Whoever has to find a vehicle where there is none is led to the nearest place at which one is parked. Once there, signs float over it.
/// </summary>
public sealed class WayToVehicle : Component
{
    const float Period = 0.5f;                      // seconds
    const float Near = 45;                          // metres from which one sees for oneself

    readonly DrivableVehicle[] found = new DrivableVehicle[SearchProcess<DrivableVehicle>.C_ARRAY_SIZE];
    readonly SceneObject place = new("Vehicle");
    ParkedVehicles parked = null!;

    protected override void Started()
    {
        Object.Add(place);
        parked = World.Find<ParkedVehicles>()!;
        Every(Period, Look);
    }

    void Look()
    {
        if (GameEventManager.Instance.MarkedQwest?.currentTask is not StealAVehicleTask task) return;
        var here = PlayerInteractionsManager.Instance.GetPlayerPosition();
        var before = task.Target;
        var goal = IsSomethingNear(task, here) ? null : parked.Nearest(task.CheckCondition, here, atLeast: Near);
        if (goal is { } there) place.Transform.Position = there;
        task.Target = goal == null ? null : place.Transform;
        if (task.Target != before) GameEventManager.Instance.RefreshQwestArrow();
    }

    bool IsSomethingNear(StealAVehicleTask task, Vector3 here)
    {
        int count = PoolManager.Instance.GetItemInUse(found);
        for (int i = 0; i < count; i++)
            if (Vector3.Distance(found[i].Transform.Position, here) < Near && task.CheckCondition(found[i])) return true;
        return false;
    }
}
