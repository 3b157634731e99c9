namespace RooftopRedline.Content;

/// <summary>What goes on burning where something struck.</summary>
static class Fires
{
    public static readonly Colour Soot = Colour.FromHex(0x2E2A2C);

    static readonly Colour yellow = Colour.FromHex(0xFFC04A), orange = Colour.FromHex(0xFF7A1E), red = Colour.FromHex(0xD8301A);

    // The area is one metre wide; it grows with the fire.
    static readonly Vector3 bed = new(1.4f, 1.4f, 0.05f);

    /// <summary>Runs apart over the ground and hurts whoever stands in it, friend or foe.</summary>
    public static readonly Template Wax = new("Burning wax", () =>
    {
        var reach = new SphereCollider(1);
        var scorch = new WorldSprite { Size = new(3.4f), SortingOrder = -1 };
        SceneObject[] parts =
        [
            new("Flames", angles: VehicleDamage.Upwards) { scorch, Flames() },
            new("Glare", angles: VehicleDamage.Upwards) { Glare() },
            new("Sparks", angles: VehicleDamage.Upwards) { Sparks() },
            new("Smoke", position: new(0, 1.6f, 0), angles: VehicleDamage.Upwards) { Smoke() },
        ];
        var look = new Blaze { SampleCollider = reach, GameObjects = parts, ScaleMultiplier = new(1, 1, 0), Scorch = scorch };
        var fire = new SceneObject("Burning wax", layer: Layers.BodySensor)
        {
            reach,
            look,
            new DamageOverTimeArea
            {
                AffectedLayers = Layers.Loose, VisualEffects = look, EffectDuration = 9, MinRadius = 1.2f, MaxRadius = 3.6f, GrowPerSecond = 0.8f,
                TicPeriod = 0.5f, DamagePerTic = 9,
            },
            new Dripping(),
        };
        foreach (var part in parts) fire.Add(part);
        return fire;
    });

    /// <summary>They cover what is behind them, or nobody would see them on a white pavement.</summary>
    static Particles Flames() => new()
    {
        PlaysAtOnce = false, Spot = Spot.Soft, IsLit = false, Rate = 240, Most = 260, LifeTime = (0.4f, 1), Speed = (0.8f, 2.6f), Size = (0.8f, 1.4f), Growth = 0.3f, Spread = 12,
        Area = bed, Pull = new(0, 2, 0), First = yellow, Last = red.Fade(0.1f),
    };

    static Particles Glare() => new()
    {
        PlaysAtOnce = false, Spot = Spot.Soft, Shines = true, Rate = 45, LifeTime = (0.3f, 0.6f), Speed = (0.6f, 1.6f), Size = (0.5f, 0.9f), Growth = 0.3f, Spread = 12,
        Area = bed, Pull = new(0, 2, 0), First = yellow.Fade(0.55f), Last = orange.Fade(0),
    };

    static Particles Sparks() => new()
    {
        PlaysAtOnce = false, Spot = Spot.Spark, Shines = true, Rate = 14, LifeTime = (0.6f, 1.5f), Speed = (2, 5), Size = (0.04f, 0.07f), Spread = 30, Stretch = 0.05f,
        Area = bed, Pull = new(0.4f, 1, 0), First = yellow, Last = red.Fade(0),
    };

    static Particles Smoke() => new()
    {
        PlaysAtOnce = false, Spot = Spot.Smoke, Rate = 16, LifeTime = (1.4f, 3), Speed = (1, 2.2f), Size = (0.8f, 1.4f), Growth = 2.6f, Spread = 20, Spin = 30, Drag = 0.5f,
        Area = bed, Pull = new(0.3f, 0.9f, 0), First = Soot.Fade(0.45f), Last = Soot.Fade(0),
    };
}
