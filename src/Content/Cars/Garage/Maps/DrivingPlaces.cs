namespace RooftopRedline.Content;

/// <summary>Where one can drive. The first is always open, so it can't be for sale.</summary>
static class DrivingPlaces
{
    public static readonly Template[] Templates =
    [
        Place("010", "Marisol Bay", "All of it, and the sea on the left.", 0, "Freeroam"),
        Place("020", "Harbour, After Hours", "The gates are shut. The ramps aren't.", 12_000, "HarbourNight"),
        Place("030", "Windmill Valley", "No pavement, no traffic lights, one very cold ford.", 30_000, "Countryside"),
    ];

    static Template Place(string number, string title, string words, int price, string scene) => new("MapObjects/" + number, () => new(number)
    {
        new MapKeeper { mapID = number, mapTitle = title, mapText = words, mapPrice = price, mapSceneName = scene },
    });
}
