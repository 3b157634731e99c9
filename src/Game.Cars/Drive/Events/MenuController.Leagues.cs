using RooftopRedline.Engine.Ui;

namespace Game.Cars;

// The league of the player decides how much a diamond buys in a run.
public sealed partial class MenuController
{
    public Element nextLevelParent = null!;

    const int HighestLevel = 10;

    bool hasNextLeague;

    public void CheckForNextLeague()
    {
        int stored = Saved.Int(SavedKeys.CurrentEventLevel);
        if (stored == HighestLevel) return;
        int reached = ReachedLevel;
        if (reached == stored) return;
        Saved.Set(SavedKeys.CurrentEventLevel, reached);
        NextLeague();
    }

    public void NextLeague()
    {
        eventLevel = ReachedLevel;
        eventLevelNoZero = Math.Clamp(eventLevel, 1, HighestLevel);
        hasNextLeague = true;
    }

    /// <summary>Once the car stands and the road is free.</summary>
    void ShowNextLeague()
    {
        if (!hasNextLeague) return;
        hasNextLeague = false;
        kervController.handbrakeInput = 1;
        nextLevelParent.IsShown = true;
    }

    static int ReachedLevel => TheManager.currentEventLevel(TheManager.currentLeague(TheManager.currentCup));

    public void DisableNextLeagueParent()
    {
        kervController.handbrakeInput = 0;
        nextLevelParent.IsShown = false;
        World.Assets.FreeUnused();
    }

    public void NextLeagueInstantiate() { }
}
