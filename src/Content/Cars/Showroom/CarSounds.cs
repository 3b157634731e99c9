/*
 * Gives a car its voice from one table that holds, for each kind of engine, the revs of four loops
 * and the most it reaches. AddTo hangs the engine's sound towards the nose and the other sources
 * in the middle, then hands them all to one CarVoice. RangeOf reads the same table, so the idle
 * and top revs that a car drives with agree with what is heard.
 */
namespace RooftopRedline.Content;

/// <summary>The voice of each kind of engine, and what tyres, wind and walls add.</summary>
static class CarSounds
{
    /// <summary>Turns a minute in its four loops, and at most.</summary>
    static readonly Dictionary<TunedEngine, (float Idle, float Low, float Middle, float High, float Most)> engines = new()
    {
        [TunedEngine.Small] = (900, 2400, 4300, 6700, 7000), [TunedEngine.Sport] = (1000, 2800, 5200, 8000, 8200),
        [TunedEngine.Muscle] = (740, 1900, 3500, 5600, 6000), [TunedEngine.Race] = (1500, 4000, 7000, 10500, 10800),
    };

    public static (float Idle, float Most) RangeOf(TunedEngine kind) => (engines[kind].Idle, engines[kind].Most);

    public static EngineSound Engine(TunedEngine kind)
    {
        // A kind without a row in the table throws here and in RangeOf, so a new TunedEngine needs
        // one.
        var (idle, low, middle, high, _) = engines[kind];
        string path = $"Sounds/tuned_{NameOf(kind)}_engine";
        return new EngineSound(path, ("idle", idle), ("low", low), ("mid", middle), ("high", high));
    }

    /// <summary>
    /// These names become parts of paths: Muscle gives "Sounds/tuned_muscle_engine" and
    /// "hall_start_muscle". Whoever renames a kind has to rename its sounds, too.
    /// </summary>
    static string NameOf(TunedEngine kind) => kind.ToString().ToLowerInvariant();

    public static void AddTo(SceneObject car, TunedEngine kind, Vector3 size)
    {
        var engine = Engine(kind);
        var happenings = new SoundSource { Range = 80 };
        SoundSource squeal = Loop("tyre_squeal_loop"), roll = Loop("tyre_roll_loop"), wind = Loop("flight_wind_loop"), scrape = Loop("scrape_loop"),
            nitro = Loop("nitro_loop");
        car.Add(new SceneObject("Engine", position: new(0, 0.5f, size.Z * 0.35f)) { engine });
        car.Add(new SceneObject("Noises", position: new(0, 0.3f, 0)) { happenings, squeal, roll, wind, scrape, nitro });
        // Small and Sport get an empty list of backfires. The knocks are grouped from light to
        // heavy.
        car.Add(new CarVoice
        {
            Engine = engine, Happenings = happenings, Squeal = squeal, Roll = roll, Wind = wind, Scrape = scrape, Nitro = nitro,
            GearChanges = [SoundKit.Any("gear_change")], BlowOffs = [SoundKit.Any("tuned_turbo_off")], NitroStarts = [SoundKit.Any("nitro_start")],
            NitroEnds = [SoundKit.Any("nitro_end")], Starter = SoundKit.Any("hall_start_" + NameOf(kind)),
            Backfires = kind is TunedEngine.Muscle or TunedEngine.Race ? [SoundKit.Any("tuned_backfire")] : [],
            Knocks =
            [
                [SoundKit.Any("crash_light"), SoundKit.Any("metal_light")], [SoundKit.Any("crash_medium")], [SoundKit.Any("crash_heavy"), SoundKit.Any("metal_heavy")],
            ],
        });
    }

    /// <summary>
    /// It runs from the start, but at volume 0: nothing is heard until the volume is raised.
    /// </summary>
    public static SoundSource Loop(string name) => new() { Path = "Sounds/" + name, Loops = true, PlaysAtOnce = true, Volume = 0, Range = 70 };
}
