/*
 * Throws particles and plays a sound where something is hit. The constructor builds one set for
 * each kind of Stuff and keeps them, so a hit creates nothing new: Emit picks the set by number,
 * moves it to the place, fires its bursts and then decides on the sound. The static methods
 * further down describe the single layers.
 */
namespace RooftopRedline.Content;

/// <summary>What flies off where something is struck, with its sound. It moves from hit to hit.</summary>
sealed class Debris
{
    const float Pause = 0.04f;                      // seconds; a burst of shots is not one long noise
    const float Glances = 0.15f;                    // share of the shots that sing away from something hard
    const float Fresh = 0.25f;                       // how much paler a wall is beneath its paint

    static readonly Colour cream = Colour.FromHex(0xF4ECDA), sand = Colour.FromHex(0xD9B98A),
        bark = Colour.FromHex(0x9A6A42), pane = Colour.FromHex(0xBFE6F2), foam = Colour.FromHex(0xEAF8FC),
        spark = Colour.FromHex(0xFFD68A), ember = Colour.FromHex(0xF0702A);

    /// <summary>
    /// Read by the number of the Stuff, like sets, so both lists must follow the order of that
    /// enum. The first two kinds share a sound.
    /// </summary>
    static readonly string[] sounds = ["impact_concrete", "impact_concrete", "impact_wood", "impact_metal", "glass_break", "impact_water"];

    readonly ParticleSimulator[] sets;
    readonly Sound[] clips = [.. sounds.Select(SoundKit.Any)];
    readonly Sound ricochet = SoundKit.Any("ricochet");
    /// <summary>
    /// The fixed seed gives the same run of ricochets each time.
    /// </summary>
    readonly RandomSource chance = new(1);          // of its own, since what is heard changes nothing that happens
    double lastSound;

    public Debris(SceneObject above)
    {
        // The first set is pure white because Emit tints it anew at each hit; the others carry
        // their own colours.
        sets =
        [
            Add(above, Cloud(new(1, 1, 1)), Chips(new(1, 1, 1))),
            Add(above, Cloud(sand), Cloud(sand, speed: 4, pull: -9)),
            Add(above, Cloud(bark, count: 2), Splinters()),
            Add(above, Sparks(), Flash()),
            Add(above, Panes(), Glitter()),
            Add(above, Drops(), Foam()),
        ];
    }

    /// <summary>
    /// Each layer gets an object of its own, while the set keeps the list that Emit walks through.
    /// </summary>
    static ParticleSimulator Add(SceneObject above, params Particles[] particles)
    {
        var set = new ParticleSimulator { ps = particles };
        above.Add(set);
        foreach (var part in particles) above.Add(new SceneObject("Part") { part });
        return set;
    }

    /// <summary>All of it flies away from the surface. Plaster and stone have the colour of their wall.</summary>
    public void Emit(Stuff stuff, Vector3 place, Vector3 away, Colour? colour = null)
    {
        var set = sets[(int)stuff];
        // Looking may give null, when no direction can be made of it; the set then keeps the
        // unturned rotation.
        set.Transform.Place(place, Rotations.Looking(away) ?? Quaternion.Identity);
        foreach (var particles in set.ps)
        {
            // Moves the wall a quarter of the way to white: a channel of 0.4 becomes 0.4 + 0.6 *
            // 0.25 = 0.55. Without a wall colour it is cream. The tint is set at each hit, since
            // the last wall's would otherwise remain.
            if (stuff == Stuff.Stone) particles.Tint = colour is { } wall ? new(Vector4.Lerp(wall.Values, Vector4.One, Fresh)) : cream;
            particles.Emit(particles.Burst);
        }
        // Comes after the particles, so a quick burst still shows each hit. All kinds share
        // lastSound: glass struck 0.02 s after stone is seen but not heard.
        if (set.Clock.GameTime - lastSound < Pause) return;
        lastSound = set.Clock.GameTime;
        PointSoundManager.Instance?.PlaySoundAtPoint(place, clips[(int)stuff]);
        // "Stone or Metal" is one pattern and is tested before the &&, so other kinds draw no
        // random number.
        if (stuff is Stuff.Stone or Stuff.Metal && chance.Chance(Glances)) PointSoundManager.Instance?.PlaySoundAtPoint(place, ricochet);
    }

