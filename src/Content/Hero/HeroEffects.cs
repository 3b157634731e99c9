/*
 * Builds the blast and particles for the hero's movement. Landing makes an explosion that takes
 * Shockwave as its visible effect; Shockwave joins dust, one ring and stones. Dust and Spray
 * return new particles at each call, so a caller can change what it gets without touching
 * another's.
 */
namespace RooftopRedline.Content;

/// <summary>What is seen of the hero's leaps, landings and strokes.</summary>
static class HeroEffects
{
    /// <summary>Whoever lands like a hero throws over what stands around him.</summary>
    public static readonly Template Landing = new("Hero's landing", static () => new SceneObject("Landing")
    {
        new Explosion
        {
            // The blast reaches for loose things and takes the ground as its blocker. Shockwave is
            // read when this factory runs, so the field may stand further down.
            AffectedLayerMask = Layers.Loose,
            ExplosionBlockerLayerMask = Layers.Ground,
            ExplosionFxPrefab = Shockwave,
            DamageType = DamageType.Collision,
            ExplosionRange = 4.5f,
            MaxDamage = 30,
            MaxForce = 350,
            ChangeHumanOnRagdoll = true,
        },
    });

    /// <summary>
    /// Dust(30, 6) gives 30 puffs at speeds from 6 * 0.4 = 2.4 up to 6.
    /// </summary>
    static readonly Template Shockwave = new("Shockwave", static () => new SceneObject("Shockwave", angles: new(-90, 0, 0))
    {
        Dust(30, 6),
        new SceneObject("Ring")
        {
            new Particles
            {
                // One particle makes the ring: it grows while its alpha falls from 0.5 to 0 and
                // its colour stays.
                Spot = Spot.Ring, Burst = 1, Rate = 0, LifeTime = (0.35f, 0.35f), Speed = (0.1f, 0.1f), Spread = 0, Size = (1, 1), Growth = 8,
                First = new(1, 0.95f, 0.85f, 0.5f), Last = new(1, 0.95f, 0.85f, 0),
            },
        },
        new SceneObject("Stones")
        {
            new Particles
            {
                Spot = Spot.Plain, Burst = 16, Rate = 0, LifeTime = (0.4f, 0.9f), Speed = (3, 7), Size = (0.04f, 0.1f), Spread = 60, Spin = 400, Pull = new(0, -9.8f, 0),
                First = new(0.45f, 0.42f, 0.38f), Last = new(0.45f, 0.42f, 0.38f),
            },
        },
    });

    /// <summary>Rolls over the ground, away from the middle.</summary>
    public static Particles Dust(int burst, float speed) => new()
    {
        Spot = Spot.Smoke, Burst = burst, Rate = 0, LifeTime = (0.5f, 1.1f), Speed = (speed * 0.4f, speed), Size = (0.25f, 0.5f), Growth = 2.6f, Spread = 88, Spin = 60,
        Drag = 3.5f, First = new(0.86f, 0.8f, 0.7f, 0.45f), Last = new(0.86f, 0.8f, 0.7f, 0),
    };

    /// <summary>
    /// Unlike Dust it comes at a steady rate and doesn't play at once: whoever adds it has to start
    /// it.
    /// </summary>
    public static Particles Spray() => new()
    {
        Spot = Spot.Drop, PlaysAtOnce = false, Rate = 34, LifeTime = (0.3f, 0.6f), Speed = (0.8f, 2.4f), Size = (0.04f, 0.1f), Spread = 55, Area = new(0.8f, 0.8f, 0),
        Pull = new(0, -9, 0), First = new(0.92f, 0.98f, 1, 0.85f), Last = new(0.92f, 0.98f, 1, 0),
    };
}
