/*
 * Measures speed, memory, draw calls and delays, and prints each beside its bound. Print runs all
 * of it in order: first what works inside this process, then the garage in a second copy of this
 * program, then the game itself, started through Play. These runs wait for each other, so they
 * don't compete for the machine. A missed bound is only marked in its line; the rest goes on.
 */
using System.Diagnostics;
using Game.Character.CharacterController;
using Game.Effects;
using Game.GlobalComponent;
using RooftopRedline.Content;
using RooftopRedline.Engine.Desktop;

namespace RooftopRedline.Bench;

/// <summary>What the game has to hold, a line each.</summary>
static class Figures
{
    public const string Garage = "garage";

    const string City = "Game";
    const int Minutes = 10;

    /// <summary>
    /// Handed to each process that Play starts, so they share what is stored there. Print deletes
    /// it last, when all of them have exited.
    /// </summary>
    static readonly string data = Directory.CreateTempSubdirectory().FullName;
    /// <summary>
    /// Four levels above the binaries, as from bench/bin/Release/framework up to the folder that
    /// holds bench. Another output path breaks this.
    /// </summary>
    static readonly string play = Path.GetFullPath(Path.Combine(AppContext.BaseDirectory, "../../../..", "play"));

    public static void Print()
    {
        Overheads();
        PlayWithoutAWindow();
        AnswerAKey();
        DrawTheDensestStreet();
        Process.Start(Environment.ProcessPath!, Garage).WaitForExit();         // a process can open one window only
        Start(AllScenes.List[0].Name, 0.5);
        Start(City, 1.5);
        StayInTheCity();
        GoToAndFro();
        Directory.Delete(data, recursive: true);
    }

    static void Overheads() => AtMost("physics step against the bare library", Overhead.Ratio(), 1.1, "x");

    static void PlayWithoutAWindow()
    {
        using var world = new World(GameWorld.Surroundings() with { Seed = 1 });
        FirstCall.Skip();
        DailyBonusesManager.SkipToday();
        world.Scenes.Load(City);
        Run(world, seconds: 180);               // by then nearly everybody has come by once, and his model has been read
        // Clears what loading left behind, before the counts are read, so neither that garbage nor
        // this collection is charged to play.
        GC.Collect();
        int collections = GC.CollectionCount(2);
        long memory = GC.GetTotalAllocatedBytes(precise: true);
        double best = double.MaxValue;
        // Sixty parts of ten seconds; the fastest counts, as it was disturbed least by the rest of
        // the machine.
        for (int part = 0; part < Minutes * 6; part++) best = Math.Min(best, Measure.Once(() => Run(world, seconds: 10)));
        // If the best part took 0.1 s, this is 100 times real time.
        AtLeast("open world without a window", 10 / best, 60, "x real time");
        // Over 36,000 frames, and from all threads of the process. The division is of whole
        // numbers and drops the fraction.
        AtMost("memory allocated in a frame", (GC.GetTotalAllocatedBytes(precise: true) - memory) / (Minutes * 60 * 60), 300, "B");
        AtMost($"full collections in {Minutes} minutes", GC.CollectionCount(2) - collections, 0, "");
        // Comes last because it wrecks the street. BlowUp plays one second, so one divided by its
        // time is the speed.
        AtLeast("a hundred blasts in a second, in a street with people and cars", 1 / Measure.Once(() => BlowUp(world)), 2, "x real time");
    }

    /// <summary>Until he is seen to squat for a leap. One picture in six has no step, so the least is 1.17.</summary>
    static void AnswerAKey()
    {
        const int presses = 60;
        using var world = new World(GameWorld.Surroundings() with { Seed = 1 });
        FirstCall.Skip();
        DailyBonusesManager.SkipToday();
        world.Scenes.Load(City);
        int pictures = 0;
        for (int press = 0; press < presses; press++)
        {
            // Gives the hero time to finish the leap before. The wait after it shifts each press
            // by one frame, so the sixty fall evenly on all six places in the cycle.
            Run(world, seconds: 2);
            while (world.Clock.Frame % 6 != press % 6) world.RunFrame(1 / 60f);
            world.Input.Report(Key.Space, true);
            for (var hero = PlayerManager.Instance.AnimationController; hero.JumpCharge == 0; pictures++) world.RunFrame(1 / 60f);
            world.Input.Report(Key.Space, false);
        }
        // If ten of the sixty need a second picture, that is 70 / 60 = 1.17. Up to 72 pictures
        // pass.
        AtMost("from a key to the hero's answer", (double)pictures / presses, 1.2, "pictures");
    }

