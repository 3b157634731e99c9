namespace RooftopRedline.Content;

/// <summary>What all weapons of the city share: flashes, streaks, sparks, blasts and the hero's spare rounds.</summary>
public static class WeaponServices
{
    static readonly Colour fire = Colour.FromHex(0xFFD08A), ember = Colour.FromHex(0xE8823A), cold = Colour.FromHex(0x9FD0E6), dust = Colour.FromHex(0xCFCBC2), linen = Colour.FromHex(0xFFFFFF);

    public static IEnumerable<SceneObject> Build()
    {
        GunSFX gun = new(), laser = new(), other = new();
        var streak = Streak();
        yield return new("Flashes")
        {
            new WeaponManager { GunShotSfx = gun, LaserShotSfx = laser, AlternativeLaserShotSfx = other },
            new SceneObject("Gun") { gun, Part(Flash(heart: fire, edge: ember)) },
            new SceneObject("Laser") { laser, Part(Flash(heart: cold, edge: cold)) },
            new SceneObject("OtherLaser") { other, Part(Flash(heart: fire, edge: ember)) },
        };
        yield return new("Streak") { streak, new TraceSFX { Streak = streak } };
        Particles[] blow = [Puff(), Threads()];
        yield return new("Blow") { new BodyHits { m_Particles = blow, countEmit = 5 }, Part(blow[0]), Part(blow[1]) };
        yield return new("Clang") { new MetalHits() };
        yield return new("Crumble") { new SurfaceHits() };
        yield return KnockOuts.Build();
        yield return new("Blast") { new ExplosionSFX { PrefabDestructTime = Bangs.Lasts }, Part(Bangs.Smoke(0.7f, plays: false)), Part(Bangs.Fire(0.7f, plays: false)) };
        yield return new("Scars") { new Marks { SortingOrder = -1 }, new Scars() };
        yield return new("Ammunition") { new AmmoManager() };
        yield return new("Loot") { Loot.Manager() };
        yield return Combos.Build();
    }

    static SceneObject Part(Particles particles) => new("Part") { particles };

    // ---- small ones --------------------------------------------------------------------------------------------------

    static Particles Flash(Colour heart, Colour edge) => new()
    {
        PlaysAtOnce = false, Burst = 2, Spot = Spot.Star, Shines = true, LifeTime = (0.04f, 0.07f), Speed = (0, 1), Size = (0.16f, 0.3f),
        First = heart, Last = edge.Fade(0),
    };

    static Particles Streak() => new()
    {
        PlaysAtOnce = false, Spot = Spot.Spark, Shines = true, Spread = 0, Size = (0.03f, 0.03f), Stretch = 0.02f, First = fire.Fade(0.8f), Last = fire.Fade(0.3f),
    };

    static Particles Puff() => new()
    {
        PlaysAtOnce = false, Spot = Spot.Puff, LifeTime = (0.25f, 0.5f), Speed = (0.4f, 1.6f), Spread = 180, Drag = 2, Size = (0.07f, 0.18f), Growth = 2, Vanishing = 0.6f,
        First = dust, Last = dust,
    };

    static Particles Threads() => new()
    {
        PlaysAtOnce = false, Spot = Spot.Scrap, LifeTime = (0.3f, 0.6f), Speed = (1.5f, 4), Spread = 180, Size = (0.03f, 0.07f), Spin = 500, Vanishing = 0.4f, Pull = new(0, -7, 0),
        First = linen, Last = linen,
    };
}
