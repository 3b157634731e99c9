namespace Game.GlobalComponent.Qwest;

/// <summary>When the story may stop the game: never in a leap, a fall, a flight or a fast drive, and not over another screen.</summary>
public static class GoodMoment
{
    const float Slow = 3;                   // metres per second that a vehicle may still have
    const float Still = 0.2f;               // metres
    const double Rest = 1, Calm = 6, Breath = 2;        // seconds
    const double Pause = 0.6, Rests = 1.2;  // seconds without a key
    const double GetsUp = 0.7;              // seconds after a wall, in which he is seen to pull himself onto the roof and to stand there
    const double RunsOn = 4;                // seconds after it, at most, that somebody who still holds the keys with which he climbed isn't spoken to

    static readonly PerWorld<(Vector3 Place, double Since)> lastMove = new();
    static readonly PerWorld<double> droveAt = new();           // last, faster than slowly, or took his seat: the view is still on its way behind him
    static readonly PerWorld<double> wentAt = new(static () => double.NegativeInfinity);         // last, or charged a leap
    static readonly PerWorld<double> climbedAt = new(static () => double.NegativeInfinity);
    static readonly PerWorld<double> standsFrom = new();        // after his last climb
    static readonly PerWorld<double> quietFrom = new();         // a breath after he last ran, leapt, drove or fought, and longer after a screen

    public static bool IsNow => IsPlaying && IsAtRest;

    /// <summary>For what fills the picture: he has stopped, holds on to nothing, and everybody has finished speaking.</summary>
    public static bool IsForCard => IsNow && HasPaused && !Hangs && !DialogManager.IsBusy;

    /// <summary>Nor with the police behind him: for what he has earned.</summary>
    public static bool IsForReward => IsForCard && !IsHunted;

    /// <summary>He has no time to read, whatever he is doing.</summary>
    public static bool IsHunted => PlayerManager.Instance is { Player: var hero } && (FactionsManager.Instance.IsPlayerWanted || hero.IsUnderFire);

    /// <summary>Or hunts somebody himself.</summary>
    public static bool IsFighting => IsHunted || PlayerManager.Instance is { Player.WeaponController.CurrentWeapon: { } weapon }
        && World.Current.Clock.GameTime - weapon.lastAttackTime < Calm;

    /// <summary>Nor while he runs, climbs or fights, and never between two leaps: for what can wait until he has stood still for a breath.</summary>
    public static bool IsQuiet => IsNow && !IsInHaste && !DialogManager.IsBusy && World.Current.Clock.GameTime >= quietFrom.Value;

    /// <summary>In every picture of the game.</summary>
    internal static void Watch()
    {
        double now = World.Current.Clock.GameTime;
        if (DrivesFast || PlayerInteractionsManager.Instance is { IsTakingSeat: true }) droveAt.Value = now;
        if (IsUnderWay) wentAt.Value = now;
        if (PlayerManager.Instance is { AnimationController.IsWallClimbing: true }) climbedAt.Value = now;
        if (now == climbedAt.Value || now < standsFrom.Value && now < climbedAt.Value + RunsOn && IsUnderWay) standsFrom.Value = now + GetsUp;
        if (!IsPlaying) quietFrom.Value = now + Calm;           // no card comes right after another one
        else if (IsInHaste || !IsAtRest) quietFrom.Value = Math.Max(quietFrom.Value, now + Breath);
    }

    static bool IsInHaste
        => PlayerManager.Instance is { Player: var hero, AnimationController: var moves }
        && (hero.MainRigidbody.Velocity.Length() >= Slow || moves.IsWallClimbing || IsUnderWay || IsFighting);

    /// <summary>He charges a leap, or runs against a wall: by what he holds he means to go on.</summary>
    static bool IsUnderWay
        => Controls.GetButton("Jump") || Controls.GetAxis("Horizontal") != 0 || Controls.GetAxis("Vertical") != 0;

    /// <summary>He has stopped, and not only let go of the keys for a moment, to press others.</summary>
    public static bool HasPaused => HasStopped(Pause);

    /// <summary>He stands there and looks around: a call doesn't cut his run in two.</summary>
    public static bool IsForCall => IsNow && HasStopped(Rests);

    static bool HasStopped(double seconds) => !IsUnderWay && World.Current.Clock.GameTime >= wentAt.Value + seconds;

    /// <summary>On a wall, or between it and what he has just thrown his line at: he has long begun something else.</summary>
    static bool Hangs
        => PlayerManager.Instance is { Player.IsSwiming: false, AnimationController.AnimOnGround: false }
        && PlayerInteractionsManager.Instance is not { inVehicle: true };

    static bool IsPlaying => !GameplayUtils.OnPause && !(MetroManager.InstanceExists && MetroManager.Instance.InMetro)
        && (UIGame.Instance?.PanelManager is not { FirstOpen: { } display } panels || panels.GetCurrentPanel() == display);

    static bool IsAtRest
    {
        get
        {
            if (PlayerInteractionsManager.Instance is not { } riding || PlayerManager.Instance is not { } heroes) return true;
            var hero = heroes.Player;
            bool isOnHisWay = heroes.IsGettingInOrOut && !riding.inVehicle;     // a robot who is a car never ends that
            if (hero.Dead || hero.CurrentRagdoll != null || hero.MoveToCar || isOnHisWay || riding.IsTakingSeat || riding.IsArriving || BlackScreenShow.IsDark) return false;
            if (GameEventManager.IsHere && GameEventManager.Instance.MarkedQwest?.currentTask is ReachPointTask { WantsHimOut: true }) return false;
            if (riding.inVehicle)                                               // not in a bend, and nobody listens while he sinks
                return !DrivesFast && World.Current.Clock.GameTime >= droveAt.Value + Rest && riding.LastDrivableVehicle is not { DeepInWater: true };
            var moves = heroes.AnimationController;
            if (moves.CurAnimState == AnimState.Obstacle) return false;         // on his way over a parapet
            if (RidesOnRoof(hero)) return false;
            bool stands = moves is { AnimOnGround: true, IsWallClimbing: false, IsRopeFlying: false } && World.Current.Clock.GameTime >= standsFrom.Value;
            return stands || hero.IsSwiming || HangsStill(hero);
        }
    }

    static bool DrivesFast => PlayerInteractionsManager.Instance is { inVehicle: true, LastDrivableVehicle.MainRigidbody: var body } && body.Velocity.Length() >= Slow;

    /// <summary>It would drive off with him as soon as he has heard it all.</summary>
    static bool RidesOnRoof(Player hero)
    {
        const float knee = 0.5f, below = 0.4f;          // metres
        return World.Current.Physics.Queries.Ray(hero.Transform.Position + Vector3.UnitY * knee, -Vector3.UnitY, knee + below, out var ground,
                Layers.Road, hero.MainRigidbody, withTriggers: false)
            && ground.Collider?.Object.FindAbove<DrivableVehicle>() is { DummyDriver: not null };
    }

    /// <summary>On a wall or a rope, or in the air. He is let up first, but nobody comes down for somebody whom he doesn't hear.</summary>
    static bool HangsStill(Player hero)
    {
        const double patience = 5;          // seconds
        var (place, now) = (hero.Transform.Position, World.Current.Clock.GameTime);
        if (Vector3.Distance(place, lastMove.Value.Place) > Still) lastMove.Value = (place, now);
        return now - lastMove.Value.Since > patience;
    }
}
