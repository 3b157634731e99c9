/*
 * Builds the hero's visual effects as object trees. Landing is one template kept for reuse, while
 * the methods make new objects at each call. All the particles are made with PlaysAtOnce off, so
 * they stay still until something starts them; LeapEffects and VFXTriggerableOnFly sit beside them
 * in their trees, and Spray leaves that to its caller.
 */
namespace RooftopRedline.Content;

/// <summary>What is seen of the hero's leaps, landings and strokes.</summary>
static class HeroEffects
{
    /// <summary>For who has learnt to throw over what stands around him when he lands.</summary>
    public static readonly Template Landing = new("Hero's landing", static () => new SceneObject("Landing")
    {
        new Explosion
        {
            AffectedLayerMask = Layers.Loose,
            ExplosionBlockerLayerMask = Layers.Ground,
            ExplosionFxPrefab = Blasts.Thud,
            DamageType = DamageType.Collision,
            ExplosionRange = 4.5f,
            MaxDamage = 30,
            MaxForce = 350,
            ForceMultipliers = new() { human = 2.5f, ragdoll = 1.5f },
            ChangeHumanOnRagdoll = true,
        },
    });

    /// <summary>Dust at his soles, with a ring and stones for hard landings.</summary>
    public static SceneObject Leaps() => new("Leaps", position: new(0, 0.05f, 0), angles: new(-90, 0, 0))
    {
        new LeapEffects(),
        new Particles
        {
            Spot = Spot.Smoke, PlaysAtOnce = false, LifeTime = (0.4f, 1), Speed = (0.8f, 4),
            Size = (0.2f, 0.45f), Growth = 2.6f, Spread = 88, Spin = 60, Drag = 3.5f,
            First = new(0.86f, 0.8f, 0.7f, 0.4f), Last = new(0.86f, 0.8f, 0.7f, 0),
        },
        new SceneObject("Ring")
        {
            new Particles
            {
                // A single flat particle that spreads and fades. Both ends of each range are
                // equal, so the ring looks the same every time.
                Spot = Spot.Ring, IsFlat = true, PlaysAtOnce = false, Burst = 1, LifeTime = (0.35f, 0.35f),
                Speed = (0.1f, 0.1f), Spread = 0, Size = (1, 1), Growth = 7, First = new(1, 0.95f, 0.85f, 0.4f), Last = new(1, 0.95f, 0.85f, 0),
            },
        },
        new SceneObject("Stones")
        {
            new Particles
            {
                // Sixteen at once. First and last colour are the same, so stones do not fade but
                // vanish when their time is up, after 0.4 to 0.9 s.
                Spot = Spot.Plain, PlaysAtOnce = false, Burst = 16, LifeTime = (0.4f, 0.9f),
                Speed = (3, 7), Size = (0.04f, 0.1f), Spread = 60, Spin = 400,
                Pull = new(0, -9.8f, 0), First = new(0.45f, 0.42f, 0.38f), Last = new(0.45f, 0.42f, 0.38f),
            },
        },
    };

    /// <summary>Wisps that stay behind him and show his way through the air.</summary>
    public static SceneObject Flight()
    {
        // With 70 a second living at most 1.1 s, no more than about 77 are in the air at once. The
        // last colour has alpha 0, so the trail thins out instead of breaking off.
        var wisps = new Particles
        {
            Spot = Spot.Smoke, PlaysAtOnce = false, Rate = 70, LifeTime = (0.6f, 1.1f),
            Speed = (0.2f, 0.9f), Size = (0.22f, 0.42f), Growth = 3, Spread = 40, Spin = 50,
            Area = new(0.5f, 0.2f, 0.4f), First = new(1, 1, 1, 0.6f), Last = new(0.9f, 0.96f, 1, 0),
        };
        // The same particles are child and entry in the list: the component has to steer the ones
        // that are seen. The half turn about the upright axis points them behind him.
        return new("Flight", position: new(0, 0.2f, 0), angles: new(0, 180, 0)) { wisps, new VFXTriggerableOnFly { ParticleSystems = [wisps] } };
    }

    /// <summary>
    /// Bare particles without an object around them, so the caller has to place, turn and start
    /// them. At 34 a second and at most 0.6 s of life, about 20 drops are seen at once.
    /// </summary>
    public static Particles Spray() => new()
    {
        Spot = Spot.Drop, PlaysAtOnce = false, Rate = 34, LifeTime = (0.3f, 0.6f),
        Speed = (0.8f, 2.4f), Size = (0.04f, 0.1f), Spread = 55, Area = new(0.8f, 0.8f, 0),
        Pull = new(0, -9, 0), First = new(0.92f, 0.98f, 1, 0.85f), Last = new(0.92f, 0.98f, 1, 0),
    };
}
