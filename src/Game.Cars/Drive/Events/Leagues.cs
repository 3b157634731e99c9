using RooftopRedline.Engine.Ui;

namespace Game.Cars;

/// <summary>The league of the player decides how much a diamond buys in a run.</summary>
public sealed class Leagues : DrivePart
{
    public Element nextLevelParent = null!;

    public int eventLevel;

    /// <summary>1 to 10.</summary>
    public int eventLevelNoZero = 1;

    const int HighestLevel = 10;
    const float Rolls = 3, Stands = 1;          // km/h, and seconds

    bool hasNextLeague;
    double rolled;

    protected override void Created() => TakeLevel(Saved.Int(SavedKeys.CurrentEventLevel));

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
        (hasNextLeague, rolled) = (true, Clock.GameTime);
    }

    void TakeLevel(int level) => (eventLevel, eventLevelNoZero) = (level, Math.Clamp(level, 1, HighestLevel));

    /// <summary>When he stands in free drive: a camera flashes at full speed, and whoever has won a run may drive on at once.</summary>
    protected override void Frame()
    {
        if (kervController.speed > Rolls || Drive.Run.IsInEvent || !Drive.Hud.gamePlayParent.IsActive) rolled = Clock.GameTime;
        else if (Clock.GameTime > rolled + Stands) ShowNextLeague();
    }

    /// <summary>When the player has seen what he has won. Nothing moves while he reads it.</summary>
    void ShowNextLeague()
    {
        if (!hasNextLeague) return;
        hasNextLeague = false;
        kervController.handbrakeInput = 1;
        Clock.Scale = 0;
        TheManager.EnableCarSounds(false);
        nextLevelParent.IsShown = true;
    }

    static int ReachedLevel => Career.currentEventLevel(Career.currentLeague(Career.currentCup));

    public void DisableNextLeagueParent()
    {
        kervController.handbrakeInput = 0;
        Clock.Scale = 1;
        TheManager.EnableCarSounds(true);
        nextLevelParent.IsShown = false;
        World.Assets.FreeUnused();
    }

    public void NextLeagueInstantiate() { }
}
