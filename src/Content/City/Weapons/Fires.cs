/*
 * Describes the fire that burning wax leaves on the ground, and the particles it is made of. The
 * Wax template builds a collider, a scorch and four groups of particles, then ties them together
 * through a Blaze for the look and a DamageOverTimeArea for the harm. Both work on the same
 * collider object and the same look.
 */
namespace RooftopRedline.Content;

/// <summary>What goes on burning where something struck.</summary>
public static class Fires
{
    /// <summary>
    /// Shared with Blaze, which fades this colour for the scorch, so a change here alters smoke and
    /// ground alike.
    /// </summary>
    public static readonly Colour Soot = Colour.FromHex(0x3A3435);

    static readonly Colour yellow = Colour.FromHex(0xFFC04A), orange = Colour.FromHex(0xFF7A1E), red = Colour.FromHex(0xD8301A),
        ash = Colour.FromHex(0x7E7875);

    // The area is one metre wide; it grows with the fire.
    static readonly Vector3 bed = new(1.4f, 1.4f, 0.05f);

    /// <summary>Runs apart over the ground and hurts whoever stands in it, friend or foe.</summary>
    public static readonly Template Wax = new("Burning wax", () =>
    {
        // Built first, as the look needs the collider, the parts and the scorch when it is made.
        var reach = new SphereCollider(1);
        var scorch = new WorldSprite { Spot = Spot.Scorch, Size = new(3.4f), SortingOrder = -1 };
        SceneObject[] parts =
        [
            new("Flames", angles: VehicleDamage.Upwards) { scorch, Flames(rate: 220, size: 1, bed) },
            new("Glare", angles: VehicleDamage.Upwards) { Glare() },
            new("Sparks", angles: VehicleDamage.Upwards) { Sparks() },
            new("Smoke", position: new(0, 1.6f, 0), angles: VehicleDamage.Upwards) { Smoke() },
        ];
        // The zero in the scale is on z, the axis along which bed is thin. The parts are turned by
        // VehicleDamage.Upwards, so the fire is meant to widen over the ground and not to rise.
        var look = new Blaze { SampleCollider = reach, GameObjects = parts, ScaleMultiplier = new(1, 1, 0), Scorch = scorch };
        // From 1.2 to 3.6 m at 0.8 m per second takes 3 of the 9 seconds. Damage of 9 every 0.5 s
        // makes 18 per second.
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
        // The look only refers to the parts; here they become children, so that they lie where the
        // fire lies.
        foreach (var part in parts) fire.Add(part);
        return fire;
    });

    /// <summary>Tongues that lick upwards and close above themselves.</summary>
    public static Particles Flames(float rate, float size, Vector3 area) => new()
    {
        PlaysAtOnce = false, Spot = Spot.Flame, IsLit = false, Rate = rate, Most = (int)rate, LifeTime = (0.3f, 0.75f), Speed = (0.5f, 1.6f),
        Size = (size * 0.6f, size * 1.3f), Vanishing = 0.7f,
        Spread = 8, Area = area, Pull = new(0, 2, 0), First = yellow, Middle = (orange, 0.5f), Last = red,
    };

    /// <summary>
    /// Clear at both ends and strongest at 0.4 of its life, so no patch of light pops in or out.
    /// </summary>
    static Particles Glare() => new()
    {
        PlaysAtOnce = false, Spot = Spot.Soft, Shines = true, Rate = 10, LifeTime = (0.4f, 0.7f), Speed = (0.3f, 0.8f), Size = (1.6f, 2.6f),
        Spread = 12, Area = bed, Pull = new(0, 1, 0), First = orange.Fade(0), Middle = (orange.Fade(0.35f), 0.4f), Last = red.Fade(0),
    };

    static Particles Sparks() => new()
    {
        PlaysAtOnce = false, Spot = Spot.Spark, Shines = true, Rate = 14, LifeTime = (0.6f, 1.5f), Speed = (2, 5), Size = (0.04f, 0.07f), Spread = 30,
        Stretch = 0.05f, Area = bed, Pull = new(0.4f, 1, 0), First = yellow, Last = red.Fade(0),
    };

    /// <summary>
    /// Uses the same bed as the flames, but its object hangs 1.6 m higher, so it starts above them.
    /// </summary>
    static Particles Smoke() => new()
    {
        PlaysAtOnce = false, Spot = Spot.Puff, Rate = 20, LifeTime = (1.2f, 2.6f), Speed = (1, 2.2f), Size = (0.5f, 1), Growth = 2, Vanishing = 0.7f,
        Spread = 20, Drag = 0.5f, Area = bed, Pull = new(0.3f, 0.9f, 0), First = Soot, Last = ash,
    };
}
