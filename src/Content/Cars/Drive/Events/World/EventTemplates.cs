namespace RooftopRedline.Content;

/// <summary>All that the drive asks for below "Events/": where each event waits, its course, its gates, the markers above.</summary>
static class EventTemplates
{
    public static IEnumerable<Template> Build()
    {
        foreach (var it in CourseEvents.All)
        {
            yield return new(EventTypes.StarterPath(it.Level, it.eventType, it.eventNo), () => EventStarter.Build(it));
            if (EventKind.Find(it.eventType)!.IsRun)
                yield return new(EventTypes.CoursePath(it.Level, it.eventType, it.eventNo), () => EventCourse.Build(it));
        }
        foreach (string name in (string[])["CheckpointCollider", "CheckpointColliderParkour", "DriftCheckpoint"])
            yield return new("Events/" + name, CourseGate.Build);
        foreach (var kind in EventKind.All) yield return new("Events/Icons/" + kind.Type, () => EventIcon.Build(kind));
    }
}
