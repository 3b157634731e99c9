using RooftopRedline.Engine.Ui;

namespace RooftopRedline.Content;

/// <summary>Says below the crosshair why the hook came back empty, or a weapon or something to eat stays where it is.</summary>
sealed class HandsNews : Row
{
    const float ReadingTime = 1.6f;         // seconds
    const double KnownFor = 30;             // seconds
    const float Leans = 0.5f;               // metres per second that somebody who runs against a wall may still have

    readonly Habit passesFood = new("PassesFood", enough: 1);       // he knows that it is for the hurt
    double knowsUntil;

    readonly KeyCap strikes = new(Key.MouseLeft);
    readonly Text words = new("", TextStyle.Strong);
    readonly Sound[] returns = SoundKit.All("rope_release");

    public HandsNews() : base(12)
    {
        Add(strikes.Hidden(), words);
        this.On(Skin.Glass).Padded(18, 10);
        Alpha = 0;
        Pressed = _ => Tell(HasOtherHands(PlayerManager.Instance) ? "Not with these hands: they'd tear the line"
            : $"Out of breath: {RestFor(PlayerManager.Instance.DefaulAnimationController.StaminaCost)}");
    }

    protected override void Started()
    {
        PlayerManager.Instance.DefaulAnimationController.RopeMissed += Tell;
        PickUpManager.Instance.NeedsNone += TellThatHeIsWell;
        PlayerManager.Instance.LacksRoom += form => Tell(form == TransformerForm.Car ? "No room to fold: a car is longer than you" : "No room to stand up: mind the ceiling");
    }

    void TellThatHeIsWell()
    {
        if (!passesFood.IsNew || World.Clock.GameTime < knowsUntil) return;
        knowsUntil = World.Clock.GameTime + KnownFor;
        passesFood.Practise();
        Tell("Food heals, and you're well: it can wait");
    }

    void Tell(RopeMiss miss)
    {
        Tell(miss.Reason switch
        {
            MissReason.TooFar => $"{MathF.Ceiling(miss.Metres):0} m too far for the line",
            MissReason.Ground => "The hook needs a wall, not the ground",
            MissReason.Flat => "The hook needs a wall, not a roof",
            MissReason.InHisHands => "You hold that wall: aim higher, or at another",
            _ => "Nothing to hook: aim at a wall",
        });
        World.Audio.Play(World.Random.Pick(returns), group: SoundGroup.Effects);
    }

    /// <summary>Whoever tries to kick somebody wants to hit him.</summary>
    public void TellToStrike() => Tell("Strike", namesKey: true);

    public void Tell(string reason, bool namesKey = false)
    {
        (words.Value, strikes.IsShown) = (reason, namesKey);
        this.Play(Motion.Alpha, 1, 0, ReadingTime, Ease.InCubic);
    }

    /// <summary>The button that throws the line is gone then, and its key is free to say why.</summary>
    protected override void Frame() => Key = LacksBreathForTheLine(PlayerManager.Instance) || HasOtherHands(PlayerManager.Instance) ? Key.R : Key.None;

    /// <summary>A robot's.</summary>
    static bool HasOtherHands(PlayerManager heroes)
        => !heroes.PlayerIsDefault && !heroes.AnimationController.useRope && !PlayerInteractionsManager.Instance.inVehicle;

    static bool LacksBreathForTheLine(PlayerManager heroes)
        => heroes.DefaulAnimationController is { useRope: true, HasBreathForRope: false } && heroes.Player.IsActive;

    /// <summary>What he has to do before he has so much breath again. Nobody stands still in the water or in the air.</summary>
    public static string RestFor(float breath)
    {
        var hero = PlayerManager.Instance.Player;
        // Pressed against a parapet he seems to stand, but gets no breath while he pushes.
        bool pushes = InputManager.Instance.GetInput(InputType.Move, Vector2.Zero) != Vector2.Zero && hero.MainRigidbody.Velocity.Length() < Leans;
        string rest = $"{(pushes ? "stop pushing, and " : "")}stand still for {Math.Max(1, hero.RestFor(breath))} s";
        return hero.IsSwiming ? "out of the water first" : PlayerManager.Instance.AnimationController.AnimOnGround ? rest : $"land, and {rest}";
    }

    /// <summary>What keeps him from drawing another weapon, if anything does.</summary>
    public static string? Obstacle(Player hero)
        => hero.WeaponController.WeaponSet.Locked ? "Only this one for now"
            : hero.IsInWater ? "Not while you swim"
            : PlayerManager.Instance.AnimationController.IsWallClimbing ? "You need both hands here" : null;
}
