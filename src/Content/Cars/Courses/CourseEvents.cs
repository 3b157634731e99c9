namespace RooftopRedline.Content;

/// <summary>All events of all maps. Whatever can't be driven is left out, and the log says which line is to blame.</summary>
public static class CourseEvents
{
    static readonly (string Map, string File)[] files =
        [("Bay", "Courses/events"), ("Port", "Courses/Port/place"), ("Countryside", "Courses/Countryside/place")];

    static readonly PerWorld<List<CourseEvent>> all = new(static () =>
    {
        var world = World.Current;
        return Read(world.Assets.Get<string>, static name => CourseKit.Find(name) != null, fault => world.Log.Error(fault));
    });

    public static IReadOnlyList<CourseEvent> All => all.Value;

    /// <summary>Those of which there is an event.</summary>
    public static IEnumerable<EventKind> Kinds => All.Select(static it => it.Kind).Distinct();

    internal static List<CourseEvent> Read(Func<string, string> textOf, Func<string, bool> isKnownPiece, Action<string> complain)
    {
        var sound = new List<CourseEvent>();
        var check = new CourseCheck(isKnownPiece);
        foreach (var (map, path) in files)
        {
            string file = $"assets/{path}.json";
            foreach (var (read, line) in CourseFile.Read<CourseEvent>(textOf(path), file, "Events", complain))
            {
                if (check.FaultOf(read) is { } fault) complain($"{file}, line {line}: {read} {fault}");
                else sound.Add(read with { Map = map });
            }
        }
        return sound;
    }
}
