namespace Game.GlobalComponent.Qwest;

/// <summary>Park it there. Somebody takes it away.</summary>
public sealed class LeaveACarAtPointTask : VehiclePointTask
{
    const float Moment = 3, Watched = 15;           // seconds for which nobody takes it away at all, and before his eyes
    const float Bump = 0.035f;                      // share of a vehicle's health, such as one crash at 40 km/h takes

    public float Range = 10;                        // metres from the point to the parked vehicle
    public string AtPointDialog = "";
    public string Bumped = "";                      // says so instead, once he has crashed with what he shall drive gently

    bool hasCrashed, wasGreeted;

    public override IEnumerable<string> Words => [.. base.Words, AtPointDialog];

    public override void Init(Qwest qwest)
    {
        base.Init(qwest);
        hasCrashed = wasGreeted = false;
    }

    public override void TaskStart()
    {
        base.TaskStart();
        if (MustGetOneFirst)
        {
            GoBack();
            return;
        }
        LayOutPoint();
        if (Bumped != "") Watch(FeelBumps());
    }

    IEnumerator<Wait> FeelBumps()
    {
        for (float whole = Health; !hasCrashed; whole = MathF.Max(whole, Health))
        {
            yield return Wait.NextFrame;
            hasCrashed = Health < whole - Bump;
        }
    }

    /// <summary>Of what he drives, as a share.</summary>
    static float Health => Riding is { inVehicle: true, LastDrivableVehicle: { } vehicle } && vehicle.GetVehicleStatus().Health is var health
        ? health.Current / health.Max : 1;

    public override string Says => hasCrashed ? Bumped : TaskText;
    public override string Did => Says;

    public override void PointReachedByVehicleEvent(Vector3 position, BaseTask? task, DrivableVehicle vehicle)
    {
        if (task != this || wasGreeted || !IsRightModel(vehicle)) return;
        wasGreeted = true;              // whoever shunts to and fro there has heard it
        StartDialog(AtPointDialog);
    }

    /// <summary>Whoever was carried out of it hasn't parked it.</summary>
    public override void GetOutVehicleEvent(DrivableVehicle vehicle)
    {
        DialogManager.Withdraw(AtPointDialog);          // it was about how he drives
        bool isThere = !PlayerInteractionsManager.Instance.Player.Dead
            && Vector3.Distance(vehicle.MainRigidbody.Transform.Position, PointPosition) < Range;
        if (!isThere || !IsRight(vehicle))
        {
            GoBack();
            return;
        }
        PlayerInteractionsManager.Instance.StartRoutine(TakeAway(vehicle));
        CurrentQwest.MoveToTask(NextTask);
    }

    /// <summary>Unless he gets in again: then it is his. And what went by itself may be somebody else's by now.</summary>
    static IEnumerator<Wait> TakeAway(DrivableVehicle vehicle)
    {
        var riding = PlayerInteractionsManager.Instance;
        var hero = riding.Player;
        bool isGone = false;
        PoolManager.Instance.AddBeforeReturnEvent(vehicle, _ => isGone = true);
        bool IsParked() => !isGone && vehicle.IsAlive && !(riding.inVehicle && riding.LastDrivableVehicle == vehicle);

        while (hero.Object.Parent == vehicle.Object) yield return Wait.NextFrame;
        double parked = vehicle.Clock.GameTime;
        yield return Wait.Seconds(Moment);
        while (IsParked() && TrafficManager.IsInSight(vehicle.Transform.Position) && vehicle.Clock.GameTime < parked + Watched)
            yield return Wait.NextFrame;
        if (IsParked() && !hero.IsTransformer && !PoolManager.Instance.ReturnToPool(vehicle.Object)) vehicle.Object.Destroy();
    }

    /// <summary>He may still roll on, so he isn't told at the edge of what counts. Whoever has got out waits only for its door.</summary>
    public override StepHint Hint => !Riding.inVehicle || !HeIsWithin(MathF.Max(PointRadius, Range / 2), PointPosition) ? default
        : Flies ? new(Key.None, "Land, and get out") : new(WayOut, "Stop, and get out");
}
