namespace RooftopRedline.Content;

/// <summary>What an event advises.</summary>
static class EventWords
{
    /// <summary>What a player drives who has won so many levels.</summary>
    static readonly string[] cars = ["Pomelo", "Notary", "Brassneck", "Halyard GT", "Halyard Spire"];

    public static string CarOf(CourseEvent it) => cars[Math.Min(it.Hardness, cars.Length - 1)];
}
