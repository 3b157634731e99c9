/*
 * Judges events one at a time and returns the first fault found, or null for a sound event. The
 * instance remembers the events of known kinds that it was asked about, so ask once per event,
 * lower levels first.
 */
namespace RooftopRedline.Content;

/// <summary>Finds out whether an event can be begun, driven and won.</summary>
sealed class CourseCheck(Func<string, bool> isKnownPiece)
{
    readonly HashSet<(string Type, string Number, int Level)> seen = [];

    /// <summary>In words that follow the event's name.</summary>
    public string? FaultOf(CourseEvent it) => EventKind.Find(it.eventType) is { } kind ? FaultOf(it, kind) : "is of a kind that nobody knows.";

    /// <summary>
    /// The arms are tried in order, and the guard of the first also records the event, even if a
    /// later arm rejects it: level 1 counts as reachable once level 0 was seen, sound or not.
    /// </summary>
    string? FaultOf(CourseEvent it, EventKind kind) => it switch
    {
        _ when !seen.Add((it.eventType, it.eventNo, it.Level)) => "stands there twice.",
        { Level: > 0 } when !seen.Contains((it.eventType, it.eventNo, it.Level - 1)) => "can't be reached, since the level before it is missing.",
        { requiredSpeed: <= 0 } when !kind.IsRun => "needs a requiredSpeed.",
        { Checkpoints.Length: 0 } when kind.IsRun => "has no gate.",
        _ when kind.Lacks(EventStarter.PropertiesOf(it)) is { } missing => $"needs {missing}.",
        { winCash: <= 0 } => "pays nothing.",
        { loseCash: < 0 } => "has a stake below nothing.",
        { Level: 0, loseCash: > 0 } => "asks a stake of beginners, who have nothing.",
        _ when Unknown(it) is { } piece => $"wants a piece {piece}, which doesn't exist.",
        _ => null,
    };

    string? Unknown(CourseEvent it) => it.Pieces.FirstOrDefault(placed => !isKnownPiece(placed.Piece))?.Piece;
}
