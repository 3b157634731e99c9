using System.Collections.Concurrent;
using RooftopRedline.Engine.Ui;

namespace Game.Cars;

/// <summary>What a kind of event is called, how it is shown and what its courses need. How it is won says its <see cref="Discipline"/>.</summary>
/// <param name="Type">In data and saved keys: the name of its class.</param>
/// <param name="Title">Over its ring, in capitals.</param>
public sealed record EventKind(string Type, string Name, string Title)
{
    public string Does { get; init; } = "";                         // what one does there, where the name alone doesn't tell
    public string Sign { get; init; } = "clock";                    // drawn on its cards
    public string MapIcon { get; init; } = "timer";
    public string Marker { get; init; } = "marker_time_trial";      // that stands in its ring, among the models of courses
    public string Light { get; init; } = "neon_cyan";               // of that and its ring, by its name in the palette
    public Colour Colour { get; init; } = Palette.Sea;

    public string Next { get; init; } = "Next gate";                // what the arrow leads to in a run

    /// <summary>What one has to do, for somebody who hasn't seen the course.</summary>
    public Func<EventProperties, string> Goal { get; init; } = static _ => "";

    /// <summary>What is missing in an event's data, in words that follow "needs".</summary>
    public Func<EventProperties, string?> Lacks { get; init; } = static _ => null;

    /// <summary>Its course lies in the air: whoever leaves it goes on from his last gate.</summary>
    public bool HasFalls { get; init; }

    /// <summary>A run by its rule. There is none where one just passes by.</summary>
    internal Func<MenuController, Discipline>? Begin { get; init; }

    public bool IsRun => Begin != null;

    /// <summary>On the map.</summary>
    public string Legend => Does == "" ? Name : $"{Name}: {Does}";

    static readonly ConcurrentDictionary<string, EventKind?> known = [];

    /// <summary>The `Kind` of the class of that name. None for a kind that nobody knows.</summary>
    public static EventKind? Find(string type) => known.GetOrAdd(type, static type
        => typeof(EventKind).Assembly.GetType($"{typeof(EventKind).Namespace}.{type}")?.GetField("Kind")?.GetValue(null) as EventKind);
}
