namespace RooftopRedline.Content;

/// <summary>Explosions, one for each kind of thing that explodes: what is given to one stays with it.</summary>
public static class Blasts
{
    public static readonly Template Cork = Build("Cork blast", Bangs.Small),
        Candle = Build("Candle blast", Bangs.Party, force: 1400), FanCandle = Build("Fan candle blast", Bangs.Large),
        LowNote = Build("Low note blast", Bangs.Large), Note = Build("Note blast", Bangs.Small);

    // Benches and lamps fly; houses shelter who stands behind them.
    public static readonly int Targets = Layers.Loose | Layers.Mask(Layers.Default, Layers.ComplexStaticObject),
        Shelter = Layers.Mask(Layers.Terrain, Layers.SimpleStaticObject);

    static readonly Colour dust = Colour.FromHex(0xCFCBC2);

    /// <summary>A shell lets a car hop and throws people some eight metres; a rocket throws the car on its roof.</summary>
    public static ForceMultipliers Shove() => new() { car = 4.5f, human = 1.2f, ragdoll = 1.2f };

    static Template Build(string name, Template look, float damage = 100, float range = 10, float force = 1000)
        => new(name, () => new SceneObject(name)
    {
        new Explosion
        {
            AffectedLayerMask = Targets, ExplosionBlockerLayerMask = Shelter, ChangeHumanOnRagdoll = true,
            ExplosionFxPrefab = look, ForceMultipliers = Shove(), MaxDamage = damage, ExplosionRange = range, MaxForce = force,
        },
    });

    /// <summary>
    /// Two fists as large as engines come down on the street. They throw him far enough to get away, and spare who lies there already.
    /// </summary>
    public static readonly Template Fists = Strike("Fists on the ground", damage: 28, force: 550);

    /// <summary>The hero's own. Nobody gets up from them.</summary>
    public static readonly Template HeavyFists = Strike("Hero's fists on the ground", damage: 130, force: 700);

    /// <summary>He comes down among people, who get up again.</summary>
    public static readonly Template HeavyFeet = Strike("Hero's feet on the ground", damage: 30, force: 500);

    static Template Strike(string name, float damage, float force) => new(name, () => new SceneObject(name)
    {
        new Explosion
        {
            AffectedLayerMask = Targets & ~Layers.Mask(Layers.SmallDynamic), ExplosionBlockerLayerMask = Shelter,
            ChangeHumanOnRagdoll = true, ExplosionFxPrefab = Thud, DamageType = DamageType.Collision, MaxDamage = damage, ExplosionRange = 4.5f,
            MaxForce = force,
        },
    });

    /// <summary>Somebody heavy comes down.</summary>
    public static readonly Template Thud = new("Thud", static () => new SceneObject("Thud", angles: VehicleDamage.Upwards) { Dust(plays: true) });

    /// <summary>Flat over the ground, all around.</summary>
    public static Particles Dust(bool plays = false) => new()
    {
        PlaysAtOnce = plays, Rate = 0, Burst = 30, Spot = Spot.Puff, LifeTime = (0.5f, 1.3f), Speed = (3, 10), Size = (0.35f, 0.8f), Spread = 88,
        Drag = 3.5f, Growth = 1.8f, Vanishing = 0.6f, First = dust, Last = dust,
    };
}
