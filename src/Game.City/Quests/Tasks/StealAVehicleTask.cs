namespace Game.GlobalComponent.Qwest;

/// <summary>Take a vehicle, perhaps a certain one. Signs float over the nearest that will do.</summary>
public sealed class StealAVehicleTask : SearchingTask
{
    public VehicleList SpecificVehicleName;         // none: any model
    public VehicleType VehicleType = VehicleType.Any;
    public bool OrTank;                             // will do as well
    public bool DrivesAbout;                        // only one will do, which drives about near him until he has it
    public int countVisualMarks;
    public string markVisualType = "";
    public string BackIn = "";                      // says so instead while the one that he has got out of will do; "{in}" says how into that kind

    const float StillHis = 100;                     // metres away

    (string In, string Words) wayBack = ("", "");
    readonly List<DrivableVehicle> taken = [];      // in earlier rounds

    public override void Init(Qwest qwest)
    {
        base.Init(qwest);
        taken.Clear();
    }

    public override void TaskStart()
    {
        searchGo = SearchProcessing.Begin(this, new SearchProcess<DrivableVehicle>(CheckCondition)
        {
            countMarks = countVisualMarks, markType = markVisualType,
        });
        if (DrivesAbout) TrafficManager.Instance.Seek(IsSuch);
        base.TaskStart();
    }

    public override void Finished()
    {
        if (DrivesAbout) TrafficManager.Instance.Seek(null);
        base.Finished();
    }

    bool IsSuch(DrivableVehicle vehicle) => IsSuchA(SpecificVehicleName, VehicleType, vehicle, OrTank);

    /// <summary>In a round none counts twice.</summary>
    public bool CheckCondition(DrivableVehicle vehicle)
        => IsSuch(vehicle) && !(DrivesAbout && vehicle != TrafficManager.Instance.Sought) && !(Progress.Done > 0 && taken.Contains(vehicle));

    /// <summary>Whoever is told to get back onto his motorbike doesn't mean the bus beside it.</summary>
    public override bool Refuses(DrivableVehicle vehicle) => !CheckCondition(vehicle) || HisOwn is { } own && own != vehicle;

    /// <summary>Whoever has only got out doesn't need another one.</summary>
    public DrivableVehicle? HisOwn => BackIn != "" && Riding.LeftBehind is { } vehicle && CheckCondition(vehicle) && vehicle.IsFit
        && HeIsWithin(StillHis, vehicle.Transform.Position) ? vehicle : null;

    public override void GetIntoVehicleEvent(DrivableVehicle vehicle)
    {
        if (!CheckCondition(vehicle)) return;
        taken.Add(vehicle);
        PoolManager.Instance.AddBeforeReturnEvent(vehicle, _ => taken.Remove(vehicle));         // it comes back as another one
        // He was asked to: whoever is pulled out now may be angry, but it brings no star.
        if (vehicle.DummyDriver is { DriverDead: false } driver) driver.DummyExitEvent += static () => FactionsManager.Instance.Pardon();
        CurrentQwest.MoveToTask(NextTask);
    }

    public override string Says => HisOwn is { } vehicle ? WayBack(vehicle.WayIn) : TaskText;

    /// <summary>Asked in every frame.</summary>
    string WayBack(string into)
    {
        if (wayBack.In != into) wayBack = (into, BackIn.Replace("{in}", into));
        return wayBack.Words;
    }

    public override StepProgress Progress => NextTask is CounterTask counter ? counter.Rounds : default;

    public override string Sign => "get_in";

    /// <summary>Also when he sits in one of the right kind: it is another one that he needs now. How he gets in stands at each vehicle that he can reach.</summary>
    public override StepHint Hint => Riding.inVehicle ? AtHand(Key.E, "Not this one. Get out") : default;
}
