using System.Text.Json;

namespace RooftopRedline.Content;

/// <summary>Everybody who speaks in the story: a portrait, a murmur with its pitch, and where one meets him.</summary>
static class Speakers
{
    /// <param name="Stands">Places in the city, each x, y, z and the way he looks, in degrees.</param>
    /// <param name="Visits">Such places at which he is only met while that quest runs.</param>
    public sealed record Speaker(string? Model, string Picture, int Moods, string Voice, float Pitch, float[][]? Stands, Dictionary<string, float[][]>? Visits);

    static readonly JsonSerializerOptions names = new(JsonSerializerDefaults.Web);
    static readonly PerWorld<Dictionary<string, Speaker>> list = new(static ()
        => JsonSerializer.Deserialize<Dictionary<string, Speaker>>(World.Current.Assets.Get<string>("People/speakers"), names)!);

    public static Dictionary<string, Speaker> All => list.Value;

    public static Speaker? Find(string name) => list.Value.GetValueOrDefault(name);
}
