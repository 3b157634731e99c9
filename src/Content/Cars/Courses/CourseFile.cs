using System.Text;
using System.Text.Json;
using System.Text.Json.Serialization;

namespace RooftopRedline.Content;

/// <summary>Reads lists that people write. What is wrong is told with its file and line, and the rest still counts.</summary>
static class CourseFile
{
    internal static readonly JsonSerializerOptions Options = new()
    {
        UnmappedMemberHandling = JsonUnmappedMemberHandling.Disallow,       // a slip of the pen, else it would go unseen
        Converters = { new JsonStringEnumConverter(), new VectorReader() },
    };

    static readonly JsonReaderOptions forgiving = new() { CommentHandling = JsonCommentHandling.Skip, AllowTrailingCommas = true };

    /// <summary>The entries of one list at the top of the file, each with the line on which it begins.</summary>
    public static List<(T Entry, int Line)> Read<T>(string text, string file, string list, Action<string> complain) where T : class
    {
        var entries = new List<(T, int)>();
        byte[] bytes = Encoding.UTF8.GetBytes(text);
        var reader = new Utf8JsonReader(bytes, forgiving);
        var (line, counted) = (1, 0);
        try
        {
            while (reader.Read() && !(reader is { TokenType: JsonTokenType.PropertyName, CurrentDepth: 1 } && reader.ValueTextEquals(list))) { }
            if (!reader.Read() || reader.TokenType != JsonTokenType.StartArray) throw new JsonException($"There is no list named {list}.");
            while (reader.Read() && reader.TokenType != JsonTokenType.EndArray)
            {
                int start = (int)reader.TokenStartIndex;
                line += bytes.AsSpan(counted, start - counted).Count((byte)'\n');
                counted = start;
                var whole = reader;
                whole.Skip();
                try
                {
                    entries.Add((JsonSerializer.Deserialize<T>(bytes.AsSpan(start, (int)whole.BytesConsumed - start), Options)!, line));
                }
                catch (JsonException broken)
                {
                    complain($"{file}, line {line + (broken.LineNumber ?? 0)}: {Words(broken)}");
                }
                reader = whole;
            }
        }
        catch (JsonException broken)
        {
            complain($"{file}, line {(broken.LineNumber ?? 0) + 1}: {Words(broken)}");
        }
        return entries;
    }

    /// <summary>Without the counting in bytes that the library adds.</summary>
    static string Words(JsonException broken)
    {
        int tail = broken.Message.IndexOf(" Path: ", StringComparison.Ordinal);
        if (tail < 0) tail = broken.Message.IndexOf(" LineNumber: ", StringComparison.Ordinal);
        string words = tail < 0 ? broken.Message : broken.Message[..tail];
        return broken.Path is { Length: > 2 } path ? $"{path[2..]}: {words}" : words;
    }
}
