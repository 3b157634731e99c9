namespace Game.Vehicle;

/// <summary>
/// The root of everything that somebody can drive. It lives in a pool and stands in the city with its simple model; while the
/// hero drives, a controller and a full model hang below it.
/// </summary>
public abstract partial class DrivableVehicle : Component, IInitable
{
    public const float MaxSpeedToEnter = 20;            // metres per second
    const float MagicConstant = 0.083f;                 // a twelfth of the mass, times the squares of two sides
    const float BrakeTorqueOnStart = 10;
    const float HandBrake = 10_000, Slopes = 0.04f;     // newton metres on each wheel; sine of the angle from which it needs them
    const float MostSpin = 7;                           // radians per second; what a blast spins faster bounces off the ground into the sky
    const float DeepInWaterPeriod = 0.5f, VerySlowUpdatePeriod = 10;        // seconds
    const float WaterDrag = 1.5f, Drifts = 0.5f;        // share of its speed that water takes in a second; metres per second that it leaves
    const float WithinReach = 30;                       // metres in which he may still want one that he has replaced

    public SceneObject? VehicleSubstrateColider;        // stands in for the wheels while the hero doesn't drive
    public SceneObject? Wheels;
    public Template? VehicleControllerPrefab;
    public VehicleSpecific VehicleSpecificPrefab = null!;
    public VehicleSound? SoundsPrefab;
    public SceneObject? SimpleModel;
    public List<MovingModel> m_Renderers = [];
    public List<Colour> m_Colors = [];
    public bool Tuning;                                 // has one of these colours
    public float Acceleration = 1;
    public float MaxSpeed = 100;                        // kilometres per hour
    public float DamagePerSpeed = 10;                   // for each metre per second
    public float SpeedForImpact = 7;                    // metres per second
    public bool DamagingFromCollision = true;           // by houses and the ground
    public VehiclePointsContainer VehiclePoints = new();
    public WaterSensor? WaterSensor;
    public float MaxAcceptableWaterHigh = 0.8f;         // metres above the root
    public float ToSitPositionLerpTic = 0.15f;
    public float ExitLeftMinDistance, ExitRightMinDistance, ExitUpMinDistance = 3;      // metres

    public VehicleController? controller;               // while the hero drives
    public DriverStatus? CurrentDriver;
    public DummyDriver? DummyDriver;
    public TrafficDriver? TrafficDriver;                // while it drives along the lanes
    public bool DeepInWater, OnGround;
    public float waterDepth = WaterSensor.defaultSurfaceHeight;

    readonly List<Component> playersHelp = [];
    VehicleController? oldController;                   // on its way out
    VehicleSource? vehicleSource;
    VehicleStatus? vehStatus;
    SlowUpdateProc verySlowUpdateProc = null!;
    WheelSet? wheelSet;
    bool isTransformer;
    int m_ColorIndex;
    (bool Wheels, bool Substrate) asBuilt;

    public Body MainRigidbody => field ??= Object.Get<Body>();

    public VehicleSource? GetVehicleSource() => vehicleSource;

    public VehicleStatus GetVehicleStatus() => vehStatus ??= Object.FindBelow<VehicleStatus>(alsoInactive: true)!;

    /// <summary>Nobody drives what lies on its roof or on the bottom of the sea.</summary>
    public bool IsFit => this is { DeepInWater: false, IsOverturned: false } && GetVehicleStatus() is { IsBurning: false, IsDead: false };

    public bool DriverIsVulnerable => !GetVehicleStatus().IsArmored;

    /// <summary>Kilometres per hour ahead, negative backwards.</summary>
    public float Speed() => Vector3.Dot(MainRigidbody.Velocity, Transform.Forward) * 3.6f;

    // ---- what kinds do otherwise ---------------------------------------------------------------------------------------

    public virtual VehicleType GetVehicleType() => VehicleType.Car;
    public virtual string WayIn => VehicleSpecificPrefab?.WayIn ?? VehicleSpecific.IntoTheCar;
    public virtual bool HasSaddle => false;             // one gets on and sits in the open, and picks it up where it lies
    public virtual bool HasHatch => false;              // one climbs straight in, and isn't seen in there
    public virtual bool IsArmed => false;
    public virtual bool KeepsToStreets => true;         // what flies or walks finds its own way
    public virtual bool HasExitAnimation() => true;
    public virtual bool HasEnterAnimation() => true;
    public virtual bool IsControlsPlayerAnimations() => false;
    public virtual void ApplyStabilization(float force) { }
    public virtual void SteerStabilization(float steer) { }
    public virtual void ConstraintsSetup(bool isin) { }
    public virtual void OnDriverStatusDamageEvent(float damage, HitEntity? owner) { }
    public virtual void OpenVehicleDoor(VehicleDoor door, bool isGettingIn) { }
    protected virtual void CheckLocationOnGround() => OnGround = true;
    protected virtual void OnCollisionSpecific(Contact collision) { }

