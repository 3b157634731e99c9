namespace Game.GlobalComponent.Qwest;

/// <summary>When the story may stop the game: never in a leap, a fall, a flight or a fast drive, and not over another screen.</summary>
public static class GoodMoment
{
    const float Fast = 3;                   // metres per second
    const double Calm = 6, Breath = 2;      // seconds
    const double Pause = 0.6, Rests = 1.2;  // seconds without a key

    static readonly PerWorld<LastMoves> moves = new(static () => new());
    static readonly PerWorld<double> quietFrom = new();         // a breath after he last ran, leapt, drove or fought, and longer after a screen

    public static bool IsNow => IsPlaying && IsAtRest;

    /// <summary>He stands there and looks around: a call doesn't cut his run in two.</summary>
    public static bool IsForCall => IsNow && moves.Value.HasStopped(Rests);

    /// <summary>For what fills the picture: he has stopped, holds on to nothing, and everybody has finished speaking.</summary>
    public static bool IsForCard => IsNow && HasPaused && !Hangs && !DialogManager.IsBusy;

    /// <summary>Nor with the police behind him: for what he has earned.</summary>
    public static bool IsForReward => IsForCard && !IsHunted;

    /// <summary>Nor while he runs, climbs or fights, and never between two leaps: for what can wait until he has stood still for a breath.</summary>
    public static bool IsQuiet => IsNow && !IsInHaste && !DialogManager.IsBusy && World.Current.Clock.GameTime >= quietFrom.Value;

    /// <summary>He has no time to read, whatever he is doing.</summary>
    public static bool IsHunted => PlayerManager.Instance is { Player: var hero } && (FactionsManager.Instance.IsPlayerWanted || hero.IsUnderFire);

    /// <summary>Or hunts somebody himself.</summary>
    public static bool IsFighting => IsHunted || HasJustAttacked;

    public static bool HasJustAttacked => PlayerManager.Instance is { Player.WeaponController.CurrentWeapon: { } weapon }
        && World.Current.Clock.GameTime - weapon.lastAttackTime < Calm;

    /// <summary>Nobody fights him, down in an old machine's hall neither: he can read what comes to the edge of the game.</summary>
    public static bool IsPeaceful => !IsFighting && !(GameEventManager.IsHere && GameEventManager.Instance.IsOnMission?.Invoke() == true);

    /// <summary>He has stopped, and not only let go of the keys for a moment, to press others.</summary>
    public static bool HasPaused => moves.Value.HasStopped(Pause);

    /// <summary>In every picture of the game.</summary>
    internal static void Watch()
    {
        moves.Value.Watch();
        double now = World.Current.Clock.GameTime;
        if (!IsPlaying) quietFrom.Value = now + Calm;           // no card comes right after another one
        else if (IsInHaste || !IsAtRest) quietFrom.Value = Math.Max(quietFrom.Value, now + Breath);
    }

    static bool IsInHaste
        => PlayerManager.Instance is { Player: var hero, AnimationController: var body }
        && (hero.MainRigidbody.Velocity.Length() >= Fast || body.IsWallClimbing || LastMoves.IsUnderWay || !IsPeaceful);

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
            if (riding.inVehicle) return moves.Value.HasParked && riding.LastDrivableVehicle is not { DeepInWater: true };         // not in a bend, and nobody listens while he sinks
            var body = heroes.AnimationController;
            if (body.CurAnimState == AnimState.Obstacle) return false;          // on his way over a parapet
            if (RidesOnRoof(hero)) return false;
            return body is { AnimOnGround: true, IsWallClimbing: false, IsRopeFlying: false } && moves.Value.IsUp || hero.IsSwiming || moves.Value.HangsStill(hero.Transform.Position);
        }
    }

    /// <summary>It would drive off with him as soon as he has heard it all.</summary>
    static bool RidesOnRoof(Player hero)
    {
        const float knee = 0.5f, below = 0.4f;          // metres
        return World.Current.Physics.Queries.Ray(hero.Transform.Position + Vector3.UnitY * knee, -Vector3.UnitY, knee + below, out var ground,
                Layers.Road, hero.MainRigidbody, withTriggers: false)
            && ground.Collider?.Object.FindAbove<DrivableVehicle>() is { DummyDriver: not null };
    }
}
