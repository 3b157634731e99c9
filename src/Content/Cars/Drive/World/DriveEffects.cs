/*
 * Lists templates, each of which pairs a path with a function that builds a new tree of sounds,
 * lights, particles or models at each call. The blast and the splash get their particles from
 * Cloud and Water, which throw everything out in one burst, and a TimedDestroyer set to their own
 * duration. The steam of the engine is steered by a component beside its particles instead.
 */
namespace RooftopRedline.Content;

/// <summary>What the drive makes appear for a moment.</summary>
static class DriveEffects
{
    /// <summary>
    /// Each has to outlast the longest-lived particle of its effect, or that would be cut off:
    /// smoke lives up to 2.8 of the 4 seconds, water up to 1.4 of the 2.
    /// </summary>
    const float BlastLasts = 4, SplashLasts = 2;            // seconds

    static readonly Colour foam = Colour.FromHex(0xF4FBFC);

    public static readonly Template[] List =
    [
        new("Misc/GravitySound", static () => new SceneObject("Weightless")
        {
            new SoundSource { Path = "Sounds/flight_wind_loop", Loops = true, PlaysAtOnce = true, IsFlat = true, Volume = 0.35f },
        }),
        new("Misc/SpeedBooster", static () => new SceneObject("Boost")
        {
            new SoundSource { Path = "Sounds/boost_1", PlaysAtOnce = true, IsFlat = true }, new SpeedBooster(),
        }),
        new("Misc/TntEffect", static () => new SceneObject("Blast")
        {
            new SoundSource { Path = "Sounds/barrel_blast_1", PlaysAtOnce = true, Range = 300 },
            new Glow { Colour = new(1, 0.6f, 0.25f), Strength = 4, Reach = 18, Halo = 6 },
            new SceneObject("Fire") { Cloud(Spot.Flame, 26, 0.7f, new(1, 0.8f, 0.4f), new(1, 0.35f, 0.1f, 0), speed: 12, shines: true) },
            new SceneObject("Smoke") { Cloud(Spot.Puff, 22, 2.8f, new(0.2f, 0.19f, 0.2f, 0.8f), new(0.4f, 0.39f, 0.4f, 0), speed: 7, shines: false) },
            new TimedDestroyer { time = BlastLasts },
        }),
        new("Misc/Splash", static () => new SceneObject("Splash", angles: new(-90, 0, 0))
        {
            new SoundSource { Path = "Sounds/impact_water_1", PlaysAtOnce = true, Range = 100 },
            new SceneObject("Foam") { Water(Spot.Puff, 40, (0.5f, 1), spread: 75, speed: 4.5f) },
            new SceneObject("Drops") { Water(Spot.Drop, 80, (0.1f, 0.25f), spread: 35, speed: 9) },
            new TimedDestroyer { time = SplashLasts },
        }),
        new("Misc/EngineCrashedSmoke", static () => new SceneObject("Engine smoke")
        {
            new SceneObject("Bonnet", new(0, 0.9f, 1.5f), new(-90, 0, 0))
            {
                // Rate, First and Last are left out because EngineSmoke sets them in every frame
                // from the damage of the car. It gets the Particles from its own object, so the
                // two must stay together.
                new EngineSmoke(), new Particles
                {
                    Spot = Spot.Puff, LifeTime = (0.8f, 1.8f), Speed = (0.6f, 1.6f), Size = (0.25f, 0.5f), Growth = 3, Spread = 20,
                    Drag = 1, Spin = 30, Pull = new(0, 1.2f, 0),
                },
            },
        }),
        new("Misc/PointBoxRigidbody", static () => Scraps.Of("box_point_scraps")),
        new("Misc/AntiBoxRigidbody", static () => Scraps.Of("box_anti_scraps")),
        new("Misc/NavArrow", static () => new SceneObject("Pointer")
        {
            new NavArrow(),
            new SceneObject("Look", scale: new(0.2f)) { new MovingModel("Courses/pointer") { CastsShadow = false, Opacity = 0.55f }, new LeansToEye { Lean = 55 } },
        }),
    ];

    /// <summary>
    /// The given speed is the upper end and a quarter of it the lower: foam at 4.5 starts between
    /// 1.125 and 4.5. The downward Pull makes it fall back.
    /// </summary>
    static Particles Water(Spot spot, int burst, (float, float) size, float spread, float speed) => new()
    {
        Spot = spot, Rate = 0, Burst = burst, LifeTime = (0.6f, 1.4f), Speed = (speed / 4, speed), Spread = spread, Area = new(1.6f, 1.6f, 0), Size = size,
        Growth = 1.5f, Vanishing = 0.6f, Pull = new(0, -11, 0), First = foam, Last = foam.Fade(0.3f),
    };

    /// <summary>
    /// The given lifetime and speed are upper ends: smoke with 2.8 and 7 lives 1.4 to 2.8 seconds
    /// and starts between about 2.3 and 7. Both callers pass a last colour with no alpha, so that
    /// puffs fade out; Pull lets them rise.
    /// </summary>
    static Particles Cloud(Spot spot, int burst, float lasts, Colour first, Colour last, float speed, bool shines) => new()
    {
        Spot = spot, Shines = shines, Rate = 0, Burst = burst, LifeTime = (lasts / 2, lasts), Speed = (speed / 3, speed), Spread = 80, Drag = 3,
        Size = (0.8f, 2), Growth = 2.5f, Spin = 40, First = first, Last = last, Pull = new(0, 1.5f, 0),
    };
}
