namespace Game.Cars;

/// <summary>The kinds of event as data, saved keys and paths write them.</summary>
public static class EventTypes
{
    public const string TimeTrial = "TimeTrial", Parkour = "Parkour", StreetShow = "StreetShow", DriftExtreme = "DriftExtreme",
        SpeedCamera = "SpeedCamera";

    public static string StarterPath(int level, string eventType, string eventNo) => $"Events/EventStarters/{level}/{eventType}/{eventNo}";
    public static string CoursePath(int level, string eventType, string eventNo) => $"Events/{level}/{eventType}s/{eventNo}_{eventType}";
}
