using RooftopRedline.Engine.Navigation;

namespace Game.Character.CharacterController;

/// <summary>The hero: in every step he reads the controls and decides what his body does.</summary>
public sealed partial class Player : Human
{
    public enum MoveState { Default, Aim, Crouch, Sprint, Fly, FlySprint, FlyAim }

    /// <summary>The controls in this step.</summary>
    sealed class Inputs
    {
        public bool crouch, sprint, reset, jump, shootRope, fly;
        public Vector2 moveInput;           // right and ahead
    }

    public StatsManager stats = new();
    public bool WalkByDefault;              // the walk control then lets him run
    public int BlockedLayerMask = Layers.Ground;        // what keeps a car's door shut

    public Action? PlayerDisableEvent, PlayerEnableEvent;

    public Agent? agent;                    // knows the way to a vehicle
    public Collider collider = null!;
    public Body rigidbody = null!;
    public CharacterSensor? CharacterSensor;

    static readonly DamageType[] damageTypes = Enum.GetValues<DamageType>();

    readonly Inputs inputs = new();
    EarlyPress fire, throwing;
    InputManager inputManager = null!;
    PlayerInteractionsManager playerInteractionsManager = null!;
    DontGoThroughThings? dontGoThroughThings;
    CameraMode mode = null!;
    Transform? cam;
    Vector3 move, camForward, lookPos;
    AttackState attackState = null!;
    Defence? naked;                         // what he stops by himself
    bool hasListened;

    public WeaponController WeaponController => weaponController ??= Object.Get<WeaponController>();

    /// <summary>Where the camera looks, but never over his own shoulder.</summary>
    public Vector3 LookVector
    {
        get
        {
            var ahead = Transform.Forward;
            if (cam == null) return ahead;
            float forward = Vector3.Dot(cam.Forward, ahead);
            return forward >= 0 ? cam.Forward : cam.Forward - 2 * forward * ahead;
        }
    }

    // ---- set-up --------------------------------------------------------------------------------------------------------

    protected override void Started() => playerInteractionsManager = PlayerInteractionsManager.Instance;

    protected override void Enabled()
    {
        base.Enabled();
        PlayerEnableEvent.Raise();
        animController.SetCapsuleToVertical();
    }

    protected override void Disabled()
    {
        EffectManager.Instance?.Create<SprintShake>().Stop();       // or a tank that he enters at a sprint would shake all the way
        if (FlyingSound) EndRush(Object.Get<SoundSource>());
        PlayerDisableEvent.Raise();
    }

    protected override void Destroyed() => stats.End();

    public override void Initialization(bool setUpHealth, bool reg)
    {
        base.Initialization(setUpHealth, reg: false);
        stats.Init();
        UpdateStats(resetCurrent: true);
        EntityManager.Instance.RegisterPlayer(this);
        dontGoThroughThings = Object.Find<DontGoThroughThings>();
        rigidbody = MainRigidbody;
        collider = Object.Get<Collider>();
        CharacterSensor ??= Object.FindBelow<CharacterSensor>(alsoInactive: true);
        agent ??= Object.Find<Agent>();
        if (agent == null) World.Log.Error("Can't find agent", Object);
        agent?.IsOn = false;
        cam = CameraManager.Instance.CorvaneCamera!.Transform;
        inputManager = InputManager.Instance;
        UpdateOnFallImpact();
        state = MoveState.Default;
        WaterEffect?.Stop();
        if (hasListened) return;            // or each return from another hero would make his jumps dearer
        hasListened = true;
        animController.JumpEvent += ChangeStaminaForJump;
    }

    public void UpdateStats(bool resetCurrent)
    {
        float health = stats.GetPlayerStat(StatsList.Health);
        Health.Setup(resetCurrent ? health : Health.Current, health);
        Health.RegenPerSecond = stats.GetPlayerStat(StatsList.HealthRegeneration);
        StaminaPerFlySprint = stats.GetPlayerStat(StatsList.SuperFlySprintStaminaCost);
        UpdateDefence();
        stats.UpdateStats(resetCurrent);
        animController.UpdatePlayerStats();
        WeaponController.UpdatePlayerStats();
    }

