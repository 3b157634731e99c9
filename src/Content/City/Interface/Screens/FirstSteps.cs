using RooftopRedline.Engine.Ui;

namespace RooftopRedline.Content;

/// <summary>What somebody who is new in the city could do next.</summary>
public sealed class FirstSteps() : Lessons(Reached, static () => IsCalm,
    new Lesson("Run", static () => Controls.GetButton("Sprint") && PlayerManager.Instance.Player.MainRigidbody.Velocity.Length() > Runs, Key.W, Key.LeftShift) { ReadingTime = 8, IsPossible = static () => !Moves.IsWallClimbing },
    new Lesson("Hold it for a high leap", static () => Moves.JumpCharge > HighLeap, Key.Space) { IsPossible = static () => !Moves.IsWallClimbing },
    new Lesson("Run straight at a wall to climb it", static () => Moves.IsWallClimbing, Key.W)
    {
        ReadingTime = 6, IsPossible = static () => Moves.EnableClimbWalls && IsBeforeWall,
    },
    new Lesson($"Each star on the map glitters there, and is worth {CollectionPickup.Worth:N0}", static () => CanPayRope)
    {
        ReadingTime = 7, IsPossible = static () => HasTime,
    },
    new Lesson("You can buy a rope now, in the shop under Abilities", static () => HasRope, Key.Escape)
    {
        IsPossible = static () => CanPayRope && HasTime,
    },
    new Lesson("Look up at a house and throw the line", static () => Moves.IsRopeFlying, Key.R) { IsPossible = static () => Moves.useRope },
    new Lesson("Leap up the wall, or look away and leap off it", static () => Moves.MainAnimator.State() == "PushOff", Key.Space)
    {
        IsPossible = static () => Moves.IsWallClimbing,
    })
{
    const string Reached = "FirstSteps";
    const float HighLeap = 0.3f;            // of his strength; a hop off a kerb is none
    const float InSight = 20;               // metres to a wall
    const float Runs = 5;                   // metres per second

    /// <summary>With a new game he is new again.</summary>
    public static void Forget() => BaseProfile.ClearValue(Reached);

    /// <summary>Nobody learns to climb in a car, in the water, in a bad fall, in a fight, while a job's clock runs or while he is hunted.</summary>
    static bool IsCalm => !PlayerInteractionsManager.Instance.inVehicle && !FactionsManager.Instance.IsPlayerWanted
        && PlayerManager.Instance.Player is { IsSwiming: false, FallsDeep: false, IsUnderFire: false } && !GameEventManager.Instance.TimeQwestActive;

    /// <summary>On a roof run he only hears how one moves: it may be the first thing that he plays.</summary>
    static bool HasTime => RoofRun.Goal == null;

    static AnimationController Moves => PlayerManager.Instance.AnimationController;
    static GameItem Rope => ItemsManager.Instance.GetItem(Abilities.Rope)!;
    static bool HasRope => ShopManager.Instance!.BoughtAlredy(Rope);
    static bool CanPayRope => ShopManager.Instance!.EnoughMoneyToBuyItem(Rope);

    static bool IsBeforeWall => PlayerManager.Instance.Player.Transform is var hero && World.Current.Physics.Queries.Ray(
        hero.Position + Vector3.UnitY, hero.Forward, InSight, out var hit, Layers.Ground, withTriggers: false) && MathF.Abs(hit.Normal.Y) < 0.3f;
}
