namespace Game.Vehicle;

/// <summary>The health of a vehicle. It smokes more and more, burns, and leaves a wreck; whoever sits in it dies with it.</summary>
public sealed partial class VehicleStatus : HitEntity
{
    public enum SmokeState { None, Low, Medium, Critical }

    /// <summary>What is seen of one stage.</summary>
    public sealed class Smoke
    {
        public SmokeState SmokeState;
        public Template? SmokeParticle;
    }

    const float TimeToGetOut = 6;                       // seconds
    const float BurningDamage = 10, BurningPeriod = 1;          // a second
    const double OneCrash = 1.5;                        // seconds in which all that he runs into is the same accident
    const float Crawls = 2;                             // metres per second

    public bool IsArmored;                                      // nobody inside is hurt
    public List<Collider> AdditionalColliders = [];             // the camera passes through them, too, while the hero drives
    public SceneObject? SmokePoint;                             // without it nothing smokes or burns
    public List<Smoke> CarSmokes = [];

    static readonly (float Above, SmokeState State)[] SmokeRates =
        [(0.75f, SmokeState.None), (0.5f, SmokeState.Low), (0.25f, SmokeState.Medium), (0, SmokeState.Critical)];

    readonly List<IgnoreCollision> ignoreCollisionsInstance = [];
    readonly List<Particles> currentSmokeParticleSystems = [];
    DrivableVehicle? rootDrivableVehicle;
    SmokeState currentSmokeState;
    SceneObject? currentSmoke;
    bool burned;
    double ignitedAt = double.NegativeInfinity, crashedAt = double.NegativeInfinity;
    float worstOfCrash;

    public bool IsBurning => burned;

    public SmokeState CurrentSmokeState => currentSmokeState;

    /// <summary>In tenths.</summary>
    public float HealthProcent => MathF.Round(Health.Current / Health.Max, 1);

    public HitEntity? GetVehicleDriver() => rootDrivableVehicle?.CurrentDriver;

    // ---- its lives -----------------------------------------------------------------------------------------------------

    protected override void Created()
    {
        base.Created();
        rootDrivableVehicle = Object.FindAbove<DrivableVehicle>()!;
        Initialization(setUpHealth: false, registerIManager: true);
    }

    public override void Initialization(bool setUpHealth, bool registerIManager)
    {
        base.Initialization(setUpHealth, registerIManager: true);
        if (setUpHealth) UpdateSmokeState();
        MainCollider ??= Object.Find<Collider>();
    }

    protected override void Enabled() => PoolManager.Instance.AddBeforeReturnEvent(rootDrivableVehicle!.Object, Revive);

    /// <summary>Whole again before the pool puts it away.</summary>
    void Revive(SceneObject _)
    {
        (Dead, burned, ignitedAt, crashedAt) = (false, false, double.NegativeInfinity, double.NegativeInfinity);
        Health.Setup();
        EntityManager.Instance.Register(this);
        UpdateSmokeState();
    }

    // ---- hits ----------------------------------------------------------------------------------------------------------

    public override void OnHit(DamageType type, HitEntity? owner, float damage, Vector3 hitPos, Vector3 hitVector, float defenceReduction)
    {
        var riding = PlayerInteractionsManager.Instance;
        bool own = riding is { inVehicle: true } && riding.LastDrivableVehicle == rootDrivableVehicle;
        if (type == DamageType.Collision && own && rootDrivableVehicle is DrivableCar) damage = CountOnce(damage);
        if (type == DamageType.Collision || own && type != DamageType.Instant) damage = LeaveTimeToGetOut(damage, 1 - Math.Max(0, Defence.GetValue(type) - defenceReduction));
        base.OnHit(type, owner, damage, hitPos, hitVector, defenceReduction);
        if (own && riding!.Player.IsTransformer) return;
        UpdateSmokeState();
        if (currentSmokeState == SmokeState.Critical) IgniteCar();
        if (own || owner is not Player) return;
        WorsenRelations(type);
        if (type == DamageType.MeleeHit) CallDriverOut(owner);
    }

    /// <summary>Nobody stays at the wheel while somebody beats his car.</summary>
    /// <param name="isAfraid">He runs, however brave he is otherwise.</param>
    internal void CallDriverOut(HitEntity disturber, bool isAfraid = false)
    {
        var vehicle = rootDrivableVehicle!;
        if (Dead || !vehicle.HasExitAnimation() || vehicle.MainRigidbody.Velocity.Length() > Crawls
            || vehicle.Object.FindBelow<DummyDriver>() is not { HaveDriver: true, DriverDead: false } driver) return;
        if (vehicle.Object.FindBelow<Autopilot>() is { } pursuit)
        {
            pursuit.DropPassangers();
            return;
        }
        if (vehicle.TrafficDriver != null) PoolManager.Instance.ReturnToPool(vehicle.TrafficDriver);
        vehicle.StopVehicle();
        driver.InitOutOfVehicle(force: false, disturber, isReplaceOnRagdoll: false);
        if (isAfraid) driver.DummyExitEvent += () => driver.InitedStatusNPC?.BaseNPC.FleeFrom(disturber);
    }

