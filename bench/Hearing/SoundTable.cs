using Raylib_cs;

namespace RooftopRedline.Bench;

/// <summary>How loud things are at the ear of a player who stands behind the hero, and how loud they should be, in LUFS.</summary>
static class SoundTable
{
    static readonly (string Name, Action<Ear> Scene)[] scenes =
    [
        ("feet", Feet.Hear), ("fights", Fights.Hear), ("rides", Rides.Hear), ("town", Town.Hear), ("cars", OwnCar.Hear),
        ("elsewhere", Elsewhere.Hear), ("machines", Machines.Hear), ("company", Company.Hear), ("screens", Screens.Hear), ("ring", Ring.Hear), ("way", Journeys.Hear),
    ];

    /// <summary>All of it, or only the scenes that are named.</summary>
    public static void Print(string[] args)
    {
        Raylib.SetTraceLogLevel(TraceLogLevel.Warning);
        Console.WriteLine($"{"",-34}  now should   off by more than 3");
        foreach (var (name, scene) in scenes)
        {
            if (args.Length > 1 && !args.Contains(name)) continue;
            var ear = new Ear();
            ear.Listen();
            scene(ear);
            Console.WriteLine($"-- {name}");
            foreach (string line in ear.Lines) Console.WriteLine(line);
        }
    }
}
