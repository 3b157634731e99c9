using System.Text.Json;

namespace RooftopRedline.Content;

/// <summary>Everybody who speaks in the story: a portrait, and a murmur with its pitch.</summary>
static class Speakers
{
    public sealed record Speaker(string? Model, string Picture, int Moods, string Voice, float Pitch);

    static readonly JsonSerializerOptions names = new(JsonSerializerDefaults.Web);
    static readonly PerWorld<Dictionary<string, Speaker>> list = new(static ()
        => JsonSerializer.Deserialize<Dictionary<string, Speaker>>(World.Current.Assets.Get<string>("People/speakers"), names)!);

    public static Speaker? Find(string name) => list.Value.GetValueOrDefault(name);
}
