/*
 * Builds the explosion templates from bursts of particles, sorted into a flash, a fire and a
 * splash. All three are handed to a Bang, which shows flash and fire over land and only the splash
 * over water when it is enabled. The size multiplies most speeds, areas and puff sizes but not the
 * lifetimes, so a small bang is as long as a large one. Fire and Smoke can also be had on their
 * own, without starting at once.
 */
using Game.Particles;

namespace RooftopRedline.Content;

/// <summary>
/// How explosions look: a flash, a ball of fire that turns into smoke, dust over the ground, burning pieces and a column that stays.
/// </summary>
static class Bangs
{
    /// <summary>
    /// Has to cover the longest lives below: confetti stays up to 5 seconds, and a puff of the
    /// column up to 3.8 from the moment it leaves.
    /// </summary>
    public const float Lasts = 6;                   // seconds, with the last smoke

    /// <summary>
    /// Static fields are set in the order they are written, so the colours below are still empty
    /// here. Build only stores a factory, which must not run before they are set.
    /// </summary>
    public static readonly Template Small = Build("Small bang", 0.7f), Large = Build("Large bang", 1), Party = Build("Party bang", 1, Confetti);

    const int Pieces = 6;

    static readonly Colour white = Colour.FromHex(0xFFF6D8), yellow = Colour.FromHex(0xFFD35A),
        orange = Colour.FromHex(0xFF7E22), red = Colour.FromHex(0xC63A1A),
        soot = Colour.FromHex(0x4A4342), grey = Colour.FromHex(0x98908A), dust = Colour.FromHex(0xD8CDB8),
        foam = Colour.FromHex(0xF4FBFC), sea = Colour.FromHex(0xA9D8E0);

    static readonly Colour[] party = [Colour.FromHex(0xFF5A7A), Colour.FromHex(0x38C6D9), Colour.FromHex(0xFFD23F), Colour.FromHex(0x7BD45A)];

    /// <summary>
    /// Everything is made inside the factory, so no two explosions share particles or a Bang.
    /// </summary>
    static Template Build(string name, float size, Func<SceneObject>? extra = null) => new(name, () =>
    {
        var flash = Flash(size);
        var fire = new SceneObject("Fire")
        {
            new SceneObject("Smoke") { Smoke(size) },
            new SceneObject("Ball") { Fire(size) },
            new SceneObject("Heart") { Heart(size) },
            new SceneObject("Dust", angles: VehicleDamage.Upwards) { Dust(size) },
            new SceneObject("Sparks", angles: VehicleDamage.Upwards) { Sparks(size) },
            new SceneObject("Column", angles: VehicleDamage.Upwards)
            {
                Column(size),
                new FadeOutParticles { DelayBeforeFade = 0.9f, StartedFadeProgress = 1 },
            },
            Shards(size),
        };
        // Under the fire, so that confetti flies only where the fire is shown and not over water.
        if (extra != null) fire.Add(extra());
        var splash = new SceneObject("Splash", angles: VehicleDamage.Upwards)
        {
            new SceneObject("Fountain") { Fountain(size) },
            new SceneObject("Drops") { Drops(size) },
            new SceneObject("Ring") { Foam(size) },
        };
        // Bang needs the same three objects that are added as children, because it switches them
        // on and off; without a Splash it would treat water like land.
        return new SceneObject(name) { new Bang { Size = size, Flash = flash, Fire = fire, Splash = splash }, flash, fire, splash };
    });

