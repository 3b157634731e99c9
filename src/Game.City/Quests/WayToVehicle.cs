namespace Game.GlobalComponent.Qwest;

/// <summary>
/// Whoever has to find a vehicle is led to the nearest one that waits for somebody and to which he can walk. Where there is none, to the nearest
/// place at which one is parked.
/// </summary>
public sealed class WayToVehicle : Component
{
    const float Period = 0.5f;                      // seconds
    const int MostLooks = 4;                        // beyond the water
    const float MuchNearer = 2, Detour = 4;         // times; the second as far as he would go for one on his own side of the water
    const float Stride = 6, Above = 60;             // metres between two looks for water, and from how high

    readonly DrivableVehicle[] found = new DrivableVehicle[SearchProcess<DrivableVehicle>.C_ARRAY_SIZE];
    readonly SceneObject goal = new("Vehicle");
    ParkedVehicles parked = null!;
    (Transform? Vehicle, Vector3 Place) seen;       // at the last look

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
        if (task is CheckAVehicleTast offer) task.Target = offer.Car ?? Mark(offer.carSpawnPoint);
        else if (task is StealAVehicleTask steal) task.Target = steal.HisOwn?.Transform ?? (steal.DrivesAbout ? TrafficManager.Instance.Sought?.Transform : Nearest(steal, PlayerInteractionsManager.Instance.GetPlayerPosition()));
        if (task.Target != before) GameEventManager.Instance.RefreshQwestArrow();
    }

    Transform? Nearest(StealAVehicleTask task, Vector3 here)
    {
        int count = PoolManager.Instance.GetItemInUse(found);
        float distance = -1;
        Transform? beyond = null;
        for (int tries = 0; tries < MostLooks && FindNext(task, here, count, ref distance) is { } vehicle; tries++)
        {
            if (IsOnThisSide(here, vehicle.Position)) return Keeps(task, here, distance) || !HasStood(vehicle) ? task.Target ?? vehicle : vehicle;
            beyond ??= vehicle;
        }
        if (Keeps(task, here, float.PositiveInfinity)) return task.Target;
        var place = IsOnTheWayToPlace(task, here) ? goal.Transform.Position
            : parked.Nearest(task.CheckCondition, here, atLeast: parked.InSight) ?? parked.Nearest(task.CheckCondition, here, atLeast: 0);
        // From a pier there is water between him and the beach.
        bool isWorthTheWay = beyond != null && !(place is { } own && Vector3.Distance(own, here) < Vector3.Distance(beyond.Position, here) * Detour);
        return isWorthTheWay ? beyond : place is { } there ? Mark(there) : null;
    }

    /// <summary>Another place is the next as soon as this one is in sight, but so far away he can't see yet that it's empty.</summary>
    bool IsOnTheWayToPlace(StealAVehicleTask task, Vector3 here)
        => task.Target == goal.Transform && Vector3.Distance(goal.Transform.Position, here) > parked.Near;

    /// <summary>Traffic that has only just come has no driver for a moment, and then it is gone.</summary>
    bool HasStood(Transform vehicle)
    {
        const float still = 0.5f;                   // metres
        var before = seen;
        seen = (vehicle, vehicle.Position);
        return before.Vehicle == vehicle && Vector3.Distance(before.Place, vehicle.Position) < still;
    }

    Transform Mark(Vector3 place)
    {
        goal.Transform.Position = place;
        return goal.Transform;
    }

    static bool Waits(StealAVehicleTask task, DrivableVehicle vehicle) => task.CheckCondition(vehicle) && vehicle.DummyDriver == null
        && !PlayerManager.Instance.Player.Object.IsWithin(vehicle.Object) && vehicle.IsAbleToEnter()
        && vehicle.IsFit;

    /// <summary>He is on his way to one already, and no other is much nearer.</summary>
    static bool Keeps(StealAVehicleTask task, Vector3 here, float nearest) => task.Target?.Object.Find<DrivableVehicle>() is { IsActive: true } chosen
        && Waits(task, chosen) && Vector3.Distance(chosen.Transform.Position, here) < nearest * MuchNearer;

    /// <summary>The next one that waits, farther away than the last.</summary>
    Transform? FindNext(StealAVehicleTask task, Vector3 here, int count, ref float distance)
    {
        (Transform? best, float least, float nearest) = (null, distance, parked.InSight);
        for (int i = 0; i < count; i++)
        {
            float away = Vector3.Distance(found[i].Transform.Position, here);
            if (away <= least || away >= nearest) continue;
            if (!Waits(task, found[i])) continue;
            (best, nearest) = (found[i].Transform, away);
        }
        distance = nearest;
        return best;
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
