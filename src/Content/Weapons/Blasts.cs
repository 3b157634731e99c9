namespace RooftopRedline.Content;

/// <summary>Explosions, one for each kind of thing that explodes: what is given to one stays with it.</summary>
public static class Blasts
{
    public static readonly Template Cork = Build("Cork blast"), Candle = Build("Candle blast", force: 1400), FanCandle = Build("Fan candle blast"), LowNote = Build("Low note blast"),
        Note = Build("Note blast"), Landing = Build("Landing blast", damage: 60, range: 6, force: 600);

    static readonly int targets = Layers.Mask(Layers.Default, Layers.Character, Layers.BigDynamic, Layers.SmallDynamic, Layers.SimpleStaticObject);

    static readonly Colour fire = Colour.FromHex(0xFFD08A), ember = Colour.FromHex(0xE8823A), soot = Colour.FromHex(0x2E3138), dust = Colour.FromHex(0xCFCBC2);

    /// <summary>Paper flames and paper smoke, as everything in this city is, with some real light in them.</summary>
    static readonly Template bang = new("Bang", () => new SceneObject("Bang")
    {
        new MovingModel("Shots/shot_Cork"),
        new SceneObject("Model", scale: Vector3.Zero),          // the shot itself is gone
        new SceneObject("Explosion") { new Swell { Size = 4 } },
        new SceneObject("Fire") { Fireball(plays: true) },
        new SceneObject("Smoke") { Cloud(plays: true) },
        new SceneObject("Splinters") { Splinters(plays: true) },
    });

    static Template Build(string name, float damage = 100, float range = 10, float force = 1000) => new(name, () => new SceneObject(name)
    {
        new Explosion
        {
            AffectedLayerMask = targets, ExplosionBlockerLayerMask = Layers.Mask(Layers.Terrain, Layers.ComplexStaticObject), ChangeHumanOnRagdoll = true,
            ExplosionFxPrefab = bang, MaxDamage = damage, ExplosionRange = range, MaxForce = force,
        },
    });

    // ---- what one sees ------------------------------------------------------------------------------------------------

    /// <summary>Two fists as large as engines come down on the street. They throw him far enough to get away, and spare who lies there already.</summary>
    public static readonly Template Fists = Strike("Fists on the ground", damage: 28, force: 550);

    /// <summary>The hero's own. Nobody gets up from them.</summary>
    public static readonly Template HeavyFists = Strike("Hero's fists on the ground", damage: 130, force: 700);

    static Template Strike(string name, float damage, float force) => new(name, () => new SceneObject(name)
    {
        new Explosion
        {
            AffectedLayerMask = targets & ~Layers.Mask(Layers.SmallDynamic), ExplosionBlockerLayerMask = Layers.Mask(Layers.Terrain, Layers.ComplexStaticObject),
            ChangeHumanOnRagdoll = true, ExplosionFxPrefab = thud, DamageType = DamageType.Collision, MaxDamage = damage, ExplosionRange = 4.5f, MaxForce = force,
        },
    });

    static readonly Template thud = new("Thud", static () => new SceneObject("Thud", angles: new(-90, 0, 0)) { Dust(plays: true) });

    /// <summary>Flat over the ground, all around.</summary>
    public static Particles Dust(bool plays = false) => new()
    {
        PlaysAtOnce = plays, Rate = 0, Burst = 30, Spot = Spot.Smoke, LifeTime = (0.6f, 1.5f), Speed = (2, 8), Size = (0.6f, 1.3f), Spread = 88, Drag = 3, Growth = 2.4f, Spin = 40,
        First = dust.Fade(0.6f), Last = dust.Fade(0),
    };

    public static Particles Fireball(bool plays = false) => new()
    {
        PlaysAtOnce = plays, Rate = 0, Burst = 26, Spot = Spot.Soft, Shines = true, LifeTime = (0.25f, 0.6f), Speed = (1, 7), Size = (0.8f, 2), Spread = 180, Drag = 3,
        Growth = 1.8f, First = fire, Last = ember.Fade(0),
    };

    public static Particles Cloud(bool plays = false) => new()
    {
        PlaysAtOnce = plays, Rate = 0, Burst = 22, Spot = Spot.Smoke, LifeTime = (1, 2.4f), Speed = (1, 5), Size = (1, 2.4f), Spread = 180, Drag = 2.5f, Growth = 2.2f,
        Pull = new(0, 0.9f, 0), Spin = 30, First = soot.Fade(0.7f), Last = dust.Fade(0),
    };

    public static Particles Splinters(bool plays = false) => new()
    {
        PlaysAtOnce = plays, Rate = 0, Burst = 30, Spot = Spot.Spark, Shines = true, LifeTime = (0.4f, 1.1f), Speed = (8, 20), Size = (0.05f, 0.1f), Spread = 180,
        Pull = new(0, -9, 0), Stretch = 0.04f, First = fire, Last = ember.Fade(0),
    };
}