    public virtual void StopVehicle()
    {
        foreach (var wheel in RoadWheels) wheel.BrakeTorque = BrakeTorqueOnStart;
    }

    protected ReadOnlySpan<RoadWheel> RoadWheels => wheelSet == null ? [] : wheelSet.Wheels;

    // ---- out of the pool and back --------------------------------------------------------------------------------------

    protected override void Created()
    {
        vehicleSource = Object.FindBelow<VehicleSource>();
        vehicleSource?.RootVehicle = this;
        wheelSet = Object.FindBelow<WheelSet>();
        WaterSensor ??= Object.FindBelow<WaterSensor>();
        verySlowUpdateProc = new SlowUpdateProc(VerySlowUpdate, VerySlowUpdatePeriod);
        isTransformer = Object.Find<CarTransformer>() != null;
        Object.Add(new Ram());
        Object.Add(new PushesThrough(() => Gas != 0, fells: !HasSaddle));       // nobody pedals a palm over
        if (KeepsToStreets) HelpPlayer(new FollowsWalls(() => Gas, () => Steer));
        if (HasSaddle) HelpPlayer(new WorksFree(() => Gas, Size));
        else if (KeepsToStreets) HelpPlayer(new RollsBack(() => IsOverturned, () => Gas != 0 || MathF.Abs(Steer) > PushesThrough.Gas));
        asBuilt = (Wheels is { IsOn: true }, VehicleSubstrateColider is { IsOn: true });
    }

    /// <summary>Metres.</summary>
    protected Vector3 Size => VehicleSpecificPrefab is { } model ? new(model.MaxWidth, model.MaxHeight, model.MaxLength) : default;

    /// <summary>What the player wants of it: 0 unless he steps firmly on a pedal.</summary>
    internal float Gas
        => controller is { player: not null } && Controls.GetAxis("Vertical") is var gas && MathF.Abs(gas) > PushesThrough.Gas ? gas : 0;

    /// <summary>To the right above 0.</summary>
    float Steer => controller is { player: not null } ? Controls.GetAxis("Horizontal") : 0;

    /// <summary>Past what stands in his way. Traffic keeps away from it.</summary>
    protected void HelpPlayer(Component help)
    {
        help.IsOn = false;
        playersHelp.Add(Object.Add(help));
    }

    protected override void Enabled()
    {
        StopVehicle();
        StartRoutine(CheckingIsOnWater());
    }

    public virtual void Init()
    {
        Prepare(setUpHealth: true);
        WaterSensor?.Init();
    }

    protected void Prepare(bool setUpHealth)
    {
        m_ColorIndex = World.Random.Below(0, m_Colors.Count);
        if (VehicleControllerPrefab == null) throw new InvalidOperationException($"{Object.Name} DrivableVehicle is missing VehicleControllerPrefab");
        // Whoever drove it last may have left it on its other legs.
        Wheels?.IsOn = asBuilt.Wheels;
        VehicleSubstrateColider?.IsOn = asBuilt.Substrate;
        MainRigidbody.IsFast = false;
        MainRigidbody.MaximumSpin = MostSpin;
        GetVehicleStatus().Initialization(setUpHealth, registerIManager: true);
        ApplyCenterOfMass(VehiclePoints.CenterOfMass);
        ChangeColor(m_Renderers);
    }

    public virtual void DeInit()
    {
        if (controller != null) PoolManager.Instance.ReturnToPool(controller);
        controller = null;
        oldController?.EndNow();
        RemoveObstacle();
        WaterSensor?.Reset();
    }

    // ---- each step -----------------------------------------------------------------------------------------------------

    protected override void Step()
    {
        verySlowUpdateProc.ProceedOnFixedUpdate();
        if (hitTimer > -1) hitTimer -= 2 * Clock.StepLength;
        waterDepth = WaterSensor?.CurrWaterSurfaceHeight ?? WaterSensor.defaultSurfaceHeight;
        if (DeepInWater && CurrentDriver != null && WaterSensor is { InWater: true })
        {
            CurrentDriver.Drowning(waterDepth, 1);
            GameEventManager.Instance.Event.VehicleDrawingEvent(this);
        }
        DrowningDummyDriver();
        SlowInWater();
        HoldOnSlope();
        CheckLocationOnGround();
    }

