namespace RooftopRedline.Content;

/// <summary>What goes on burning where something struck.</summary>
static class Fires
{
    static readonly Colour flame = Colour.FromHex(0xFFB347), ember = Colour.FromHex(0xE2401A), soot = Colour.FromHex(0x2E3138);

    /// <summary>Runs apart over the ground and hurts whoever stands in it, friend or foe.</summary>
    public static readonly Template Wax = new("Burning wax", () =>
    {
        var reach = new SphereCollider(1);
        SceneObject low = new("Flames", angles: VehicleDamage.Upwards) { Flames(rate: 150, size: (0.45f, 0.95f), speed: (0.6f, 1.8f)) },
            high = new("Tongues", angles: VehicleDamage.Upwards) { Flames(rate: 45, size: (0.7f, 1.3f), speed: (1.8f, 3.4f)) },
            sparks = new("Sparks", angles: VehicleDamage.Upwards) { Sparks() },
            smoke = new("Smoke", position: new(0, 1.6f, 0), angles: VehicleDamage.Upwards) { Smoke() };
        var look = new Blaze { SampleCollider = reach, GameObjects = [low, high, sparks, smoke], ScaleMultiplier = new(1, 1, 0) };
        return new SceneObject("Burning wax", layer: Layers.BodySensor)
        {
            reach,
            look,
            new DamageOverTimeArea
            {
                AffectedLayers = Layers.Loose, VisualEffects = look, EffectDuration = 9, MinRadius = 1.2f, MaxRadius = 3.6f, GrowPerSecond = 0.8f,
                TicPeriod = 0.5f, DamagePerTic = 9,
            },
            new Dripping(),
            low, high, sparks, smoke,
        };
    });

    // The area is one metre wide; it grows with the fire.
    static readonly Vector3 bed = new(1.4f, 1.4f, 0.05f);

    static Particles Flames(float rate, (float, float) size, (float, float) speed) => new()
    {
        PlaysAtOnce = false, Spot = Spot.Smoke, Shines = true, Rate = rate, LifeTime = (0.35f, 0.85f), Speed = speed, Size = size, Growth = 0.3f, Spread = 18, Spin = 80,
        Area = bed, Pull = new(0, 2, 0), First = flame, Last = ember.Fade(0.1f),
    };

    static Particles Sparks() => new()
    {
        PlaysAtOnce = false, Spot = Spot.Spark, Shines = true, Rate = 14, LifeTime = (0.6f, 1.5f), Speed = (2, 5), Size = (0.04f, 0.07f), Spread = 30, Stretch = 0.05f,
        Area = bed, Pull = new(0.4f, 1, 0), First = flame, Last = ember.Fade(0),
    };

    static Particles Smoke() => new()
    {
        PlaysAtOnce = false, Spot = Spot.Smoke, Rate = 16, LifeTime = (1.4f, 3), Speed = (1, 2.2f), Size = (0.8f, 1.4f), Growth = 2.6f, Spread = 20, Spin = 30, Drag = 0.5f,
        Area = bed, Pull = new(0.3f, 0.9f, 0), First = soot.Fade(0.45f), Last = soot.Fade(0),
    };
}
