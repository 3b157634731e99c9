using System.Text.Json.Serialization;

namespace RooftopRedline.Content;

/// <summary>One level of one event as the lists below assets/Courses have it. Small letters: the game's own fields.</summary>
public sealed record CourseEvent
{
    public int Level { get; init; }
    public required string eventType { get; init; }
    public required string eventNo { get; init; }
    public required string eventName { get; init; }
    public int winCash { get; init; }
    public int loseCash { get; init; }
    public int Again { get; init; }                             // what further wins pay, on this course; 0: after this level it is gone
    public int cashReward { get; init; }
    public int cupReward { get; init; }
    public float time { get; init; }                            // seconds; 0 for as long as one likes
    public int lap { get; init; }                               // 0 for a way that ends elsewhere
    public int requiredPointsToComplete { get; init; }
    public bool driftCheckpointMode { get; init; }
    public float requiredSpeed { get; init; }                   // km/h

    public required Waymark Start { get; init; }
    public Waymark[] Checkpoints { get; init; } = [];
    public Vector3[] Line { get; init; } = [];                  // as a good driver takes it
    public PlacedPiece[] Pieces { get; init; } = [];            // that stand there during the run only
    public float Metres { get; init; }
    public float Seconds { get; init; }                         // that a good driver needs with a car of this level
    public float Sideways { get; init; }                        // metres that can be driven in a drift
    public float Reached { get; init; }                         // km/h that such a car has there

    /// <summary>The level for which it was laid out, though it may wait again as a later one.</summary>
    [JsonIgnore] public int Hardness { get => hardness ?? Level; init => hardness = value; }
    readonly int? hardness;

    /// <summary>It waits on for its own sake, after its last level.</summary>
    [JsonIgnore] public bool IsWon => Level > Hardness;

    /// <summary>The place that it belongs to: "Bay", "Port", "Countryside".</summary>
    [JsonIgnore] public string Map { get; init; } = "";

    /// <summary>Whoever reads the list leaves out what is of no known kind.</summary>
    [JsonIgnore] public EventKind Kind => EventKind.Find(eventType)!;

    public override string ToString() => $"{eventType} {eventNo}, level {Level}";
}