    // ---- all of them ---------------------------------------------------------------------------------------------------

    static Particles Cloud(Colour colour, int count = 4, float speed = 2.2f, float pull = -0.6f) => new()
    {
        PlaysAtOnce = false, Burst = count, Spot = Spot.Puff, LifeTime = (0.2f, 0.55f), Speed = (0.5f, speed), Spread = 35, Drag = 2,
        Size = (0.14f, 0.36f), Growth = 2.2f, Vanishing = 0.6f, Pull = new(0, pull, 0), First = colour, Last = colour,
    };

    /// <summary>
    /// Pulled down at 12, twenty times as hard as the default dust cloud at 0.6, so that chips fall
    /// while dust hangs.
    /// </summary>
    static Particles Chips(Colour colour) => new()
    {
        PlaysAtOnce = false, Burst = 8, Spot = Spot.Scrap, LifeTime = (0.4f, 0.8f), Speed = (2, 6), Spread = 50, Size = (0.05f, 0.14f), Spin = 700,
        Vanishing = 0.3f, Pull = new(0, -12, 0), First = colour, Last = colour,
    };

    static Particles Splinters() => new()
    {
        PlaysAtOnce = false, Burst = 9, Spot = Spot.Spark, LifeTime = (0.3f, 0.7f), Speed = (2, 6), Spread = 50, Size = (0.03f, 0.06f),
        Stretch = 0.03f, Vanishing = 0.3f, Pull = new(0, -12, 0), First = bark, Last = bark,
    };

    /// <summary>
    /// The widest and fastest spray of them all; it cools from spark to a clear ember, so it needs
    /// no shrinking at the end.
    /// </summary>
    static Particles Sparks() => new()
    {
        PlaysAtOnce = false, Burst = 12, Spot = Spot.Spark, Shines = true, LifeTime = (0.15f, 0.45f), Speed = (3, 10), Spread = 60,
        Size = (0.025f, 0.05f), Stretch = 0.025f, Pull = new(0, -9, 0), First = spark, Last = ember.Fade(0),
    };

    /// <summary>
    /// One star without speed, gone after 0.09 s at most, marks the point that the sparks leave.
    /// </summary>
    static Particles Flash() => new()
    {
        PlaysAtOnce = false, Burst = 1, Spot = Spot.Star, Shines = true, LifeTime = (0.06f, 0.09f), Speed = (0, 0), Size = (0.35f, 0.55f),
        First = spark, Last = ember.Fade(0),
    };

    static Particles Panes() => new()
    {
        PlaysAtOnce = false, Burst = 16, Spot = Spot.Scrap, LifeTime = (0.5f, 1), Speed = (1, 4.5f), Spread = 55, Size = (0.05f, 0.14f), Spin = 900,
        Vanishing = 0.2f, Pull = new(0, -11, 0), First = pane.Fade(0.85f), Last = pane.Fade(0.7f),
    };

    static Particles Glitter() => new()
    {
        PlaysAtOnce = false, Burst = 6, Spot = Spot.Star, Shines = true, LifeTime = (0.2f, 0.7f), Speed = (1, 3.5f), Spread = 55,
        Size = (0.08f, 0.2f), Spin = 300, Pull = new(0, -8, 0), First = pane, Last = pane.Fade(0),
    };

    /// <summary>
    /// A spread of 16 against 50 and more for solid pieces keeps the water together as a jet, with
    /// the slower foam around its foot.
    /// </summary>
    static Particles Drops() => new()
    {
        PlaysAtOnce = false, Burst = 18, Spot = Spot.Drop, LifeTime = (0.4f, 0.8f), Speed = (2, 6.5f), Spread = 16, Size = (0.05f, 0.13f),
        Pull = new(0, -12, 0), First = foam, Last = foam.Fade(0.4f),
    };

    static Particles Foam() => new()
    {
        PlaysAtOnce = false, Burst = 5, Spot = Spot.Puff, LifeTime = (0.3f, 0.6f), Speed = (0.5f, 3), Spread = 20, Size = (0.12f, 0.25f),
        Growth = 1.6f, Vanishing = 0.7f, Pull = new(0, -9, 0), First = foam, Last = foam,
    };
}
