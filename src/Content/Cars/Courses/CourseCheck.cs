namespace RooftopRedline.Content;

/// <summary>Finds out whether an event can be begun, driven and won.</summary>
sealed class CourseCheck(Func<string, bool> isKnownPiece)
{
    readonly HashSet<(string Type, string Number, int Level)> seen = [];

    /// <summary>In words that follow the event's name.</summary>
    public string? FaultOf(CourseEvent it) => it switch
    {
        { eventType: not ("TimeTrial" or "Parkour" or "StreetShow" or "DriftExtreme" or "SpeedCamera") } => "is of a kind that nobody knows.",
        _ when !seen.Add((it.eventType, it.eventNo, it.Level)) => "stands there twice.",
        { Level: > 0 } when !seen.Contains((it.eventType, it.eventNo, it.Level - 1)) => "can't be reached, since the level before it is missing.",
        { eventType: "SpeedCamera", requiredSpeed: <= 0 } => "needs a requiredSpeed.",
        { eventType: not "SpeedCamera", Checkpoints.Length: 0 } => "has no gate.",
        { eventType: "TimeTrial" or "StreetShow", time: <= 0 } => "needs a time.",
        { eventType: "DriftExtreme", driftCheckpointMode: false, time: <= 0 } => "needs a time.",
        { eventType: "StreetShow" or "DriftExtreme", requiredPointsToComplete: <= 0 } => "needs requiredPointsToComplete.",
        { eventType: "StreetShow" } when Smashable(it) < it.requiredPointsToComplete => "has too few boxes for its points.",
        { winCash: <= 0 } => "pays nothing.",
        { loseCash: < 0 } => "has a stake below nothing.",
        { Level: 0, loseCash: > 0 } => "asks a stake of beginners, who have nothing.",
        _ when Unknown(it) is { } piece => $"wants a piece {piece}, which doesn't exist.",
        _ => null,
    };

    string? Unknown(CourseEvent it) => it.Pieces.FirstOrDefault(placed => !isKnownPiece(placed.Piece))?.Piece;

    static int Smashable(CourseEvent show) => show.Pieces.Count(static placed => placed.Piece == "box_point") * 300;
}
