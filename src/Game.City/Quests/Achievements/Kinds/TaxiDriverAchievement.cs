/// <summary>Drive a taxi for some time, in as many rides as one likes.</summary>
public sealed class TaxiDriverAchievement : Achievement
{
    const int StartTime = 600;      // seconds

    public float timeLeft;
    public bool isTimerOn;          // he drives one

    public override void Init()
    {
        timeLeft = StartTime;
        achiveParams = new(false, 0, StartTime);
    }

    public override void GetIntoVehicleEvent(DrivableVehicle vehicle) => isTimerOn = vehicle.VehicleSpecificPrefab.Name == VehicleList.Taxi;

    public override void GetOutVehicleEvent(DrivableVehicle vehicle) => EndRide();

    /// <summary>It is told late, and the next ride may have begun.</summary>
    public override void PlayerDeadEvent(SuicideAchievment.DethType type)
    {
        if (!PlayerInteractionsManager.Instance.IsDrivingAVehicle()) EndRide();
    }

    protected override void Late()
    {
        if (!isTimerOn) return;
        timeLeft -= Clock.FrameTime;
        if (timeLeft > 0) return;
        isTimerOn = false;
        AchievComplite();
    }

    void EndRide()
    {
        SaveRide();
        isTimerOn = false;
    }

    /// <summary>A crash costs him some seconds, not the whole way.</summary>
    void SaveRide()
    {
        if (isTimerOn) SaveAchiev();
    }

    protected override void Created() => World.Store.Remembering += SaveRide;
    protected override void Destroyed() => World.Store.Remembering -= SaveRide;

    public override void SaveAchiev()
    {
        achiveParams.achiveCounter = StartTime - (int)timeLeft;
        base.SaveAchiev();
    }

    public override void LoadAchiev()
    {
        base.LoadAchiev();
        timeLeft = StartTime - achiveParams.achiveCounter;
    }
}
