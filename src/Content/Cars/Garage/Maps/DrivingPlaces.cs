namespace RooftopRedline.Content;

/// <summary>Where one can drive, in the order of their numbers. What costs nothing is open from the start, and comes first.</summary>
static class DrivingPlaces
{
    public static readonly Template[] Templates =
    [
        Place(MapNumbers.Bay, "Marisol Bay", "All of it, and the sea on the left.", 0, DriveMap.Bay.Scene),
        Place(MapNumbers.Circuit, "Cape Marisol", $"Three laps in race trim. First to last: {Pay}.", 0, "Circuit"),
        Place(MapNumbers.Harbour, "Harbour, After Hours", "The gates are shut. The ramps aren't.", 5_000, DriveMap.Port.Scene),
        Place(MapNumbers.Valley, "Windmill Valley", "No pavement, no traffic lights, one very cold ford.", 15_000, DriveMap.Countryside.Scene),
    ];

    /// <summary>From the first to the last who comes in.</summary>
    static string Pay => string.Join(", ", new RacePrize().Cash.Select(static cash => $"{cash:N0}"));

    static Template Place(string number, string title, string words, int price, string scene) => new("MapObjects/" + number, () =>
    {
        var place = new MapKeeper { mapID = number, mapTitle = title, mapText = words, mapPrice = price, mapSceneName = scene, mapIsRace = number == MapNumbers.Circuit };
        if (!place.mapIsRace) NameWhatWaits(place);
        return new(number) { place };
    });

    /// <summary>Nobody buys a place without knowing what one gets there, and whoever has it wants to know what is left.</summary>
    static void NameWhatWaits(MapKeeper place)
    {
        var map = DriveMap.All.First(map => map.ID == place.mapID);
        place.eventKeys = [.. CourseEvents.All.Where(it => it.Map == map.Folder).Select(static it => SavedKeys.EventLevel(it.eventType, it.eventNo)).Distinct()];
        place.diamondKeys = DrivePlace.Read(map.Folder).DiamondKeys();
    }
}
