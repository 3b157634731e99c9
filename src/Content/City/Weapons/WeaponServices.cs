/*
 * Yields, one by one, the scene objects that weapons rely on: flashes, the streak, effects for
 * hits on bodies, metal and surfaces, the blast, scars, ammunition, loot and combos. A scene walks
 * through Build and adds what comes; Horde does so after its camera. Where a component needs
 * particles or another component, both are made here and joined by reference.
 */
namespace RooftopRedline.Content;

/// <summary>What all weapons of the city share: flashes, streaks, sparks, blasts and the hero's spare rounds.</summary>
public static class WeaponServices
{
    internal static readonly Happening[] Sounds = [new(TypeOfSound.Explosion, "explosion_near"), new(TypeOfSound.hit, "punch")];

    static readonly Colour dust = Colour.FromHex(0xCFCBC2), linen = Colour.FromHex(0xFFFFFF);

    public static IEnumerable<SceneObject> Build()
    {
        // These are components, and each sits on an object of its own. The manager gets the
        // components, and their objects go in below it, so that what it plays is in the scene.
        GunSFX gun = MuzzleFlashes.Gun(), laser = MuzzleFlashes.Laser(Beams.Cold), other = MuzzleFlashes.Laser(Beams.Warm);
        yield return new("Flashes")
        {
            new WeaponManager { GunShotSfx = gun, LaserShotSfx = laser, AlternativeLaserShotSfx = other },
            gun.Object,
            laser.Object,
            other.Object,
        };
        yield return MuzzleFlashes.Streak();
        // BodyHits and the two child objects must hold the same instances, or it would emit from
        // particles that nobody sees.
        Particles[] blow = [Puff(), Threads()];
        yield return new("Blow") { new BodyHits { m_Particles = blow, countEmit = 5 }, Part(blow[0]), Part(blow[1]) };
        yield return new("Clang") { new MetalHits() };
        yield return new("Crumble") { new SurfaceHits() };
        yield return KnockOuts.Build();
        yield return new("Blast")
        {
            new ExplosionSFX { PrefabDestructTime = Bangs.Lasts },
            Part(Bangs.Smoke(0.7f, plays: false)),
            Part(Bangs.Fire(0.7f, plays: false)),
        };
        // Scars fetches Marks from its own object when it is created, so the two have to stay
        // together.
        yield return new("Scars") { new Marks { SortingOrder = -1 }, new Scars() };
        yield return new("Ammunition") { new AmmoManager() };
        yield return new("Loot") { Loot.Manager() };
        yield return Combos.Build();
    }

    static SceneObject Part(Particles particles) => new("Part") { particles };

    // ---- small ones --------------------------------------------------------------------------------------------------

    static Particles Puff() => new()
    {
        PlaysAtOnce = false, Spot = Spot.Puff, LifeTime = (0.25f, 0.5f), Speed = (0.4f, 1.6f), Spread = 180, Drag = 2, Size = (0.1f, 0.24f),
        Growth = 2, Vanishing = 0.6f, First = dust, Last = dust,
    };

    /// <summary>
    /// Unlike the puffs, which drag slows down, these spin and are pulled downwards.
    /// </summary>
    static Particles Threads() => new()
    {
        PlaysAtOnce = false, Spot = Spot.Scrap, LifeTime = (0.3f, 0.6f), Speed = (1.5f, 4), Spread = 180, Size = (0.03f, 0.07f), Spin = 500,
        Vanishing = 0.4f, Pull = new(0, -7, 0), First = linen, Last = linen,
    };
}
