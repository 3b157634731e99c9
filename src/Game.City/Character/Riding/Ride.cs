namespace Game.Character;

/// <summary>
/// The hero's way from the street into a driver's seat, and back. It alone knows where on it he is, and what may follow. Whatever a stage has taken
/// from him, or from the player, is given back when it ends, however that comes.
/// </summary>
public sealed class Ride
{
    const float JustNow = 8;                // seconds, of which his way out takes one
    const float ViewComes = 0.8f;           // seconds

    readonly Dictionary<Stage, Stage[]> followers;
    double leftAt;

    internal Ride()
    {
        (Foot, Walk, Seat, Wheel, StepOut, JumpOut) = (new(this), new(this), new(this), new(this), new(this), new(this));
        followers = new()
        {
            [Foot] = [Walk, Seat],
            [Walk] = [Foot, Seat],
            [Seat] = [Foot, Wheel, StepOut, JumpOut],
            [Wheel] = [Foot, StepOut, JumpOut],
            [StepOut] = [Foot],
            [JumpOut] = [Foot],
        };
        Now = Foot;
        (Offer, Buttons) = (new(this), new(this));
    }

    public OnFoot Foot { get; }
    public WalksToDoor Walk { get; }
    public TakesSeat Seat { get; }
    public Drives Wheel { get; }
    public StepsOut StepOut { get; }
    public JumpsOut JumpOut { get; }

    // What several of them use.
    public Offer Offer { get; }
    internal DoorButtons Buttons { get; }
    internal RiderPose Pose { get; } = new();
    internal DriverBody Body { get; } = new();

    public Stage Now { get; private set; }

    /// <summary>The one that he could take, sits in, or has left last.</summary>
    public DrivableVehicle? Vehicle { get; internal set; }

    /// <summary>Waits for him wherever he goes.</summary>
    public DrivableVehicle? LeftBehind { get; private set; }

    /// <summary>Whoever runs at it now wants to get past it, not in again.</summary>
    public bool HasJustLeft(DrivableVehicle vehicle) => vehicle == LeftBehind && vehicle.World.Clock.GameTime < leftAt + JustNow;

    /// <summary>The same, but by himself: whoever was thrown off it wants back.</summary>
    internal bool HasGotOutOf(DrivableVehicle vehicle) => GetsOut && HasJustLeft(vehicle);

    /// <summary>He has wanted to, since he took his last seat.</summary>
    internal bool GetsOut { get; set; }

    /// <summary>He was put beside it, and the view is still on its way to him.</summary>
    internal DrivableVehicle? StandsBeside => IsSudden && Now == Foot && LeftBehind is { } left && left.World.Clock.GameTime < leftAt + ViewComes ? left : null;

    public bool IsAboard => Now is Aboard;

    internal static Player Hero => PlayerManager.Instance.Player;

    internal bool MayFollow(Stage next) => Array.IndexOf(followers[Now], next) >= 0;

    /// <summary>The one before ends first. What may not follow doesn't begin.</summary>
    internal void Begin(Stage next)
    {
        if (!MayFollow(next)) return;
        var last = Now;
        Now = next;
        last.Exit(next);
        if (Now == next) next.Enter();
    }

    /// <summary>He has got in, or out, without a clip: no door moves either.</summary>
    internal bool IsSudden { get; set; }

    // ---- out -----------------------------------------------------------------------------------------------------------

    /// <summary>Whatever he is doing, he stands on his own feet now: beside the vehicle, if he was in one.</summary>
    internal void StandAtOnce()
    {
        if (Now is Aboard) StepOut.AtOnce();
        else if (JumpOut.IsNow) JumpOut.Land();
        else Begin(Foot);
    }

    /// <summary>He stays where he sat, for whoever lets him fall from there.</summary>
    internal void LoseHold()
    {
        IsSudden = true;
        Begin(Foot);
    }

    /// <summary>Until it is gone, or he gets out of another one.</summary>
    internal void LeaveBehind(DrivableVehicle vehicle)
    {
        leftAt = vehicle.World.Clock.GameTime;
        if (LeftBehind == vehicle) return;
        LeftBehind = vehicle;
        PoolManager.Instance.AddBeforeReturnEvent(vehicle.Object, _ => LeftBehind = LeftBehind == vehicle ? null : LeftBehind);
    }
}
