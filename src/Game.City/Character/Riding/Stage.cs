namespace Game.Character;

/// <summary>One piece of the way into a vehicle or out of it. `Ride.Begin` enters it and ends it.</summary>
public abstract class Stage(Ride ride)
{
    protected Ride Ride => ride;

    public bool IsNow => ride.Now == this;
}

public sealed class OnFoot(Ride ride) : Stage(ride);
public sealed class WalksToDoor(Ride ride) : Stage(ride);
public sealed class TakesSeat(Ride ride) : Stage(ride);
public sealed class Drives(Ride ride) : Stage(ride);
public sealed class StepsOut(Ride ride) : Stage(ride);
public sealed class JumpsOut(Ride ride) : Stage(ride);
