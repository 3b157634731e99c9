using RooftopRedline.Engine.Ui;

namespace Game.Cars;

// The league of the player decides how much a diamond buys in a run.
public sealed partial class MenuController
{
    public Element nextLevelParent = null!;

    const int HighestLevel = 10;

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
