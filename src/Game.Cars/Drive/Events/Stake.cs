namespace Game.Cars;

/// <summary>
/// The money that a run may cost. Until the run is decided it is remembered, so that whoever closes the game in the middle, or loses it
/// to a crash, has it back.
/// </summary>
static class Stake
{
    const string AtRisk = "EventStake";

    public static void Take(int amount)
    {
        Saved.Add(SavedKeys.Cash, -amount);
        Saved.Set(AtRisk, amount);
    }

    /// <summary>The run is decided: whatever was taken stays where it is.</summary>
    public static void Settle() => Saved.Delete(AtRisk);

    /// <summary>How much came back.</summary>
    public static int GiveBack()
    {
        if (!World.Current.Store.Has(AtRisk)) return 0;
        int amount = Saved.Int(AtRisk);
        Saved.Add(SavedKeys.Cash, amount);
        Saved.Add(SavedKeys.TotalLose, -1);
        Settle();
        return amount;
    }
}
