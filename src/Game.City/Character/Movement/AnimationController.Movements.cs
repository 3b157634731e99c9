namespace Game.Character.CharacterController;

/// <summary>All ways in which he moves, which of them it is now, and what may follow. Nothing else changes it.</summary>
public sealed partial class AnimationController
{
    readonly Dictionary<Movement, Movement[]> followers;

    public AnimationController()
    {
        (Leap, Edges, Hurdles, Footholds, Fronts, Corners, WayOut, Shores) = (new(this), new(this), new(this), new(this), new(this), new(this), new(this), new(this));
        (Gaps, Clefts, Barriers, Lift, LetDown, Rescue, Lifeline) = (new(this), new(this), new(this), new(this), new(this), new(this), new(this));
        (Ground, Obstacle, Air, Glide, Wall) = (new(this), new(this), new(this), new(this), new(this));
        (Line, Water, Flight, Boarding) = (new(this), new(this), new(this), new(this));
        followers = new()
        {
            [Ground] = [Obstacle, Air, Line, Water, Flight],
            [Obstacle] = [Ground],
            [Air] = [Ground, Glide, Wall, Line, Water, Flight],
            [Glide] = [Ground, Air, Wall, Line, Water, Flight],
            [Wall] = [Ground, Air, Water],
            [Line] = [Ground, Air, Wall],
            [Water] = [Ground, Obstacle, Air, Wall, Line, Flight],
            [Flight] = [Ground, Air],
        };
        Now = Ground;
    }

    internal OnGround Ground { get; }
    internal OverObstacle Obstacle { get; }
    internal InAir Air { get; }
    internal Gliding Glide { get; }
    internal OnWall Wall { get; }
    internal OnLine Line { get; }
    internal Swimming Water { get; }
    internal InFlight Flight { get; }

    /// <summary>Into vehicles and out of them. Until he stands again, all others rest.</summary>
    internal RidingClips Boarding { get; }

    // What several of them use.
    internal Leap Leap { get; }
    internal Edges Edges { get; }
    internal Hurdles Hurdles { get; }
    internal Footholds Footholds { get; }
    internal Fronts Fronts { get; }
    internal Corners Corners { get; }
    internal WayOut WayOut { get; }
    internal Gaps Gaps { get; }
    internal Clefts Clefts { get; }
    internal Barriers Barriers { get; }
    internal Carried Lift { get; }
    internal LetDown LetDown { get; }
    internal Rescue Rescue { get; }
    internal Lifeline Lifeline { get; }
    internal Shores Shores { get; }

    internal Movement Now { get; private set; }

    internal bool MayFollow(Movement next) => Array.IndexOf(followers[Now], next) >= 0;

    /// <summary>The one before ends first, and leaves nothing behind. What may not follow waits.</summary>
    internal void Begin(Movement next)
    {
        if (!MayFollow(next)) return;
        var last = Now;
        Now = next;
        last.Exit();
        next.Enter();
    }

    /// <summary>Without anything else to do he stands, falls or swims.</summary>
    void FindFooting()
    {
        if (Now == Ground || Now == Air || Now == Water) Begin(IsSwimming ? Water : AnimOnGround ? Ground : Air);
    }
}
