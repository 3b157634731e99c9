namespace Game.GlobalComponent.Qwest;

/// <summary>
/// Whoever has to find a vehicle is led to the nearest one that waits for somebody and to which he can walk. Where there is none, to the nearest
/// place at which one is parked.
/// </summary>
public sealed class WayToVehicle : Component
{
    const float Period = 0.5f;                      // seconds
    const float Stride = 6, Above = 60;             // metres between two looks for water, and from how high

    readonly DrivableVehicle[] found = new DrivableVehicle[SearchProcess<DrivableVehicle>.C_ARRAY_SIZE];
    readonly SceneObject goal = new("Vehicle");
    ParkedVehicles parked = null!;

    protected override void Started()
    {
        Object.Add(goal);
        parked = World.Find<ParkedVehicles>()!;
        Every(Period, Look);
    }

    void Look()
    {
        if (GameEventManager.Instance.MarkedQwest?.currentTask is not SearchingTask task) return;
        var before = task.Target;
        if (task is CheckAVehicleTast) task.Target = StartSpontaiousQuest.Instance.questCar?.Transform;
        else if (task is StealAVehicleTask steal) task.Target = Nearest(steal, PlayerInteractionsManager.Instance.GetPlayerPosition());
        if (task.Target != before) GameEventManager.Instance.RefreshQwestArrow();
    }

    Transform? Nearest(StealAVehicleTask task, Vector3 here)
    {
        (Transform? best, float nearest) = (null, parked.InSight);
        int count = PoolManager.Instance.GetItemInUse(found);
        for (int i = 0; i < count; i++)
        {
            var vehicle = found[i];
            if (!task.CheckCondition(vehicle) || vehicle.DummyDriver != null || !vehicle.IsAbleToEnter()) continue;
            float distance = Vector3.Distance(vehicle.Transform.Position, here);
            if (distance < nearest && IsOnThisSide(here, vehicle.Transform.Position)) (best, nearest) = (vehicle.Transform, distance);
        }
        if (best != null) return best;
        var place = parked.Nearest(task.CheckCondition, here, atLeast: parked.InSight) ?? parked.Nearest(task.CheckCondition, here, atLeast: 0);
        if (place is not { } there) return null;
        goal.Transform.Position = there;
        return goal.Transform;
    }

    /// <summary>Nobody swims through a canal to a car.</summary>
    bool IsOnThisSide(Vector3 here, Vector3 there)
    {
        int strides = (int)(Vector3.Distance(here, there) / Stride);
        for (int i = 1; i < strides; i++)
        {
            var spot = Vector3.Lerp(here, there, (float)i / strides) + Vector3.UnitY * Above;
            if (World.Physics.Queries.Ray(spot, -Vector3.UnitY, Above * 2, out var ground, Layers.Surface) && ground.Collider.Layer == Layers.Water)
                return false;
        }
        return true;
    }
}
