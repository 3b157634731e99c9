/*
 * Makes a CheckAVehicleTast, which lays out the vehicle on offer and waits for the hero to take
 * one of its model.
 */
namespace Game.GlobalComponent.Qwest;

public sealed class UseAVehicleTaskNode : TaskNode
{
    public VehicleList VehicleName;                 // both are known by the offer
    public VehicleType VehicleType = VehicleType.Any;
    public int MarksCount;
    public string MarksType = "";
    public Transform? carSpawnPointPosition;        // otherwise its own place

    /// <summary>
    /// The position is read here once, so moving the object later doesn't move the car.
    /// </summary>
    public override BaseTask ToPo() => ToPoBase(new CheckAVehicleTast
    {
        countVisualMarks = MarksCount, markVisualType = MarksType, carSpawnPoint = PlaceOf(carSpawnPointPosition),
    });
}
