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

    /// <summary>Whoever drove off to the garage, or closed the game, before he stood still hears of it now.</summary>
    protected override void Created()
    {
        TakeLevel(Saved.Int(SavedKeys.CurrentEventLevel));
        (hasNextLeague, rolled) = (Saved.Int(SavedKeys.UntoldLeague) > 0, Clock.GameTime);
    }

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
        Saved.Set(SavedKeys.UntoldLeague, 1);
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
        Saved.Delete(SavedKeys.UntoldLeague);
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
