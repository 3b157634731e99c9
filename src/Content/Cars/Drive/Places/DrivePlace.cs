using System.Text.Json;
using System.Text.Json.Serialization;

namespace RooftopRedline.Content;

/// <summary>What lies about on a map, from its file below assets/Courses.</summary>
public sealed record DrivePlace
{
    public sealed record Find(string diamondID, Vector3 At);
    public sealed record Secret(string itemType, string itemID, Vector3 At);

    /// <param name="At">The middle of its floor.</param>
    public sealed record Zone(ZoneKind Kind, Vector3 At, Vector3 Size, float Facing = 0);

    public sealed record Gift(GiftKind Kind, Vector3 At);
    public sealed record Sea(float Level, string Surface);

    public float Hour { get; init; }
    public required Waymark Start { get; init; }
    public required Waymark[] Restarts { get; init; }               // where cars are put that got lost; the nearest counts
    public Vector3[] Cash { get; init; } = [];
    public Find[] Diamonds { get; init; } = [];
    public Secret[] Secrets { get; init; } = [];
    public Zone[] Zones { get; init; } = [];
    public Gift[] Gifts { get; init; } = [];
    public PlacedPiece[] Pieces { get; init; } = [];
    public Sea? Water { get; init; }
    public string? Far { get; init; }                               // the hills around
    public float[] Bounds { get; init; } = [];                      // west, south, east, north

    /// <summary>Under which it is saved that they have been found.</summary>
    public string[] DiamondKeys() => [.. Diamonds.Select(static diamond => SavedKeys.DiamondCollected(diamond.diamondID))];

    /// <summary>They are read by whoever knows events.</summary>
    [JsonPropertyName("Events")] public JsonElement Unread { get; init; }

    public static DrivePlace Read(string map)
    {
        string path = $"Courses/{map}/place";
        try
        {
            return JsonSerializer.Deserialize<DrivePlace>(World.Current.Assets.Get<string>(path), CourseFile.Options)!;
        }
        catch (JsonException wrong)
        {
            throw new InvalidDataException($"assets/{path}.json, line {wrong.LineNumber + 1}: {wrong.Message}", wrong);
        }
    }
}
