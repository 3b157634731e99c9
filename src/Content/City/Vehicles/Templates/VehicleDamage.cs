/*
 * Supplies what VehicleParts.Health attaches to a vehicle's status: smoke for three stages of
 * damage, the blast, and the wreck that replaces it. Smoke, burning vehicles and wrecks draw on
 * the same Fumes and Fire, so a change there shows in each of them.
 */
namespace RooftopRedline.Content;

/// <summary>What is seen of a vehicle that breaks: smoke, fire, a blast and a wreck.</summary>
static class VehicleDamage
{
    public static readonly Vector3 Upwards = new(-90, 0, 0);        // particles fly ahead

    public const float WreckLasts = 12;                 // seconds

    /// <summary>
    /// Taken from the plan's mass for the hull alone: 1500 kg leaves 900, and each loose wheel adds
    /// its own 18.
    /// </summary>
    const float BurntOut = 0.6f;                        // share of the mass that is left
    const float WheelMass = 18;                         // kilograms

    /// <summary>
    /// Every vehicle's status gets this same list, so changing it for one changes it for the
    /// others. Fire needs a lambda because it has optional parameters.
    /// </summary>
    public static readonly List<VehicleStatus.Smoke> Smokes =
    [
        new() { SmokeState = VehicleStatus.SmokeState.Low, SmokeParticle = Smoke("Car steams", 8, 0.85f, 0.28f) },
        new() { SmokeState = VehicleStatus.SmokeState.Medium, SmokeParticle = Smoke("Car smokes", 16, 0.3f, 0.5f) },
        new()
        {
            SmokeState = VehicleStatus.SmokeState.Critical,
            SmokeParticle = new("Car burns", static () => Fire()),
        },
    ];

    public static readonly Template Blast = new("Car blast", () => new SceneObject("Blast")
    {
        new Explosion
        {
            AffectedLayerMask = Blasts.Targets,
            ExplosionBlockerLayerMask = Blasts.Shelter,
            ExplosionFxPrefab = Bangs.Large,
            ForceMultipliers = Blasts.Shove(),
            ExplosionRange = 7,
            MaxDamage = 170,
            MaxForce = 900,
            ChangeHumanOnRagdoll = true,
        },
    });

    static Template Smoke(string name, float rate, float grey, float thickness) => new(name, () => new SceneObject("Smoke")
    {
        Fumes(rate, grey, thickness),
    });

    /// <summary>
    /// First and Last are equal, so the colour doesn't fade with age. The rate is cut here: 8
    /// becomes 5.6.
    /// </summary>
    public static Particles Fumes(float rate, float grey, float thickness) => new()
    {
        Spot = Spot.Puff, Rate = rate * 0.7f, LifeTime = (1.2f, 2.6f), Speed = (0.8f, 1.8f), Size = (0.2f, 0.4f), Growth = 3.5f, Spread = 20,
        Drag = 0.6f, Vanishing = 0.6f, Pull = new(0.3f, 1.1f, 0), First = new(grey, grey, grey, thickness), Last = new(grey, grey, grey, thickness),
    };

    /// <summary>
    /// The smoke starts 0.9 ahead, which is above the flames only when something turns the fire
    /// upwards: Wreck passes the angles, while a vehicle's smoke point already has them.
    /// </summary>
    public static SceneObject Fire(Vector3 place = default, Vector3 angles = default) => new("Fire", place, angles)
    {
        new Quenched(),
        Flames(),
        new SceneObject("Smoke", position: new(0, 0, 0.9f)) { Fumes(22, 0.07f, 0.6f) },
    };

    static Particles Flames()
    {
        var flames = Fires.Flames(rate: 60, size: 0.8f, area: new(1, 0.7f, 0.1f));
        flames.PlaysAtOnce = true;
        return flames;
    }

    public static Template Wreck(VehiclePlan plan, string[] wheels) => new(plan.Name + " wreck", () =>
    {
        var mesh = World.Current.Assets.Get<Mesh>("Wrecks/wreck_" + plan.Model);
        var parts = new DestroyedCar();
        var wreck = new SceneObject("Wreck", layer: Layers.SmallDynamic)
        {
            new Body { Mass = plan.Mass * BurntOut, IsFast = true },
            new BoxCollider(plan.Size.X * 0.85f, plan.Size.Y * 0.6f, plan.Size.Z * 0.9f) { Centre = new(0, plan.Size.Y * 0.45f, 0) },
            new MovingModel(mesh),
            parts,
            Fire(new(0, plan.Size.Y * plan.Belt, 0), Upwards),
        };
        foreach (string name in wheels)
        {
            // The hub's height serves as the wheel's radius, so the mesh must stand on 0.
            var hub = mesh.PlaceOf(name)!.Value;
            var wheel = new Body { Mass = WheelMass };
            // The side is told by the sign of X, and 0 counts as left, so both wheels of a
            // motorbike, if on its middle line, go to LeftWheels.
            wreck.Add(new SceneObject(name, hub, layer: Layers.SmallDynamic) { wheel, new SphereCollider(hub.Y) });
            (hub.X <= 0 ? parts.LeftWheels : parts.RightWheels).Add(wheel);
        }
        return wreck;
    });
}