    /// <summary>
    /// Kept apart from the fire, as it goes out by itself. The delay equals the longest life of its
    /// particles, 0.13 seconds, so a shorter one would cut them off.
    /// </summary>
    static SceneObject Flash(float size) => new("Flash", position: new(0, 1.6f * size, 0))
    {
        new DelayedDisableObject { Delay = 0.13f },
        new Glow { Colour = white, Strength = 1.6f, Reach = 24 * size, Halo = 2.5f * size },
        new Particles
        {
            Burst = 1, Rate = 0, Spot = Spot.Soft, Shines = true, LifeTime = (0.13f, 0.13f), Speed = (0, 0), Size = (10 * size, 10 * size),
            Growth = 0.7f, First = white.Fade(0.8f), Last = orange.Fade(0),
            SortingOrder = 2,
        },
        new SceneObject("Star")
        {
            new Particles
            {
                // The star's size and life are drawn from a range, so that flashes differ, while
                // the soft spot behind it has fixed ones.
                Burst = 1, Rate = 0, Spot = Spot.Star, Shines = true, LifeTime = (0.09f, 0.13f), Speed = (0, 0), Size = (7 * size, 10 * size),
                First = white, Last = yellow.Fade(0.2f), SortingOrder = 2,
            },
        },
    };

    /// <summary>Each lump burns out by itself.</summary>
    public static Particles Fire(float size, bool plays = true) => new()
    {
        PlaysAtOnce = plays, Burst = 26, Rate = 0, Spot = Spot.Puff, IsLit = false, LifeTime = (0.5f, 1.15f), Speed = (2 * size, 13 * size), Drag = 5,
        Spread = 180, Area = new(size), Pull = new(0, 4, 0),
        Size = (1.1f * size, 2.3f * size), Growth = 1.35f, Vanishing = 0.45f, First = white, Middle = (orange, 0.3f), Last = soot, SortingOrder = 1,
    };

    /// <summary>Still hot when the rest has burnt out.</summary>
    static Particles Heart(float size) => new()
    {
        Burst = 9, Rate = 0, Spot = Spot.Puff, IsLit = false, LifeTime = (0.35f, 0.8f), Speed = (1 * size, 6 * size), Drag = 4, Spread = 180,
        Area = new(size), Pull = new(0, 6, 0),
        Size = (0.8f * size, 1.7f * size), Growth = 1.2f, Vanishing = 0.7f, First = white, Middle = (yellow, 0.4f), Last = red, SortingOrder = 2,
    };

    /// <summary>
    /// The shortest life, 1.3 seconds, is beyond the 1.15 of the longest lump in Fire, so smoke is
    /// still there when the last flame has gone. With plays false, the caller has to start it.
    /// </summary>
    public static Particles Smoke(float size, bool plays = true) => new()
    {
        PlaysAtOnce = plays, Burst = 16, Rate = 0, Spot = Spot.Puff, LifeTime = (1.3f, 2.6f), Speed = (2 * size, 9 * size), Drag = 3.5f, Spread = 180,
        Area = new(size), Pull = new(0.2f, 1.3f, 0), Size = (1.3f * size, 2.4f * size), Growth = 1.5f, Vanishing = 0.7f, First = soot, Last = grey,
    };

    /// <summary>Flat over the ground, all around.</summary>
    static Particles Dust(float size) => new()
    {
        Burst = 30, Rate = 0, Spot = Spot.Puff, LifeTime = (0.5f, 1.2f), Speed = (7 * size, 17 * size), Drag = 4, Spread = 86,
        Size = (0.4f * size, 1 * size), Growth = 1.8f, Vanishing = 0.6f, First = dust, Last = dust,
    };

    /// <summary>
    /// Size changes only the speed here: a small bang throws sparks at 5.6 to 18.2 instead of 8 to
    /// 26, but they are just as thick.
    /// </summary>
    static Particles Sparks(float size) => new()
    {
        Burst = 40, Rate = 0, Spot = Spot.Spark, Shines = true, LifeTime = (0.4f, 1.2f), Speed = (8 * size, 26 * size), Size = (0.06f, 0.12f),
        Spread = 80, Drag = 0.8f, Pull = new(0, -12, 0), Stretch = 0.045f, First = white, Last = red.Fade(0), SortingOrder = 2,
    };

