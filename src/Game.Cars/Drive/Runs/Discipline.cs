using RooftopRedline.Engine.Ui;

namespace Game.Cars;

/// <summary>What sets one kind of event apart: its board, what stands on its course, how it is won.</summary>
abstract class Discipline(MenuController menu)
{
    protected static readonly Colour LastGate = new(1, 0, 0, 0.1f);

    protected readonly MenuController Menu = menu;

    protected EventProperties Event => Menu.eventProperties!;

    public abstract string Title { get; }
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

    public virtual bool StartsOnCourse => false;        // else in its ring
    public virtual bool ClearsCity => true;             // of small things, for a course that needs the room
    public virtual bool ShadesCourse => false;          // what stands there throws shadows; large courses would cost too much
    public virtual bool ShowsLoading => false;

    public virtual void SetUp() { }
    public virtual void Release() { }

    /// <summary>At the last gate. False if the way goes on at the first one.</summary>
    public virtual bool Finish()
    {
        Menu.FinishedEvent();
        return true;
    }

    /// <summary>Won or lost; the course may still be looked at.</summary>
    public virtual void End() { }

    /// <summary>Back in the city.</summary>
    public virtual void Clear() { }

    public static Discipline? Of(MenuController menu) => menu.eventProperties!.eventType switch
    {
        EventTypes.TimeTrial => new TimeTrial(menu),
        EventTypes.Parkour => new Parkour(menu),
        EventTypes.StreetShow => new StreetShow(menu),
        EventTypes.DriftExtreme => new DriftExtreme(menu),
        _ => null,
    };
}
