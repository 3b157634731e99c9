namespace Game.GlobalComponent.Qwest;

public class DriveToPointTaskNode : TaskNode
{
    public Transform? PointPosition;                // otherwise its own place
    public VehicleList VehicleName;                 // none: any model
    public VehicleType VehicleType = VehicleType.Any;
    public bool OrTank;                             // will do as well
    public float PointRadius = 2;                   // metres
    public string Rider = "";                       // who of the story comes with him
    public int NeededSpeed;                         // kilometres per hour, for a jump

    public override BaseTask ToPo() => Fill(new DriveToPointTask { NeededSpeed = NeededSpeed });

    protected T Fill<T>(T task) where T : VehiclePointTask
    {
        (task.PointPosition, task.SpecificVehicleName) = (PlaceOf(PointPosition), VehicleName);
        (task.VehicleType, task.OrTank, task.PointRadius, task.Rider) = (VehicleType, OrTank, PointRadius, Rider);
        return ToPoBase(task);
    }
}
