namespace Game.GlobalComponent.Qwest;

public sealed class StealAVehicleTaskNode : TaskNode
{
    public VehicleList VehicleName;                 // none: any model
    public VehicleType VehicleType = VehicleType.Any;
    public bool OrTank;                             // will do as well
    public bool DrivesAbout;                        // only one will do, which drives about near him
    public int MarksCount;
    public string MarksType = "", BackIn = "";

    public override BaseTask ToPo() => ToPoBase(new StealAVehicleTask
    {
        SpecificVehicleName = VehicleName, VehicleType = VehicleType, countVisualMarks = MarksCount, markVisualType = MarksType,
        BackIn = BackIn, DrivesAbout = DrivesAbout, OrTank = OrTank,
    });
}
