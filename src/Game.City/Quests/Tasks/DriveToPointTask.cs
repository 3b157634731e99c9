namespace Game.GlobalComponent.Qwest;

/// <summary>Drive there.</summary>
public class DriveToPointTask : VehiclePointTask
{
    public int NeededSpeed;                         // kilometres per hour; he is shown his own beside it

    public override StepProgress Progress => NeededSpeed > 0 && Riding is { inVehicle: true, LastDrivableVehicle: { } vehicle }
        ? new(Math.Max(0, (int)vehicle.Speed()), NeededSpeed, Unit: " km/h") : default;

    public override void TaskStart()
    {
        if (MustGetOneFirst)
        {
            GoBack();
            return;
        }
        base.TaskStart();
        LayOutPoint();
    }

    /// <summary>In the wrong one he may come again.</summary>
    public override void PointReachedByVehicleEvent(Vector3 position, BaseTask? task, DrivableVehicle vehicle)
    {
        if (task != this || !IsRight(vehicle)) return;
        PoolManager.Instance.ReturnToPool(point);
        GoOn();
    }

    protected virtual void GoOn() => CurrentQwest.MoveToTask(NextTask);

    /// <summary>Its door shuts late, and he may sit in the next one already.</summary>
    public override void GetOutVehicleEvent(DrivableVehicle vehicle)
    {
        if (MustGetOneFirst || PlayerInteractionsManager.Instance.LastDrivableVehicle is { } next && !IsRight(next)) GoBack();
    }
}
