namespace RooftopRedline.Content;

/// <summary>What an event says of itself.</summary>
static class EventWords
{
    /// <summary>What a player drives who has won so many levels.</summary>
    static readonly string[] cars = ["Pomelo", "Notary", "Brassneck", "Halyard GT", "Halyard Spire"];

    public static string KindOf(CourseEvent it) => it.eventType switch
    {
        EventTypes.TimeTrial => "Time trial",
        EventTypes.Parkour => "Parkour",
        EventTypes.StreetShow => "Street-X",
        _ => "Drift",
    };

    public static string SignOf(CourseEvent it) => it.eventType switch
    {
        EventTypes.TimeTrial => "clock",
        EventTypes.Parkour => "roof",
        EventTypes.StreetShow => "parcel",
        _ => "wheel",
    };

    /// <summary>The time that one has, or what a good driver needs where there is no hurry.</summary>
    public static string TimeOf(CourseEvent it)
    {
        int seconds = (int)MathF.Ceiling(it.time > 0 ? it.time : it.Seconds);
        return $"{(it.time > 0 ? "" : "about ")}{seconds / 60}:{seconds % 60:00}";
    }

    public static string CarOf(CourseEvent it) => cars[Math.Min(it.Level, cars.Length - 1)];

    public static string GoalOf(CourseEvent it) => it switch
    {
        { eventType: EventTypes.TimeTrial, lap: > 1 } => $"{it.lap} laps of {LengthOf(it)} in {TimeOf(it)}.",
        { eventType: EventTypes.TimeTrial } => $"{LengthOf(it)} in {TimeOf(it)}, through {it.Checkpoints.Length} gates.",
        { eventType: EventTypes.Parkour } => $"{it.Checkpoints.Length} gates over the roofs. Fall as often as you like.",
        { eventType: EventTypes.StreetShow }
            => $"{it.requiredPointsToComplete:N0} points in {TimeOf(it)}. Boxes with a green plus count, red ones cost.",
        { driftCheckpointMode: true } => $"{it.requiredPointsToComplete:N0} m sideways before the last gate.",
        _ => $"{it.requiredPointsToComplete:N0} m sideways in {TimeOf(it)}.",
    };

    static string LengthOf(CourseEvent it) => it.Metres >= 1000 ? $"{it.Metres / 1000:0.0} km" : $"{MathF.Round(it.Metres / 10) * 10:0} m";
}
