namespace RooftopRedline.Content;

/// <summary>Where one can drive, in the order of their numbers. What costs nothing is open from the start, and comes first.</summary>
static class DrivingPlaces
{
    public static readonly Template[] Templates =
    [
        Place("010", "Marisol Bay", "All of it, and the sea on the left.", 0, "Freeroam"),
        Place("015", "Cape Marisol", $"Three laps. First to last: {Pay}.", 0, "Circuit"),
        Place("020", "Harbour, After Hours", "The gates are shut. The ramps aren't.", 12_000, "HarbourNight"),
        Place("030", "Windmill Valley", "No pavement, no traffic lights, one very cold ford.", 30_000, "Countryside"),
    ];

    /// <summary>From the first to the last who comes in.</summary>
    static string Pay => string.Join(", ", new RacePrize().Cash.Select(static cash => $"{cash:N0}"));

    static Template Place(string number, string title, string words, int price, string scene) => new("MapObjects/" + number, () => new(number)
    {
        new MapKeeper { mapID = number, mapTitle = title, mapText = words, mapPrice = price, mapSceneName = scene },
    });
}
