namespace RooftopRedline.Content;

/// <summary>One map of the car game.</summary>
/// <param name="ID">By which the garage sells it.</param>
/// <param name="Folder">Of its file, below assets/Courses; also the name by which its events know it.</param>
/// <param name="Music">Among the music.</param>
/// <param name="ByDay">The air that is heard there.</param>
/// <param name="HasOwnHour">It is always driven at the hour in its file.</param>
sealed record DriveMap(string ID, string Folder, string Music, string ByDay = "city_day", string ByNight = "city_night", bool HasOwnHour = false)
{
    public static readonly DriveMap Bay = new(MapNumbers.Bay, "Bay", "drive_coast_road"),
        Port = new(MapNumbers.Harbour, "Port", "drive_second_gear", "harbour", "harbour", HasOwnHour: true),
        Countryside = new(MapNumbers.Valley, "Countryside", "drive_second_gear", "park", HasOwnHour: true);

    public static readonly DriveMap[] All = [Bay, Port, Countryside];
}
