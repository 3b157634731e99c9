using RooftopRedline.Engine.Ui;

namespace RooftopRedline.Content;

/// <summary>
/// Whoever only runs is kept from a fall that would hurt: while he pushes against the edge, this names the key that takes him over. Before a wall it
/// says why he doesn't climb it, and on one, as soon as he looks along it or away, how he leaves it, or how he gets out of the water.
/// </summary>
sealed class HeldUpWord : Element
{
    const float Meant = 0.3f, Stuck = 1;            // seconds that he pushes against an edge, and against a wall
    const float Pushes = 0.4f, Stands = 1;          // of the stick; metres per second
    const float Arm = 0.8f;                         // metres

    readonly KeyCap letsDown = new(Key.C);
    readonly Text down = new("Climb down", TextStyle.Strong);
    readonly HintLine over,
        aims = new("Both hands", new KeyCap(Key.MouseRight), new Text("Let go of it: climbing takes both hands", TextStyle.Strong)),
        smooth = new("Smooth", new Text("Nothing to hold on to here", TextStyle.Strong)),
        off = OnWall("Off", "Leap off the wall"), up = OnWall("Up", "Leap up"),
        ashore = new("Ashore", new KeyCap(Key.W), new Text("Climb out of the water", TextStyle.Strong));

    float pushed;

    public HeldUpWord() : base("Held up")
    {
        this.Fill();
        over = new("Over", new KeyCap(Key.Space), new Text("Over the edge", TextStyle.Strong), letsDown, down);
        Add(over.Hidden(), aims.Hidden(), smooth.Hidden(), off.Hidden(), up.Hidden(), ashore.Hidden());
    }

    static HintLine OnWall(string name, string leap)
        => new(name, new KeyCap(Key.Space), new Text(leap, TextStyle.Strong), new KeyCap(Key.C), new Text("Let go", TextStyle.Strong));

    protected override void Frame()
    {
        pushed = IsHeld(PlayerManager.Instance) ? pushed + Clock.FrameTime : 0;
        var moves = PlayerManager.Instance.AnimationController;
        var word = moves.LooksAwayFromWall ? off : moves.LooksAlongWall ? up : HangsInWater ? ashore : pushed > Meant ? Word(PlayerManager.Instance.Player) : null;
        foreach (var line in (ReadOnlySpan<HintLine>)[over, aims, smooth, off, up, ashore]) line.IsShown = line == word;
    }

    /// <summary>The line has brought him to a quay, but not up on it.</summary>
    static bool HangsInWater => PlayerManager.Instance is { AnimationController.IsWallClimbing: true, Player: { IsInWater: true } or { IsSwiming: true } } && Controls.GetAxis("Vertical") == 0;

    static bool IsHeld(PlayerManager heroes)
        => new Vector2(Controls.GetAxis("Horizontal"), Controls.GetAxis("Vertical")).Length() > Pushes
        && !PlayerInteractionsManager.Instance.inVehicle && heroes.AnimationController is { AnimOnGround: true, IsWallClimbing: false }
        && heroes.Player is { IsActive: true, IsSwiming: false } hero && hero.MainRigidbody.Velocity.Length() < Stands;

    HintLine? Word(Player hero)
    {
        var (feet, queries) = (hero.Transform, World.Physics.Queries);
        var moves = PlayerManager.Instance.AnimationController;
        if (moves.IsHeldAtAnEdge)
        {
            letsDown.IsShown = down.IsShown = moves.CanClimbDown;
            return over;
        }
        if (pushed < Stuck || !queries.Ray(feet.Position + Vector3.UnitY, feet.Forward, Arm, out var wall, Layers.Road, withTriggers: false)) return null;
        return wall.Object.Find<SmoothWalls>() != null ? smooth : hero.Points ? aims : null;
    }
}