    /// <summary>Whoever scrapes along a wall touches many parts of it: only the hardest blow of a crash costs him something.</summary>
    float CountOnce(float damage)
    {
        if (Clock.GameTime >= crashedAt + OneCrash) (crashedAt, worstOfCrash) = (Clock.GameTime, 0);
        float more = MathF.Max(0, damage - worstOfCrash);
        worstOfCrash += more;
        return more;
    }

    /// <summary>A crash sets a car on fire, and so does any hit while the hero sits in it; only the next one, or the fire, blows it up.</summary>
    /// <param name="felt">The share of the damage that its defence lets through.</param>
    float LeaveTimeToGetOut(float damage, float felt)
    {
        if (Clock.GameTime < ignitedAt + OneCrash) return 0;
        float left = MathF.Min(TimeToGetOut * BurningDamage / BurningPeriod, Health.Max * 0.2f), bearable = Health.Current - left;
        return bearable > 0 && damage * felt > bearable ? bearable / felt : damage;
    }

    public override void SpecifficEffect(Vector3 hitPos) => SparksHitEffect.Instance?.Emit(hitPos);

    void WorsenRelations(DamageType type)
    {
        if (rootDrivableVehicle!.CurrentDriver is { } driver && !GameEventManager.IsPartOfHisJob(type, driver))
            FactionsManager.Instance.PlayerAttackHuman(driver, isAccident: type == DamageType.Collision);           // he has come down beside it
    }

    public void Repair(float amount)
    {
        Health.Change(amount);
        UpdateSmokeState();
        if (!burned) return;
        StopRoutines();
        burned = false;
        rootDrivableVehicle!.Object.FindBelow<VehicleController>()?.EnableEngine();
    }

    // ---- smoke and fire ------------------------------------------------------------------------------------------------

    SmokeState CalculateSmokeState(float currentHpProcent)
    {
        foreach (var (above, state) in SmokeRates)
            if (currentHpProcent > above) return state;
        // A last spark of life rounds to nothing and burns all the same.
        return Health.Current > 0 ? SmokeState.Critical : currentSmokeState;
    }

    /// <summary>Nothing smokes or burns under water.</summary>
    internal void UpdateSmokeState()
    {
        if (SmokePoint == null) return;
        bool isUnderWater = rootDrivableVehicle is { WaterSensor.InWater: true } sunk && SmokePoint.Transform.Position.Y < sunk.waterDepth;
        var state = isUnderWater ? SmokeState.None : CalculateSmokeState(HealthProcent);
        if (state == currentSmokeState) return;
        currentSmokeState = state;
        PutSmokeAway();
        if (CarSmokes.Find(smoke => smoke.SmokeState == state)?.SmokeParticle is not { } template) return;
        currentSmoke = PoolManager.Instance.GetFromPool(template, SmokePoint);
        currentSmoke.FindAllBelow(currentSmokeParticleSystems);
        foreach (var particles in currentSmokeParticleSystems) particles.Play();
    }

    void PutSmokeAway()
    {
        foreach (var particles in currentSmokeParticleSystems) particles.Stop();
        currentSmokeParticleSystems.Clear();
        if (currentSmoke != null) PoolManager.Instance.ReturnToPool(currentSmoke);
        currentSmoke = null;
    }

    void IgniteCar()
    {
        if (burned || Dead || !Object.IsActive) return;
        (burned, ignitedAt) = (true, Clock.GameTime);
        rootDrivableVehicle!.Object.FindBelow<VehicleController>()?.DisableEngine();
        StartRoutine(CarBurned());
    }

    IEnumerator<Wait> CarBurned()
    {
        while (true)
        {
            OnHit(DamageType.Instant, null, BurningDamage, Transform.Position, Transform.Up, 0);
            yield return Wait.Seconds(BurningPeriod);
        }
    }

    // ---- the camera passes through it ----------------------------------------------------------------------------------

    public void SetCameraIgnoreCollision()
    {
        Mark(Object);
        foreach (var collider in AdditionalColliders) Mark(collider.Object);
        PoolManager.Instance.AddBeforeReturnEvent(rootDrivableVehicle!.Object, Unmark);

        void Mark(SceneObject item) => ignoreCollisionsInstance.Add(item.Add(new IgnoreCollision()));
    }

    public void RemoveCameraIgnoreCollision()
    {
        foreach (var marker in ignoreCollisionsInstance) marker.Remove();
        ignoreCollisionsInstance.Clear();
    }

    void Unmark(SceneObject _) => RemoveCameraIgnoreCollision();
}
