namespace RooftopRedline.Content;

/// <summary>All that the drive asks for below "Events/": where each event waits, its course, its gates, the markers above.</summary>
static class EventTemplates
{
    const int TimesAgain = 50;              // more often than anybody wins one

    public static IEnumerable<Template> Build()
    {
        foreach (var it in CourseEvents.All.SelectMany(WithAgain))
        {
            yield return new(EventTypes.StarterPath(it.Level, it.eventType, it.eventNo), () => EventStarter.Build(it));
            if (it.Kind.IsRun)
                yield return new(EventTypes.CoursePath(it.Level, it.eventType, it.eventNo), () => EventCourse.Build(it));
        }
        foreach (string name in (string[])["CheckpointCollider", "CheckpointColliderParkour", "DriftCheckpoint"])
            yield return new("Events/" + name, CourseGate.Build);
        foreach (var kind in CourseEvents.Kinds) yield return new("Events/Icons/" + kind.Type, () => EventIcon.Build(kind));
    }

    /// <summary>What is worth driving for its own sake waits on after its last level: for less money, but without a stake.</summary>
    static IEnumerable<CourseEvent> WithAgain(CourseEvent it)
    {
        yield return it;
        for (int time = 1; it.Again > 0 && time <= TimesAgain; time++) yield return it with { Level = it.Level + time, Hardness = it.Hardness, winCash = it.Again, loseCash = 0 };
    }
}
