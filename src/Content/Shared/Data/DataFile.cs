/*
 * Turns a .json asset into an object of the type that the caller names. Read fetches the text from
 * the current world's assets and deserialises it with one shared set of options. Those let a
 * colour be written by its palette name, which PaletteColourReader looks up in PaletteColours. A
 * JsonException, be it from the parser or from that reader, leaves as an InvalidDataException with
 * path and line.
 */
using System.Text.Json;
using System.Text.Json.Serialization;

namespace RooftopRedline.Content;

/// <summary>Reads what people have written into a .json file of the assets, and names the line that is wrong.</summary>
public static class DataFile
{
    static readonly JsonSerializerOptions options = new()
    {
        PropertyNameCaseInsensitive = true, IncludeFields = true, ReadCommentHandling = JsonCommentHandling.Skip,
        Converters = { new PaletteColourReader(), new JsonStringEnumConverter() },
    };

    public static T Read<T>(string path)
    {
        try
        {
            return JsonSerializer.Deserialize<T>(World.Current.Assets.Get<string>(path), options)!;
        }
        catch (JsonException wrong)
        {
            throw new InvalidDataException($"{path}.json, line {wrong.LineNumber + 1}: {wrong.Message}", wrong);
        }
    }

    /// <summary>"mint", or ["glass_dark", 0.35] for one that can be seen through.</summary>
    sealed class PaletteColourReader : JsonConverter<Colour>
    {
        public override Colour Read(ref Utf8JsonReader reader, Type type, JsonSerializerOptions options)
        {
            if (reader.TokenType == JsonTokenType.String) return Named(reader.GetString()!);
            if (reader.TokenType != JsonTokenType.StartArray || !reader.Read())
                throw new JsonException("A colour is a name, or a name and an opacity.");
            var colour = Named(reader.GetString()!);
            reader.Read();
            colour = colour with { A = reader.GetSingle() };
            // Steps from the number onto the closing bracket, because the serializer demands that
            // a converter ends on the last token of its value.
            reader.Read();
            return colour;
        }

        static Colour Named(string name) => PaletteColours.Find(name) ?? throw new JsonException($"The palette has no colour {name}.");

        public override void Write(Utf8JsonWriter writer, Colour value, JsonSerializerOptions options) => throw new NotSupportedException();
    }
}
