/*
 * Ties the body's life together: setting up, the regular step, harm and death. Initialization
 * finds the skeleton and the controllers the other methods work with, and Enabled starts the speed
 * check afresh. Step then drives that check, refreshes IsInWater and clears a ragdoll whose time
 * is up. A death runs from OnDie through DieAsBody to OnDieSpecific, which leaves a ragdoll in the
 * world and gives the body back to the pool.
 */
namespace Game.Character.CharacterController;

/// <summary>A body with a skeleton: it walks, swims, holds weapons, falls over and gets up.</summary>
public partial class Human : HitEntity, IInitable
{
    const float AlarmShoutRange = 20;                   // metres

    public float DamagePerDrow = 10;                    // a second
    public bool IsTransformer;
    public Transformer? Transformer;        // turns it into a car
    public SceneObject? rootModel;                      // carries the bones
    public bool IsSwiming, IsDrowning;

    protected AnimationController animController = null!;
    protected WeaponController? weaponController;

    readonly SlowUpdateProc slowUpdateProc;
    SoundSource audioSource = null!;
    Body? mainRigidbody;
    int rdCollInvulCount, rdExpInvulCount;

    public Human() => slowUpdateProc = new SlowUpdateProc(VelocityCheck, SpeedCheckPeriod);

    /// <summary>The test player steers it.</summary>
    public bool Remote { get; set; }

    public Body MainRigidbody => mainRigidbody ??= Object.Get<Body>();

    // ---- protections: several things may hold each of them at once -----------------------------------------------------

    /// <summary>Collisions and speed don't knock it down.</summary>
    public bool RDCollInvul
    {
        get => rdCollInvulCount > 0;
        // Counts holders: after two times true, one false leaves 1 and the protection stands. Each
        // true needs its own false; a surplus false stops at 0 and can't cancel a later true.
        set => rdCollInvulCount = Math.Max(0, rdCollInvulCount + (value ? 1 : -1));
    }

    /// <summary>Explosions don't.</summary>
    public bool RDExpInvul
    {
        get => rdExpInvulCount > 0;
        set => rdExpInvulCount = Math.Max(0, rdExpInvulCount + (value ? 1 : -1));
    }

    public bool RDFullInvul
    {
        get => RDCollInvul && RDExpInvul;
        // Moves both counters by one, so it must be undone through this property or through both
        // of the others.
        set => (RDCollInvul, RDExpInvul) = (value, value);
    }

    // ---- its life ------------------------------------------------------------------------------------------------------

    protected override void Created()
    {
        base.Created();
        lastPosition = Transform.Position;
        if (RagdollWakeUper != null) PoolManager.Instance.InitPoolingPrefab(RagdollWakeUper, 2);
    }

    /// <summary>Always known to the registry, whatever the second argument says.</summary>
    public override void Initialization(bool setUpHealth, bool reg)
    {
        base.Initialization(setUpHealth, registerIManager: true);
        // A model given earlier through SetRootModel is kept, and the search is skipped.
        rootModel ??= FindModel();
        InitializationWithoutHPAndAnimator();
        audioSource = Object.Find<SoundSource>() ?? Object.Add(new SoundSource());
    }

    /// <summary>
    /// Looks up both controllers again without touching health. The weapon controller may be
    /// missing, the animation controller is expected.
    /// </summary>
    public void InitializationWithoutHPAndAnimator()
        => (animController, weaponController) = (Object.Get<AnimationController>(), Object.Find<WeaponController>());

    public void SetRootModel(SceneObject model) => rootModel = model;

    /// <summary>
    /// Looks at the object itself and its direct children, no deeper, and throws if neither carries
    /// the bones.
    /// </summary>
    SceneObject FindModel()
    {
        if (Object.Child(Metarig) != null) return Object;
        foreach (var child in Object.Children)
            if (child.Child(Metarig) != null) return child;
        throw new InvalidOperationException($"{Object} has no bones.");
    }

    public void Init() => Initialization(setUpHealth: true, reg: true);

    public void DeInit() => ClearCurrentRagdoll();

    protected override void Enabled()
    {
        (checkSpeedTimer, lastPosition) = (CheckSpeedTime, Transform.Position);
        // Step reads this without a check, so it is fetched here in case Initialization hasn't run
        // yet.
        animController ??= Object.Get<AnimationController>();
    }

    protected override void Step()
    {
        slowUpdateProc.ProceedOnFixedUpdate();
        IsInWater = animController.SurfaceSensor.InWater;
        // Zero means that nothing is due; clearing sets it back to zero, so this happens once per
        // ragdoll.
        if (DestroyRagdollTime > 0 && Clock.GameTime >= DestroyRagdollTime) ClearCurrentRagdoll();
    }

    // ---- harm ----------------------------------------------------------------------------------------------------------

    public override void OnHit(DamageType damageType, HitEntity? owner, float damage, Vector3 hitPos, Vector3 hitVector, float defenceReduction)
    {
        base.OnHit(damageType, owner, damage, hitPos, hitVector, defenceReduction);
        // Harm without an owner, such as drowning, alarms nobody.
        if (owner != null) EntityManager.Instance.OverallAlarm(owner, this, Transform.Position, AlarmShoutRange);
    }

    public override void Drowning(float waterHight, float drowningDamageMult)
    {
        // Scaled by the frame's length, so it expects a call in each frame: with a multiplier of
        // 2, a frame of 0.02 s costs 10 * 2 * 0.02 = 0.4.
        if (!Dead) OnHit(DamageType.Water, null, DamagePerDrow * drowningDamageMult * Clock.FrameTime, Vector3.Zero, Vector3.Zero, 0);
    }

    protected override void OnDie()
    {
        base.OnDie();
        DieAsBody();
    }

    /// <summary>What is left of a death when everybody has been told.</summary>
    protected void DieAsBody()
    {
        // A body already below the pool has been given back, and must neither drop things nor be
        // returned a second time.
        if (PoolManager.Instance.Object is var pool && IsBelow(pool)) return;
        // Comes first because it needs the body's place and weapon, and the next call gives the
        // body away.
        DropPickup();
        OnDieSpecific();
    }

    bool IsBelow(SceneObject above)
    {
        for (var item = Object.Parent; item != null; item = item.Parent)
            if (item == above) return true;
        return false;
    }

    protected virtual void OnDieSpecific()
    {
        // Whoever dies while already lying as a ragdoll keeps that one. The swap copies the pose
        // and the parent, so it has to precede the return to the pool.
        if (currentRagdoll == null) ReplaceOnRagdoll(canWakeUp: false, IsInWater);
        PoolManager.Instance.ReturnToPool(Object);
    }
}
