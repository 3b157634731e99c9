namespace Game.GlobalComponent.Qwest;

/// <summary>Something to do at a place, and in a vehicle. Whoever loses it goes back to the task before, where he finds another.</summary>
public abstract class VehiclePointTask : BaseTask
{
    public Vector3 PointPosition;
    public VehicleList SpecificVehicleName;         // none: any model
    public VehicleType VehicleType = VehicleType.Any;
    public bool OrTank;                             // will do as well
    public float PointRadius = 2;                   // metres
    public string Rider = "";                       // who of the story comes with him, and stands nowhere meanwhile

    public QwestVehiclePoint? point;

    /// <summary>On foot there is nothing to begin with, unless no task helps him to a vehicle.</summary>
    protected bool MustGetOneFirst => PrevTask != null && !PlayerInteractionsManager.Instance.IsDrivingAVehicle();

    /// <summary>Whoever is on foot goes back. If all before it is over at once, or sends him back as well, he would go round for ever.</summary>
    public bool SomebodyWaitsBefore(int mostTasks)
    {
        var before = PrevTask;
        for (int step = 0; step < mostTasks; step++)
        {
            if (before is not VehiclePointTask) return before is not { MayEndAtOnce: true };
            before = before.PrevTask;
        }
        return false;
    }

    protected void LayOutPoint()
    {
        var runner = GameEventManager.Instance;
        point = PoolManager.Instance.GetFromPool<QwestVehiclePoint>(runner.QwestVehiclePointPrefab!, runner.Object);
        PoolManager.Instance.AddBeforeReturnEvent(point, Forget);
        point.Task = this;
        point.SetRadius(PointRadius);
        point.Transform.Position = PointPosition;
        Target = point.Transform;
    }

    void Forget(SceneObject gone)
    {
        if (point?.Object != gone) return;
        point.Task = null;
        (point, Target) = (null, null);
    }

    protected bool IsRightModel(DrivableVehicle vehicle) => IsSuchA(SpecificVehicleName, VehicleType.Any, vehicle);

    protected bool IsRight(DrivableVehicle vehicle) => IsSuchA(SpecificVehicleName, VehicleType, vehicle, OrTank);

    /// <summary>He hears of it late, and may sit in the next one already.</summary>
    public override void PlayerDeadEvent(SuicideAchievment.DethType type)
    {
        if (MustGetOneFirst) GoBack();
    }

    public override void Finished()
    {
        PoolManager.Instance.ReturnToPool(point);
        base.Finished();
    }

    public override string? Emblem => "car";
}
