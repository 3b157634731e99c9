namespace Game.Cars;

/// <summary>
/// A car that one drives: whoever is at the wheel writes its inputs, in every frame or once. What is sold for it changes the fields
/// below; they may be written at any time.
/// </summary>
public sealed partial class RoadCar : Component
{
    // ---- what the driver does ------------------------------------------------------------------------------------------

    public float gasInput, brakeInput, handbrakeInput;      // from 0 to 1
    public float boostInput = 1;                            // above 1 nitro burns
    public bool canControl = true;                          // off, the car is held where it stands
    public bool ABS = true, ESP = true, TCS = true;
    public bool repairNow;                                  // it mends its body and forgets this
    public bool WaitsForGreen;                              // his foot may be on the gas, but nothing burns yet
    public bool WheelsAreTaken;                             // somebody else drives them, as in a race, and tells it what to show

    /// <summary>From -1, left, to 1.</summary>
    public float steerInput { get; set => field = steerWish = value; }

    /// <summary>Where that is going, for whoever writes it step by step. It follows what is written there.</summary>
    public float steerWish;

    // ---- what it can do ------------------------------------------------------------------------------------------------

    public float engineTorque = 2000, maxSpeed = 160;       // kilometres per hour
    public float gearShiftingDelay = 0.8f;                  // seconds
    public float brakeTorque = 5000;
    public bool useTurbo = true;
    public float maxEngineSoundPitch = 1, maxEngineSoundVolume = 1;
    public float mileMultiplier = 1;
    public int totalGears = 5;
    public float offroadAbility;                            // from 0 to 1
    public float toughness;                                 // the same: what a blow doesn't do to it

    public SceneObject chassis = null!;                     // what leans, with all that one sees of the car
    public CarWheel FrontWheelCollider = null!, RearWheelCollider = null!;      // their settings count for the wheel beside them, too
    public Particles? offroadParticles;                     // behind its wheels on loose ground

    static readonly PerWorld<bool> steersByTilt = new(), shiftsByItself = new(static () => true);

    /// <summary>For all cars.</summary>
    public static bool useAccelerometerForSteering { get => steersByTilt.Value; set => steersByTilt.Value = value; }
    public static bool useAutomaticGear { get => shiftsByItself.Value; set => shiftsByItself.Value = value; }

    // ---- how it goes ---------------------------------------------------------------------------------------------------

    public float speed { get; private set; }                // kilometres per hour, never below 0
    public bool driftingNow { get; private set; }
    public float NoS = CarPerformance.maxNosTank;

    /// <summary>Degrees by which it moves past its own nose, positive to the right.</summary>
    public float SlipAngle { get; private set; }
    public bool OnGround { get; private set; }

    /// <summary>For a drift that pays, with his foot down.</summary>
    public bool SlidesTooSlowly => OnGround && gasInput > 0 && speed <= SlowestDrift && MathF.Abs(SlipAngle) > DriftBegins && velocity.Z > 0;

    const float FastestHold = 0.6f, FastestOnFerry = 4;     // metres per second below which a car without pedals stays where it is; a ferry would leave below it

    readonly List<CarWheel> wheels = [];                    // front left, front right, rear left, rear right
    Body body = null!;
    Vector3 velocity;                                       // as the driver sees it, also on a ferry
    Vector3 lastVelocity;                                   // in the world
    bool isTouched;                                         // since the last step

    public IReadOnlyList<CarWheel> Wheels => wheels;
    public float Wheelbase { get; private set; }            // metres

    /// <summary>The one that the player drives; others don't read what he has switched.</summary>
    bool IsPlayers => TheManager.kerv_controller == this;

    protected override void Created()
    {
        body = Object.Get<Body>();
        Object.FindAllBelow(wheels, alsoInactive: true);
        Wheelbase = wheels[0].Transform.LocalPosition.Z - wheels[2].Transform.LocalPosition.Z;
        HangWheels();
    }

    Vector3 OverGround => body.Velocity - RearWheelCollider.Road.GroundVelocity;

    CarWheel AxleOf(int wheel) => wheel < 2 ? FrontWheelCollider : RearWheelCollider;

    protected override void Step()
    {
        velocity = Vector3.Transform(OverGround, Quaternion.Conjugate(Transform.Rotation));
        speed = MathF.Abs(velocity.Z) * 3.6f;
        OnGround = false;
        foreach (var wheel in wheels) OnGround |= wheel.isGrounded;
        FeelBlows();
        FeelGround();
        Look();
        if (WheelsAreTaken) Nitro(gasInput);
        else DriveWheels();
        lastVelocity = body.Velocity;
        if (repairNow) (repairNow, Damage) = (false, 0);
    }

    void DriveWheels()
    {
        HangWheels();
        SettleTyres();
        Steer();
        ChooseGear();
        Drive();
        Brake();
        Balance();
    }

    /// <summary>At once. Wheels that went on turning would push it off again.</summary>
    public void Halt()
    {
        body.Velocity = body.Spin = Vector3.Zero;
        foreach (var wheel in wheels) wheel.Road.Spin = 0;
    }

    /// <summary>What its instruments and its engine's voice follow while somebody else drives the wheels.</summary>
    /// <param name="revs">A share of the full ones.</param>
    public void Show(int gear, float revs, float throttle, bool changes)
    {
        (currentGear, Throttle, changingGear) = (gear, throttle, changes);
        ShowRevs(revs);
    }

    /// <summary>Whether it slides: that pays, so a twitch doesn't count, and neither does the moment in which it turns round.</summary>
    void Look()
    {
        float across = MathF.Atan2(velocity.X, MathF.Abs(velocity.Z)) * Angles.ToDegrees;
        SlipAngle = new Vector2(velocity.X, velocity.Z).Length() > 3 ? across : 0;
        float least = driftingNow ? DriftEnds : DriftBegins;
        driftingNow = OnGround && speed > SlowestDrift && MathF.Abs(SlipAngle) > least && velocity.Z > 0;
    }

    // ---- blows ---------------------------------------------------------------------------------------------------------

    const float Graze = 1;                  // metres per second by which it may change the car's way in a step
    const float Harmless = 3;               // the same for a whole blow: a touch at walking pace, a kerb, a bin
    const float Wrecks = 90;                // the same, in all
    const float JoltFades = 25;             // per second
    const float Light = 5;                  // kilograms

    /// <summary>From 0 to 1. A battered car pulls a little less.</summary>
    public float Damage { get; private set; }

    /// <summary>Metres per second by which something has just thrown it off its way. It fades within a moment.</summary>
    public float Jolt { get; private set; }

    protected override void ContactBegan(Contact contact) => isTouched |= IsHard(contact);
    protected override void ContactStayed(Contact contact) => isTouched |= IsHard(contact);

    /// <summary>The boards of a box hurt nobody: it holds the car back, and is there to be smashed.</summary>
    static bool IsHard(Contact contact) => contact.Body is not { Mass: < Light };

    /// <summary>By what it did to the car's way: a lamp that gives way hits hard, too, but the car drives on as if nothing had been there.</summary>
    void FeelBlows()
    {
        Jolt = MathF.Max(0, Jolt - JoltFades * Clock.StepLength);
        float blow = isTouched ? Vector3.Distance(body.Velocity, lastVelocity) - Graze : 0;
        isTouched = false;
        if (blow <= 0 || TheManager.menu) return;
        float harm = MathF.Min(blow, Jolt + blow - Harmless);           // a blow takes some steps
        Jolt += blow;
        if (harm > 0) Damage = MathF.Min(1, Damage + harm / Wrecks * (1 - 0.75f * toughness));
    }
}
