/*
 * Makes the objects that Drivable hands to a vehicle as its VehicleControllerPrefab, and the
 * engine sounds that go with a plan. Each template builds a "Controls" object around one
 * controller; cars and motorbikes share one Build, the two walking machines the other, and the
 * rest are put together on the spot. Sounds are looked up by name through Find, so a vehicle's
 * voice depends on which files exist.
 */
namespace RooftopRedline.Content;

/// <summary>What the hero brings along when he takes a vehicle: the controls, an engine that is heard, tyres and sparks.</summary>
static class VehicleControls
{
    public static readonly Template Car = new("CarControl", () => Build(new CarController(), new(0, 0.6f, 1.2f)));
    /// <summary>
    /// This picks the CarController overload of Build, so a motorbike gets the same engine, tyre
    /// and spark set as a car, with its motor in the middle.
    /// </summary>
    public static readonly Template Motorbike = new("MotorbikeControl",
        () => Build(new MotorcycleController { ConfigName = "Bike" }, new(0, 0.5f, 0)));

    public static readonly Template Bicycle = new("BicycleControl", () => new("Controls")
    {
        new BikeController { ConfigName = "Bike", EngineTorque = 260, SteerAngle = 20 },
        new BikeAnimatorController { TimeToSit = 0.4f },
    });

    /// <summary>Light as it is, it would swing about its mast with the torque of a large one.</summary>
    public static readonly Template Helicopter = new("HelicopterControl", () => new("Controls")
    {
        new HelicopterController { ConfigName = "Helicopter", TorqueForce = 14_000, RigidbodyAngularDrag = 3.5f,
            // Nobody wants to sit and wait: it lifts a second after he does.
            AvaibleToFlyBladesRotateSpeed = 1, MaxBladesRotateSpeed = 2.5f, Sparks = Sparks },
    });

    public static readonly Template Tank = new("TankControl", () =>
    {
        // Made first because two places need the same source: the controller, which works it, and
        // the child object, which gives it a place behind the middle.
        var engine = new SoundSource { Loops = true, Range = 110 };
        return new("Controls")
        {
            new TankController
            {
                ConfigName = "Tank", EngineRunningAudioSource = engine,
                EngineRunningAudioClip = Find("engine_tank_mid"), EngineTorque = 1800, BrakeTorque = 2500,
                EngineTorqueCurve = new((0, 1), (25, 0.9f), (45, 0.4f)), TrackOffset = 0.08f,
                NormalExhaustGas = TankTemplate.Exhaust, HeavyExhaustGas = TankTemplate.HeavyExhaust, WheelSlipPrefab = TankTemplate.Dust,
            },
            new SceneObject("Engine", new Vector3(0, 1, -1.5f)) { engine },
        };
    });

    /// <summary>
    /// Only the turning sounds are set here, as they belong to this controller; what both walkers
    /// share is filled in by Build.
    /// </summary>
    public static readonly Template Walker = new("WalkerControl", static () => Build(new MechBigfootController
    {
        ConfigName = "BigFoot", toSideRotation = Find("mech_turn"), toBackRotation = Find("mech_turn_back"),
    }));

    public static readonly Template Spider = new("SpiderControl", static () => Build(new MechSpiderController { ConfigName = "MechSpider" }));

    static SceneObject Build(MechController controller)
    {
        var motor = new SoundSource { Loops = true, Range = 90 };
        (controller.CameraModeType, controller.VehicleType, controller.EngineAudioSource) = (Modes2.Type.ThirdPersonBig, VehicleType.Mech, motor);
        (controller.FootStepsClip, controller.IdleClip) = (Find("mech_walk"), Find("mech_idle"));
        (controller.StadUp, controller.SitDown) = (Find("mech_up"), Find("mech_down"));
        return new("Controls") { controller, new SceneObject("Motor", position: new(0, 3, 0.8f)) { motor } };
    }

    static SceneObject Build(CarController controller, Vector3 motor)
    {
        // Two sources, so that engine and brakes can sound at once and from different places.
        var (engine, brakes) = (new SoundSource { Loops = true, Range = 70 },
            new SoundSource { Loops = true, Range = 70 });
        (controller.EngineAudioSource, controller.BrakeAudioSource, controller.ScratchParticles) = (engine, brakes, Sparks);
        controller.standartFrictionMaterial = 0.6f;
        return new SceneObject("Controls")
        {
            controller,
            new SceneObject("Engine", motor) { engine },
            new SceneObject("Tyres", position: new(0, 0.2f, -1)) { brakes },
            new DoorsAndStarter { HasDoors = controller is not MotorcycleController },
        };
    }

    /// <summary>
    /// Static fields are set in the order of the text, and this one comes after the templates that
    /// use it. They read it inside their lambdas; read directly in one of their initialisers, it
    /// would still be null.
    /// </summary>
    static readonly Template Sparks = new("Scratch", () => new SceneObject("Scratch")
    {
        new Particles
        {
            Spot = Spot.Spark, Shines = true, Burst = 24, Rate = 90, Duration = 0.15f,
            LifeTime = (0.2f, 0.6f), Speed = (3, 10), Size = (0.03f, 0.07f),
            Spread = 28, Stretch = 0.03f, Pull = new(0, -9, 0), First = new(1, 0.85f, 0.5f), Last = new(1, 0.35f, 0.1f, 0),
        },
    });

    /// <summary>
    /// A mass must be above this to count, so exactly 4000 is no lorry.
    /// </summary>
    const float Lorry = 4000;                           // kilograms

    /// <summary>A loop for each gear, from idling to full revs. The controls bend each from about 0.5 to 1.</summary>
    public static VehicleSound Sound(VehiclePlan plan)
    {
        string engine = "engine_" + plan.Engine;
        // All three recordings or none: if one is missing, the result is an empty VehicleSound,
        // without horn or gear change too.
        if (Find(engine + "_idle") is not { } idle || Find(engine + "_mid") is not { } mid || Find(engine + "_high") is not { } high) return new VehicleSound();
        // Three recordings fill seven slots, one from idle and three each from mid and high, and
        // their order is that of the gears. The mass decides the horn before the engine does: a
        // "van" of 5000 kg gets horn_truck, one of 2000 kg horn_van, and an engine not listed
        // horn_small.
        return new VehicleSound
        {
            EngineSounds = [idle.Twin(2.1f), mid.Twin(), mid.Twin(1.15f), mid.Twin(1.1f), high.Twin(0.72f), high.Twin(0.8f), high.Twin(0.9f)],
            GearShiftSound = SoundKit.Any(plan.Engine == "sports" ? "turbo_blow" : "gear_change"),
            Horn = SoundKit.Any(plan.Mass > Lorry ? "horn_truck" : plan.Engine is "sports" or "van" or "motorcycle" ? "horn_" + plan.Engine : "horn_small"),
        };
    }

    /// <summary>
    /// Gives null for an unknown name, which Sound relies on.
    /// </summary>
    public static Sound? Find(string name) => World.Current.Assets.Find<Sound>("Sounds/" + name);
}
