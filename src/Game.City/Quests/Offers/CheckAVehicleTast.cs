namespace Game.GlobalComponent.Qwest;

/// <summary>Lays out the vehicle on offer and waits until the hero sits in it, or in one of its model.</summary>
public sealed class CheckAVehicleTast : SearchingTask
{
    public int countVisualMarks;
    public string markVisualType = "";
    public string questVehicleFromTaskname = "", neededVehicleName = "";
    public Vector3 carSpawnPoint;

    public override void TaskStart()
    {
        var starter = StartSpontaiousQuest.Instance;
        if (!Waits) starter.SummonCar(carSpawnPoint);           // he may have got out of it on the way
        questVehicleFromTaskname = starter.questCar == null ? "" : NameOf(starter.questCar.Get<DrivableVehicle>());
        searchGo = SearchProcessing.Begin(this, new SearchProcess<DrivableVehicle>(CheckCondition)
        {
            countMarks = countVisualMarks, markType = markVisualType,
        });
        base.TaskStart();
    }

    /// <summary>It may have been cleared away while he was elsewhere. When he comes, it is there.</summary>
    public Transform? Car
    {
        get
        {
            var starter = StartSpontaiousQuest.Instance;
            if (!Waits && SectorManager.Instance.IsInActiveSector(carSpawnPoint)) starter.SummonCar(carSpawnPoint);
            return Waits ? starter.questCar!.Transform : null;
        }
    }

    static bool Waits => StartSpontaiousQuest.Instance.questCar?.Get<DrivableVehicle>() is { IsFit: true };

    bool CheckCondition(DrivableVehicle vehicle)
    {
        neededVehicleName = NameOf(vehicle);
        return neededVehicleName == questVehicleFromTaskname;
    }

    static string NameOf(DrivableVehicle vehicle) => vehicle.VehicleSpecificPrefab.Name.ToString();

    /// <summary>A robot who folds into a car of that model is still himself.</summary>
    public override void GetIntoVehicleEvent(DrivableVehicle vehicle)
    {
        if (CheckCondition(vehicle) && !PlayerManager.Instance.Player.IsTransformer) CurrentQwest.MoveToTask(NextTask);
    }

    public override string Sign => "get_in";
}
