namespace Game.Character;

/// <summary>One piece of the way into a vehicle or out of it, with what it alone needs. `Ride.Begin` enters it and ends it.</summary>
public abstract class Stage(Ride ride)
{
    protected Ride Ride => ride;
    protected DrivableVehicle Vehicle => ride.Vehicle!;
    protected static Player Hero => Ride.Hero;
    protected static AnimationController Moves => PlayerManager.Instance.AnimationController;
    protected static Clock Clock => Hero.Clock;

    public bool IsNow => ride.Now == this;

    internal virtual void Enter() { }
    internal virtual void Step() { }
    internal virtual void Frame() { }

    /// <summary>After the animators.</summary>
    internal virtual void Late() { }

    /// <summary>It ends, however that comes, and gives back what it took unless the next one goes on with it.</summary>
    internal virtual void Exit(Stage next) { }
}
