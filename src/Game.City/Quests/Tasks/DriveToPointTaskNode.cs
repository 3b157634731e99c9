namespace Game.GlobalComponent.Qwest;

public class DriveToPointTaskNode : TaskNode
{
    public Transform? PointPosition;                // otherwise its own place
    public VehicleList VehicleName;                 // none: any model
    public VehicleType VehicleType = VehicleType.Any;
    public float PointRadius = 2;                   // metres

    public override BaseTask ToPo() => Fill(new DriveToPointTask());

    protected T Fill<T>(T task) where T : VehiclePointTask
    {
        (task.PointPosition, task.SpecificVehicleName) = (PlaceOf(PointPosition), VehicleName);
        (task.VehicleType, task.PointRadius) = (VehicleType, PointRadius);
        return ToPoBase(task);
    }

    /// <summary>Whoever is on foot goes back there. A task that is over at once would send him here again, for ever.</summary>
    public override void ProceedTaskLinks(BaseTask task, List<BaseTask> tasks, List<TaskNode> nodes)
    {
        base.ProceedTaskLinks(task, tasks, nodes);
        if (task.PrevTask is not (TeleportPlayerToPositionTask or BuyGameItemTask or CounterTask)) return;
        World.Log.Error($"{Object.Path} can't go back to {PrevTask!.Object.Name}, which doesn't wait for the player.", Object);
        task.PrevTask = null;
    }
}