    /// <summary>Summed up anew each time, so that nothing stays of what he has taken off.</summary>
    public void UpdateDefence()
    {
        naked ??= Defence.Copy(Defence);
        foreach (var type in damageTypes)
        {
            float own = type switch
            {
                DamageType.Bullet => stats.GetPlayerStat(StatsList.BulletsDefence),
                DamageType.Energy => stats.GetPlayerStat(StatsList.EnergyDefence),
                DamageType.Explosion => stats.GetPlayerStat(StatsList.ExplosionsDefence),
                _ => naked.GetValue(type),
            };
            Defence.SetValue(type, own + stats.upgradeValues.BonusDefence.GetValue(type));
        }
    }

    // ---- one step ------------------------------------------------------------------------------------------------------

    protected override void Step()
    {
        base.Step();
        FeelDanger();
        IsSwiming = CheckSwiming();
        IsDrowning = CheckDrowning();
        Splash();
        if (Remote) return;

        mode = CameraManager.Instance.GetCurrentCameraMode()!;
        ReadInputs();
        ProceedStamina();
        Health.DoFixedUpdate();
        MoveToCarFunction(inputs.moveInput);
        if (!IsActive) return;              // he has just taken his seat, and its controls are shown
        Footsteps();
        if (move.LengthSquared() > 1) move = move.Normalized;
        if (inputManager.GetInput(InputType.Walk, false) != WalkByDefault) move *= 0.5f;
        if (Dead) CameraManager.Instance.SetMode(Modes2.Type.Dead, false);
        if (inputs.reset) Restart();

        if (animController is { AnimOnGround: true, IsWallClimbing: false } && !IsSwiming && !IsInWater) WeaponController.TakeUp();
        bool wantsToAim = ProceedAttack();
        ProceedState(wantsToAim);
        attackState.Aim = state is MoveState.Aim or MoveState.FlyAim;
        Aim(attackState.Aim);
        lookPos = Transform.Position + ChooseLook() * 100;
        if (MoveToCar || playerInteractionsManager.inVehicle || IsSwiming) attackState.Rest();
        animController.Move(new AnimationController.Input
        {
            camMove = move,
            inputMove = new(inputs.moveInput, 0),
            lookPos = lookPos,
            crouch = state == MoveState.Crouch || inputs.crouch && LetsGo,
            jump = inputs.jump,
            die = Dead,
            reset = inputs.reset,
            sprint = inputs.sprint && !MoveToCar,
            shootRope = inputs.shootRope,
            fly = IsFlying,
            AttackState = attackState,
        });
    }

    void ReadInputs()
    {
        inputs.crouch = inputManager.GetInput(InputType.Crouch, false);
        bool seesNothing = BlackScreenShow.IsDark;          // he would walk on where somebody has taken him, and into the road
        inputs.moveInput = seesNothing ? Vector2.Zero : inputManager.GetInput(InputType.Move, Vector2.Zero);
        inputs.reset = inputManager.GetInput(InputType.Reset, false);
        // On his way to a vehicle's door he stays on his feet.
        inputs.jump = !MoveToCar && !seesNothing && inputManager.GetInput(InputType.Jump, false);
        const float getsOver = 0.7f;        // seconds: on top of a parapet he throws it; whoever hangs on it already presses twice for fear
        inputs.shootRope = !MoveToCar && throwing.Wants(inputManager.GetInput(InputType.ShootRope, false), Clock.GameTime, animController.RopeThrownAt,
            animController.Line.IsOn ? EarlyPress.Patience : getsOver);
        inputs.sprint = inputManager.GetInput(InputType.Sprint, false) && (IsFlying || !IsAttacking && !WantsToAim);
        inputs.fly = !MoveToCar && inputManager.GetInput(InputType.Fly, false);
    }