    /// <summary>
    /// A steady stream instead of a burst, and it does not start at once. At 22 a second, some 20
    /// puffs rise in the 0.9 seconds that Build allows before the fade.
    /// </summary>
    static Particles Column(float size) => new()
    {
        PlaysAtOnce = false, Rate = 22, Spot = Spot.Puff, LifeTime = (2, 3.8f), Speed = (3 * size, 6.5f * size), Drag = 0.7f, Spread = 14,
        Area = new(size, size, 0.2f),
        Pull = new(0.5f, 0.3f, 0), Size = (0.9f * size, 1.7f * size), Growth = 2, Vanishing = 0.6f, First = soot, Last = grey,
    };

    static SceneObject Shards(float size)
    {
        var shards = new SceneObject("Shards");
        // Each piece carries its own trail, so the trails part as the pieces fly off.
        for (int i = 0; i < Pieces; i++) shards.Add(new SceneObject("Shard") { Trace(size), new EmitOnEnable() });
        // Added after the pieces, so they are already there when it joins them.
        shards.Add(new Shards { Speed = 15 * size });
        return shards;
    }

    /// <summary>
    /// Puffs hardly move by themselves, which leaves them hanging as a trail behind the shard. At
    /// 70 a second and at most 1.1 seconds of life some 77 exist at once, under the limit of 90;
    /// raise the limit along with either.
    /// </summary>
    static Particles Trace(float size) => new()
    {
        PlaysAtOnce = false, Rate = 70, Most = 90, Spot = Spot.Puff, IsLit = false, LifeTime = (0.5f, 1.1f), Speed = (0, 0.5f), Spread = 180,
        Size = (0.3f * size, 0.5f * size), Growth = 1.4f, Vanishing = 0.8f, First = orange, Middle = (soot, 0.14f), Last = grey,
    };

    /// <summary>It was somebody's birthday.</summary>
    static SceneObject Confetti()
    {
        // Takes no size, so its figures fit a bang of size 1, the only one that uses it.
        var confetti = new SceneObject("Confetti", angles: VehicleDamage.Upwards);
        // One set of particles holds a single colour from first to last, hence one for each: four
        // times 22 makes 88 scraps.
        foreach (var colour in party) confetti.Add(new SceneObject("Colour")
        {
            new Particles
            {
                Burst = 22, Rate = 0, Spot = Spot.Scrap, LifeTime = (2.5f, 5), Speed = (8, 26), Drag = 2.2f, Spread = 65, Size = (0.1f, 0.2f),
                Spin = 500, Vanishing = 0.1f, Pull = new(0.1f, -0.7f, 0), First = colour, Last = colour, SortingOrder = 2,
            },
        });
        return confetti;
    }

    // ---- over water ----------------------------------------------------------------------------------------------------

    static Particles Fountain(float size) => new()
    {
        Burst = 46, Rate = 0, Spot = Spot.Puff, LifeTime = (0.9f, 2.1f), Speed = (5 * size, 19 * size), Spread = 9,
        Area = new(1.4f * size, 1.4f * size, 0), Size = (0.8f * size, 1.7f * size),
        Growth = 1.6f, Vanishing = 0.6f, Pull = new(0, -11, 0), First = foam, Last = sea,
    };

    /// <summary>
    /// No drag is set, so the pull alone slows them: the fastest, at 18 against 11, climbs for
    /// about 1.6 seconds and fades before it is back down.
    /// </summary>
    static Particles Drops(float size) => new()
    {
        Burst = 90, Rate = 0, Spot = Spot.Drop, LifeTime = (1, 2.2f), Speed = (6 * size, 18 * size), Spread = 32, Size = (0.1f, 0.3f),
        Pull = new(0, -11, 0), First = foam, Last = foam.Fade(0.3f),
    };

    /// <summary>
    /// A spread of 88 degrees around the upward axis of the splash keeps the ring almost flat on
    /// the water.
    /// </summary>
    static Particles Foam(float size) => new()
    {
        Burst = 34, Rate = 0, Spot = Spot.Puff, LifeTime = (0.8f, 1.8f), Speed = (4 * size, 9 * size), Drag = 2.2f, Spread = 88,
        Size = (0.5f * size, 1 * size), Growth = 1.5f, Vanishing = 0.7f,
        First = foam, Last = foam,
    };
}