    /// <summary>Around the player's eye, each as wide as a shell's.</summary>
    static void BlowUp(World world)
    {
        const int blasts = 100, frames = 60;
        var eye = world.Graphics.MainCamera!.Transform;
        for (int i = 0; i < blasts; i++)
        {
            // A grid of ten by ten, 4 m apart, from -18 to 18 m along both axes of the world.
            var place = eye.Position + new Vector3(i % 10 * 4 - 18, -1.5f, i / 10 * 4 - 18);
            PoolManager.Instance.GetFromPool<Explosion>(Blasts.Cork, place, Quaternion.Identity).Init(null, damage: 170, range: 5);
            // Spreads 60 frames over 100 blasts: none after the first (0 and 0), one after the
            // second (0 and 1), the last after the hundredth (59 and 60).
            if (i * frames / blasts != (i + 1) * frames / blasts) world.RunFrame(1f / frames);
        }
    }

    static void DrawTheDensestStreet()
    {
        var (rate, calls, ownWork) = Pictures.OfTheStreet();
        AtLeast("pictures a second in the densest street, 640 x 360, lowest quality", rate, 80, "");
        AtMost("draw calls there, highest quality", calls, 300, "");
        AtMost("our own work for a picture there, 1920 x 1080, highest quality", ownWork, 1, "ms");
    }

    /// <summary>All cars stand there, and one is seen.</summary>
    public static void DrawTheGarage()
    {
        using var window = new Window().Open("Bench", 1280, 720);
        using var world = new World(GameWorld.Surroundings() with { Seed = 1, Screen = window });
        world.Scenes.Load("MainGarage");
        for (int frame = 0; frame < 90; frame++)
        {
            // Leaves thirty frames at the best quality before the calls are read.
            if (frame == 60) world.Graphics.Quality = Quality.Best;
            window.Report(world);
            world.RunFrame(1 / 60f);
        }
        AtMost("draw calls in the garage, highest quality", window.Tally.Calls, 60, "");
    }

    /// <summary>By the player's own command, up to the end of the first picture.</summary>
    static void Start(string scene, double bound)
    {
        // The time runs until the process has exited, and the best of five counts.
        double best = double.MaxValue;
        // the first one may build it
        for (int round = 0; round < 5; round++) best = Math.Min(best, Measure.Once(() => Play(scene, 0.2f).WaitForExit()));
        AtMost($"from the command to the first picture of {scene}", best, bound, "s");
    }

    static void StayInTheCity()
    {
        using var game = Play(City, 20);
        // Read while the game still has about five seconds to run. Process keeps the values it
        // first reads, so asking for memory before this sleep would give an old figure.
        Thread.Sleep(15_000);
        AtMost("memory of the city in play", game.WorkingSet64 / 1e6, 420, "MB");
        game.WaitForExit();
    }

    static void GoToAndFro()
    {
        const int changes = 10, stay = 6;       // seconds
        string[] scenes = [City, "MainGarage", "Freeroam", "Circuit"];
        string script = Path.Combine(data, "changes.txt");
        // Counts backwards so that the last change, at 60 s, gets index 0. The city has to stay
        // first in the list, or another scene's memory is measured.
        File.WriteAllLines(script,
            from change in Enumerable.Range(1, changes) select $"{change * stay} scene {scenes[(changes - change) % scenes.Length]}");
        using var game = Play(scenes[1], (changes + 3) * stay, $"--script {script}");
        // Wakes at 72 s, twelve after the last change and six before the game ends.
        Thread.Sleep((changes + 2) * stay * 1000);
        AtMost($"memory of the city after {changes} changes of scene", game.WorkingSet64 / 1e6, 470, "MB");
        game.WaitForExit();
    }

    /// <summary>
    /// Whoever calls this has to wait for the exit. Output is redirected to keep it out of the
    /// figures.
    /// </summary>
    static Process Play(string scene, float seconds, string more = "")
        => Process.Start(new ProcessStartInfo(play, $"--scene {scene} --seconds {seconds} --data {data} {more}") { RedirectStandardOutput = true })!;

    static void Run(World world, float seconds)
    {
        // Steps of a sixtieth of a second, however long they really take: 10 seconds are 600
        // frames.
        for (int frame = 0; frame < seconds * 60; frame++) world.RunFrame(1 / 60f);
    }

    /// <summary>
    /// A value equal to its bound passes, here and below.
    /// </summary>
    static void AtLeast(string name, double value, double bound, string unit) => Print(name, value, $"at least {bound:0.##}", unit, value < bound);
    static void AtMost(string name, double value, double bound, string unit) => Print(name, value, $"at most {bound:0.##}", unit, value > bound);

    /// <summary>
    /// The miss is decided before rounding: 1.204 against at most 1.2 prints as 1.2 and is still
    /// marked.
    /// </summary>
    static void Print(string name, double value, string bound, string unit, bool isMissed)
        => Console.WriteLine($"{name}: {value:0.##}{(unit == "" ? "" : " " + unit)} ({bound}){(isMissed ? " over bound" : "")}");
}