    bool WantsToAim => inputManager.GetInput(InputType.Aim, false) && !Dead && !inputs.shootRope && (animController.AnimOnGround || IsFlying)
        && WeaponController.CurrentWeapon is RangedWeapon;

    /// <summary>In a sprint nobody can aim, shoot, or step to whom he strikes: he sprints on once that is done.</summary>
    bool IsAttacking => IsStriking || inputManager.GetInput(InputType.Fire, false) && !RunsAtFoe;

    void Restart()
    {
        CameraManager.Instance.ResetCameraMode();
        if (Dead) Resurrect(true);          // the living would be healed by a look ahead
    }

    /// <summary>Lets the weapon prepare an attack; tells whether he wants to aim.</summary>
    bool ProceedAttack()
    {
        double last = WeaponController.CurrentWeapon?.lastAttackTime ?? Clock.GameTime;
        bool attack = fire.Wants(inputManager.GetInput(InputType.Fire, false), Clock.GameTime, last) && !Dead
            && animController.CanShootInCurrentState && !RunsAtFoe;
        bool aims = WantsToAim;
        bool takesAimAnew = aims && !TakesAim;
        TakesAim = aims;
        isFromHip = inputManager.GetInput(InputType.Fire, false) && (takesAimAnew || isFromHip);
        if (TargetManager.Instance is { UseAutoAim: true } targets)
        {
            if (takesAimAnew) targets.TakeAim();
            targets.MoveCrosshair = !attack && targets.AutoAimTarget != null;
            targets.ColorCrosshair = targets.MoveCrosshair;
        }
        attackState = UpdateAttackState(attack);
        attackState.Aim |= IsStriking;
        if (!attack) ReloadIfEmpty();
        if (attackState.CanAttack) WeaponController.Attack();
        return aims;
    }

    /// <summary>Whoever has fired his last round expects the next magazine without another click.</summary>
    void ReloadIfEmpty()
    {
        if (Dead || WeaponController.CurrentWeapon is not RangedWeapon { IsOnCooldown: false, EnergyCost: 0 } gun) return;
        if (gun.IsCartridgeEmpty && gun.HasReserve) gun.CheckRecharge();
        if (gun.IsRecharging) attackState.RangedAttackState = RangedAttackState.Recharge;
    }

    /// <summary>Before the magazine is empty, since behind a corner he has time for it.</summary>
    public void Reload()
    {
        if (IsActive && !Dead && WeaponController.CurrentWeapon is RangedWeapon { EnergyCost: 0, HasReserve: true } gun and not EnergyAmmoRangedWeapon) gun.CheckRecharge();
    }

    /// <summary>He stands upright and looks where he looked.</summary>
    public void ResetRotation() => Transform.Angles = new(0, Transform.Angles.Y, 0);

    public bool CheckIsPlayerWeapon(Weapon weapon) => WeaponController.CheckIsThisWeaponControllerWeapon(weapon);

    public void ShowWeapon() => WeaponController.ShowWeapon();

    /// <summary>From packs and help offers. Whoever stands in for him now gets it, too.</summary>
    public void AddHealth(float amount)
    {
        Health.Change(amount);
        InitiatedDriverStatus?.Health.Change(amount);
        currentRagdoll?.FindBelow<RagdollStatus>()?.Health.Change(amount);
    }

    public void AddAmmoForCurrentWeapon()
    {
        if (WeaponController.CurrentWeapon is { } weapon) AmmoManager.Instance?.AddAmmo(weapon.AmmoType);
    }

    public void LostCurrentWeapon()
    {
        WeaponController.LostCurrentWeapon();
        if (GameManager.ShowDebugs) World.Log.Message("Need implement this function in weapon controlle", Object);
    }

    /// <summary>The hero leaves nothing behind.</summary>
    protected override void DropPickup() { }
}
