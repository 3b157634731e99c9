namespace Game.Character;

/// <summary>Knows where the hero is between the street and a driver's seat, and what may follow.</summary>
public sealed class Ride
{
    readonly Dictionary<Stage, Stage[]> followers;

    public Ride()
    {
        (Foot, Walk, Seat, Wheel, Exit, Jump) = (new(this), new(this), new(this), new(this), new(this), new(this));
        followers = new()
        {
            [Foot] = [Walk, Seat, Wheel],
            [Walk] = [Foot, Seat, Wheel],
            [Seat] = [Foot, Wheel, Exit, Jump],
            [Wheel] = [Foot, Exit, Jump],
            [Exit] = [Foot, Wheel],
            [Jump] = [Foot, Wheel],
        };
        Now = Foot;
    }

    public OnFoot Foot { get; }
    public WalksToDoor Walk { get; }
    public TakesSeat Seat { get; }
    public Drives Wheel { get; }
    public StepsOut Exit { get; }
    public JumpsOut Jump { get; }

    public Stage Now { get; private set; }

    public bool MayFollow(Stage next) => Array.IndexOf(followers[Now], next) >= 0;

    public void Begin(Stage next)
    {
        if (MayFollow(next)) Now = next;
    }
}