    /// <summary>What stands there without a driver would roll down it: the brake with which it begins is weak. Whoever pulls it away lets its wheels go.</summary>
    void HoldOnSlope()
    {
        if (controller != null || CurrentDriver != null || TrafficDriver != null || isTransformer || MathF.Abs(Transform.Forward.Y) < Slopes) return;
        foreach (var wheel in RoadWheels)
            if (wheel.BrakeTorque > 0) wheel.BrakeTorque = HandBrake;
    }

    /// <summary>Or a car whose engine has drowned would roll along the bottom of the sea as on a road.</summary>
    void SlowInWater()
    {
        if (DeepInWater && WaterSensor is { InWater: true } && MainRigidbody.Velocity.Length() > Drifts)
            MainRigidbody.Velocity *= 1 - WaterDrag * Clock.StepLength;
    }

    IEnumerator<Wait> CheckingIsOnWater()
    {
        while (true)
        {
            DeepInWater = waterDepth > (Transform.Position + Transform.Up * MaxAcceptableWaterHigh).Y;
            if (DeepInWater) GetVehicleStatus().UpdateSmokeState();
            yield return Wait.Seconds(DeepInWaterPeriod);
        }
    }

    void DrowningDummyDriver()
    {
        if (!DeepInWater || DummyDriver == null) return;
        DummyDriver.DropRagdoll(null, Vector3.Zero, canWakeUp: false, isOnWater: true, waterDepth);
        ResetDriver();
    }

    /// <summary>
    /// Nobody sees it any more: it goes back to the pool. Its cell may lag behind a hero who was put elsewhere with his vehicle. The one that he
    /// drove last waits for him, unless he has bought another one, which wants its place in the garage.
    /// </summary>
    void VerySlowUpdate()
    {
        var place = Transform.Position;
        bool isReplaced = GarageSensor.Instance?.WaitsFor(Object) == true;
        if (controller != null || PlayerInteractionsManager.Instance?.LeftBehind == this && !isReplaced) return;
        bool isFar = isReplaced ? Vector3.Distance(place, SectorManager.Instance.DynamicWorldCenter) > WithinReach
            : !SectorManager.Instance.IsInActiveSector(place);
        if (isFar && !TrafficManager.IsInSight(place)) DestroyVehicle();
    }

    public void DestroyVehicle()
    {
        if (TrafficDriver != null)
        {
            TrafficDriver.DestroyVehicle();
            return;
        }
        if (PoolManager.Instance.ReturnToPool(Object)) return;
        if (GameManager.ShowDebugs) World.Log.Message("Shouldn't happen: Vehicle Destroy on DrivableVehicle", Object);
        Object.Destroy();
    }

    // ---- weight and colour ---------------------------------------------------------------------------------------------

    public void ApplyCenterOfMass(Transform? point)
    {
        if (point != null) MainRigidbody.CentreOfMass = point.LocalPosition * Transform.LocalScale;
        CalculateInertiaTensor();
    }

    /// <summary>It turns like a solid box as large as the collider that is hit.</summary>
    public void CalculateInertiaTensor()
    {
        var rotation = Transform.Rotation;
        Transform.Rotation = Quaternion.Identity;
        if (GetVehicleStatus().MainCollider is { IsActive: true } chassis)
            MainRigidbody.TurnsLikeBox = chassis.Bounds.Size * MathF.Sqrt(12 * MagicConstant);
        MainRigidbody.Spin = Vector3.Zero;
        Transform.Rotation = rotation;
    }

    public Colour GetVehicleColor() => m_Colors[m_ColorIndex];

    /// <summary>Until it is laid out anew.</summary>
    public void Paint(Colour colour)
    {
        m_ColorIndex = m_Colors.IndexOf(colour);
        if (m_ColorIndex < 0)
        {
            m_ColorIndex = m_Colors.Count;
            m_Colors.Add(colour);
        }
        ChangeColor(m_Renderers);
    }

    /// <summary>What is seen while somebody drives or a door is open, in this vehicle's colour.</summary>
    public VehicleSpecific? TakeFullModel(SceneObject holder)
    {
        if (VehicleSpecificPrefab == null) return null;
        var model = PoolManager.Instance.GetFromPool<VehicleSpecific>(VehicleSpecificPrefab.Object.Template!, holder);
        if (model is CarSpecific car) ChangeColor(car.m_Renderers);
        return model;
    }

    protected void ChangeColor(List<MovingModel> renderers)
    {
        if (!Tuning) return;
        foreach (var renderer in renderers)
            foreach (string part in Vehicle.Paint.Parts) renderer.Paint(part, GetVehicleColor());
    }
}
