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
        TakeLevel(ReachedLevel);
        hasNextLeague = true;
    }

    void TakeLevel(int level) => (eventLevel, eventLevelNoZero) = (level, Math.Clamp(level, 1, HighestLevel));

    /// <summary>When the player has seen what he has won. Nothing moves while he reads it.</summary>
    void ShowNextLeague()
    {
        if (!hasNextLeague) return;
        hasNextLeague = false;
        kervController.handbrakeInput = 1;
        Clock.Scale = 0;
        EnableCarSounds(false);
        nextLevelParent.IsShown = true;
    }

    static int ReachedLevel => TheManager.currentEventLevel(TheManager.currentLeague(TheManager.currentCup));

    public void DisableNextLeagueParent()
    {
        kervController.handbrakeInput = 0;
        Clock.Scale = 1;
        EnableCarSounds(true);
        nextLevelParent.IsShown = false;
        World.Assets.FreeUnused();
    }

    public void NextLeagueInstantiate() { }
}
