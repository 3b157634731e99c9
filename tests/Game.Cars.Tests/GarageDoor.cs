namespace Game.Tests;

/// <summary>Opens the garage with whatever a player has saved.</summary>
static class GarageDoor
{
    public static MainGarageManager Garage => MainGarageManager.instance!;

    /// <summary>Whoever writes nothing, not even an empty store, has never played.</summary>
    public static PlaySession Open(Action<Store>? write = null)
    {
        var file = new MemoryFile();
        if (write != null)
        {
            using var before = PlaySession.Open(static () => [], file);
            BaseProfile.StoreValue(true, "PerformanceDetected");
            BaseProfile.StoreValue(true, "PPConfirmed");
            write(before.Store);
            before.Store.Save();
            before.Advance(0.1f);
        }
        var play = PlaySession.Open("MainGarage", store: file);
        play.Advance(1.2f);
        return play;
    }
}
