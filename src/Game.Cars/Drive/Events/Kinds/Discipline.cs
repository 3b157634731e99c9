using RooftopRedline.Engine.Ui;

namespace Game.Cars;

/// <summary>A run by the rule of its kind: the board, what stands on the course, how one wins and loses, and what the game says then.</summary>
abstract class Discipline(MenuController menu)
{
    protected readonly MenuController Menu = menu;

    protected EventProperties Event => Menu.eventProperties!;

    public virtual string Title => Event.Kind!.Title;
    public abstract Element Board { get; }
    public abstract Element Boost { get; }
    public abstract Text BoostPrice { get; }

    /// <summary>The course that is laid out.</summary>
    public abstract ref SceneObject? Course { get; }

    /// <summary>None: one may take as long as one likes.</summary>
    public virtual Text? TimerLabel => null;

    /// <summary>What has to be passed, and its colour until the last one.</summary>
    public virtual (string Template, Colour Colour)? Gate => null;

    public virtual Text? GatesPassed => null;
    public virtual Text? GatesInAll => null;

    /// <summary>Adds what is left to drive at, where no gates lead along.</summary>
    public virtual void FindTargets(List<SceneObject> targets) { }

    public virtual bool StartsOnCourse => false;        // else in its ring
    public virtual bool StaysInPlace => false;          // its ground is a place, not a road: there whoever is stuck begins again
    public virtual bool ClearsCity => true;             // of small things, for a course that needs the room
    public virtual bool ShadesCourse => false;          // what stands there throws shadows; large courses would cost too much
    public virtual bool ShowsLoading => false;

    public virtual void SetUp() { }
    public virtual void Release() { }

    /// <summary>In each frame between "GO!" and the end.</summary>
    public virtual void Drive() { }

    /// <summary>At the last gate. False if the way goes on at the first one.</summary>
    public virtual bool Finish()
    {
        Win();
        return true;
    }

    protected void Win() => Menu.Result.FinishedEvent();
    protected void Lose() => Menu.Result.FailedEvent();

    /// <summary>Won or lost; the course may still be looked at.</summary>
    public virtual void End() { }

    /// <summary>Back in the city.</summary>
    public virtual void Clear() { }

    // ---- what the game says then ---------------------------------------------------------------------------------------

    public virtual (string Heading, string Words) Victory
    {
        get
        {
            float left = TimerLabel != null && Menu.Run.timerClass != null ? Menu.Run.timerClass.time : 0;
            return (TimeTaken, left > 0 ? $"{Event.eventName}, {left:0.0} seconds to spare" : Event.eventName);
        }
    }

    public virtual (string Heading, string Words) Defeat
        => ("Out of time", Event.requiredPointsToComplete > 0 ? $"{Points:N0} of {Event.requiredPointsToComplete:N0} points." : Event.eventName);

    protected virtual float Points => 0;

    protected string TimeTaken => RunTime.Words(Menu.Run.RunSeconds);

    /// <summary>None for a kind that nobody knows, or that isn't driven.</summary>
    public static Discipline? Of(MenuController menu) => menu.eventProperties!.Kind?.Begin?.Invoke(menu);
}
