namespace Game.Cars;

/// <summary>How far this car has come, and how well.</summary>
public sealed class DriveTotals : DrivePart
{
    public float driveKM, driftKM, jumpKM;              // since the scene began
    public int totalDriftScore, totalCollectedCash;     // of this drive

    const int ScoreForPoint = 100, CashForPoint = 10;

    float startedDriveKM, startedCarDriveKM, startedDriftKM, startedJumpKM;     // stored when it began
    (float DriftKM, int Cash, int Points) counted;      // by `SaveGame`
    Vector3 lastCarPosition, currentCarPosition;

    protected override void Created()
    {
        string car = TheManager.currentCarID;
        startedDriveKM = Saved.Float(SavedKeys.DriveKM);
        startedCarDriveKM = Saved.Float(car + SavedKeys.TotalDrive);
        startedDriftKM = Saved.Float(car + SavedKeys.TotalDrift);
        startedJumpKM = Saved.Float(car + SavedKeys.TotalJump);
        World.Store.Remembering += Remember;
    }

    protected override void Started()
    {
        lastCarPosition = currentCarPosition = Car.Position;
        Every(1, UpdateDriveKM);
    }

    /// <summary>Whichever way one leaves, also by closing the window.</summary>
    protected override void Destroyed()
    {
        World.Store.Remembering -= Remember;
        Remember();
    }

    public void UpdateDriveKM()
    {
        currentCarPosition = Car.Position;
        driveKM += Vector3.Distance(lastCarPosition, currentCarPosition) / 1000;
        lastCarPosition = currentCarPosition;
    }

    /// <summary>May be called again and again: nothing counts twice.</summary>
    public void SaveCurrentValues()
    {
        string car = TheManager.currentCarID;
        Saved.Set(SavedKeys.DriveKM, startedDriveKM + driveKM);
        Saved.Set(car + SavedKeys.TotalDrive, startedCarDriveKM + driveKM);
        Saved.Set(car + SavedKeys.TotalDrift, startedDriftKM + driftKM);
        Saved.Set(car + SavedKeys.TotalJump, startedJumpKM + jumpKM);
    }

    /// <summary>What the cards of maps and cars show, and what drifting teaches. Only what has come since the last time counts.</summary>
    public void SaveGame()
    {
        var (map, car) = (TheManager.currentMapID, TheManager.currentCarID);
        Saved.Add(SavedKeys.Cash, totalCollectedCash - counted.Cash);
        KeepBest(SavedKeys.MapBestScore(map));
        KeepBest(SavedKeys.CarBestScore(car));
        Saved.Set(SavedKeys.MapTotalDrift(map), Saved.Float(SavedKeys.MapTotalDrift(map)) + driftKM - counted.DriftKM);
        Saved.Set(SavedKeys.CarTotalDrift(car), Saved.Float(SavedKeys.CarTotalDrift(car)) + driftKM - counted.DriftKM);
        int points = totalCollectedCash / CashForPoint + totalDriftScore / ScoreForPoint;
        Career.AddLevelPoints(points - counted.Points);
        counted = (driftKM, totalCollectedCash, points);
    }

    void Remember()
    {
        SaveCurrentValues();
        SaveGame();
    }

    void KeepBest(string key)
    {
        if (totalDriftScore > Saved.Int(key)) Saved.Set(key, totalDriftScore);
    }
}
