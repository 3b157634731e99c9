namespace RooftopRedline.Content;

/// <summary>Lets whoever has an event's properties find out the rest: its way, its length, how fast a good driver is.</summary>
public sealed class CourseOf(CourseEvent plan) : Component
{
    public CourseEvent Plan => plan;
}
