namespace RooftopRedline.Content;

/// <summary>One map of the car game.</summary>
/// <param name="ID">By which the garage sells it.</param>
/// <param name="Scene">In which one drives there.</param>
/// <param name="Folder">Of its file, below assets/Courses; also the name by which its events know it.</param>
/// <param name="Music">Among the music.</param>
/// <param name="ByDay">The air that is heard there.</param>
/// <param name="HasOwnHour">It is always driven at the hour in its file.</param>
/// <param name="IsOpen">One drives over its fields as well as on its roads.</param>
sealed record DriveMap(string ID, string Scene, string Folder, string Music, string ByDay = "city_day", string ByNight = "city_night", bool HasOwnHour = false,
    bool IsOpen = false)
{
    public static readonly DriveMap Bay = new(MapNumbers.Bay, GarageGate.CarGame, "Bay", "drive_coast_road"),
        Port = new(MapNumbers.Harbour, "HarbourNight", "Port", "drive_second_gear", "harbour", "harbour", HasOwnHour: true),
        Countryside = new(MapNumbers.Valley, "Countryside", "Countryside", "drive_second_gear", "park", HasOwnHour: true, IsOpen: true);

    public static readonly DriveMap[] All = [Bay, Port, Countryside];
}
