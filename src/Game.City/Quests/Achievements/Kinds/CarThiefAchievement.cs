/// <summary>Take a seat in each of several kinds of vehicle, whosever they are.</summary>
public sealed class CarThiefAchievement : Achievement
{
    /// <summary>
    /// Part of the key under which the rest is stored, so another value would no longer find lists
    /// saved before.
    /// </summary>
    const string Saved = "CarsList";

    public List<VehicleList> vehicleList = [];
    public List<VehicleList> carsYouNeed = [];      // still

    public Func<VehicleList, string> TitleOf = static model => $"{model}";

    public override string Missing => string.Join(", ", carsYouNeed.Select(TitleOf));

    public override void Init()
    {
        vehicleList = carsYouNeed;
        // The target is the length of the list, which therefore has to be filled before Init:
        // three models give 0 out of 3.
        achiveParams = new(false, 0, carsYouNeed.Count);
    }

    public override void GetIntoVehicleEvent(DrivableVehicle vehicle)
    {
        var model = vehicle.VehicleSpecificPrefab.Name;
        // Remove takes out one entry and returns false if there is none, so a second ride in the
        // same model counts only if it is listed twice.
        if (!carsYouNeed.Remove(model)) return;
        if (GameManager.ShowDebugs) World.Log.Message($"Dude, You stole my {model}", Object);
        Advance(achiveParams.achiveCounter + 1, isReached: carsYouNeed.Count == 0);
    }

    public override void SaveAchiev()
    {
        base.SaveAchiev();
        BaseProfile.StoreArray(carsYouNeed, achievementName + Saved);
    }

    public override void LoadAchiev()
    {
        base.LoadAchiev();
        // A finished achievement doesn't need its rest. Otherwise the stored one is copied into a
        // new list, and null leaves the list as it was.
        if (!achiveParams.isDone && BaseProfile.ResolveArray<VehicleList>(achievementName + Saved) is { } rest) carsYouNeed = [.. rest];
    }
}
