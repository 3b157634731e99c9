using System.Text;
using System.Text.Json;

namespace RooftopRedline.Engine;

/// <summary>
/// Reads a saved game, one value a line. A fault costs the values of its own line, whatever has happened to the file: a bad byte, a missing
/// end, an editor's marks and comments.
/// </summary>
static class SavedText
{
    static readonly JsonReaderOptions patient = new() { AllowTrailingCommas = true, CommentHandling = JsonCommentHandling.Skip };

    /// <param name="fault">Says what is wrong, if some of it couldn't be read.</param>
    public static OrderedDictionary<string, StoredValue> Read(byte[] content, out string? fault)
    {
        var values = new OrderedDictionary<string, StoredValue>();
        var text = Plain(content);
        fault = Add(text, values);
        if (fault == null) return values;
        foreach (var part in text.Split((byte)'\n'))
        {
            var line = text[part].Trim(" \t\r\0"u8);
            if (line.StartsWith("{"u8)) line = line[1..];
            if (line.Length > 1) Add([(byte)'{', .. line, (byte)'}'], values);
        }
        return values;
    }

    /// <summary>
    /// Two lines have one name: a digit of one of them is wrong. Lists stand in their order, so it is the one that doesn't follow the number before.
    /// </summary>
    static bool IsMeant(string key, OrderedDictionary<string, StoredValue> values)
    {
        string name = key.TrimEnd([.. "0123456789"]);
        if (!int.TryParse(key.AsSpan(name.Length), out int number) || number == 0) return false;
        string before = $"{name}{number - 1}";
        int first = values.IndexOf(key);
        return values.GetAt(values.Count - 1).Key == before || first == 0 || values.GetAt(first - 1).Key != before;
    }

    /// <summary>Some editors put a mark before the text, and some write two bytes a letter.</summary>
    static ReadOnlySpan<byte> Plain(byte[] content) => content switch
    {
        [0xEF, 0xBB, 0xBF, ..] => content.AsSpan(3),
        [0xFF, 0xFE, ..] => Encoding.Convert(Encoding.Unicode, Encoding.UTF8, content, 2, content.Length - 2),
        [0xFE, 0xFF, ..] => Encoding.Convert(Encoding.BigEndianUnicode, Encoding.UTF8, content, 2, content.Length - 2),
        _ => content,
    };

    /// <summary>Adds what stands before the first fault, and gives that.</summary>
    static string? Add(ReadOnlySpan<byte> text, OrderedDictionary<string, StoredValue> values)
    {
        var reader = new Utf8JsonReader(text, patient);
        try
        {
            reader.Read();
            while (reader.Read() && reader.TokenType == JsonTokenType.PropertyName)
            {
                string key = reader.GetString()!;
                reader.Read();
                var value = StoredValue.Read(ref reader);
                if (!values.ContainsKey(key) || IsMeant(key, values)) values[key] = value;
            }
            return reader.TokenType == JsonTokenType.EndObject && !reader.Read() ? null : "It ends too early.";
        }
        catch (Exception failure) when (failure is JsonException or InvalidOperationException)
        {
            return failure.Message;
        }
    }
}
