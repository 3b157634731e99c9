using System.Reflection;
using System.Text;
using System.Text.Json;

namespace RooftopRedline.Engine;

/// <summary>
/// A part of a JSON file that people write: quests, courses, prices. It knows its line, so that whoever finds a fault can say where.
/// `Fill` writes members into the public fields of their names; a member that fits nowhere is a slip of the pen, and a fault.
/// </summary>
public sealed class DataNode
{
    static readonly JsonReaderOptions asPeopleWrite = new() { CommentHandling = JsonCommentHandling.Skip, AllowTrailingCommas = true };

    readonly Source source;
    readonly object? value;             // a text, a number, true or false, a list of nodes, or nodes by name
    readonly int start, end;            // its letters in the file

    DataNode(Source source, int line, int start, int end, object? value)
        => (this.source, Line, this.start, this.end, this.value) = (source, line, start, end, value);

    public int Line { get; }

    /// <summary>As it stands in the file.</summary>
    public string Json => Encoding.UTF8.GetString(source.Letters, start, end - start);

    /// <param name="file">How messages call it.</param>
    public static DataNode Read(string text, string file)
    {
        var source = new Source(file, Encoding.UTF8.GetBytes(text));
        var reader = new Utf8JsonReader(source.Letters, asPeopleWrite);
        try
        {
            reader.Read();
            var root = Read(ref reader, source);
            reader.Read();              // finds what stands behind it
            return root;
        }
        catch (JsonException slip)
        {
            throw new DataFault($"{file}, line {slip.LineNumber + 1}: this isn't JSON. {slip.Message}");
        }
    }

    static DataNode Read(ref Utf8JsonReader reader, Source source)
    {
        int start = (int)reader.TokenStartIndex, line = source.LineAt(start);
        object? value = reader.TokenType switch
        {
            JsonTokenType.String => reader.GetString(),
            JsonTokenType.Number => reader.GetDouble(),
            JsonTokenType.True => true,
            JsonTokenType.False => false,
            JsonTokenType.StartArray => ReadList(ref reader, source),
            JsonTokenType.StartObject => ReadMembers(ref reader, source),
            _ => null,
        };
        return new(source, line, start, (int)reader.BytesConsumed, value);
    }

    static List<DataNode> ReadList(ref Utf8JsonReader reader, Source source)
    {
        var items = new List<DataNode>();
        while (reader.Read() && reader.TokenType != JsonTokenType.EndArray) items.Add(Read(ref reader, source));
        return items;
    }

    static OrderedDictionary<string, DataNode> ReadMembers(ref Utf8JsonReader reader, Source source)
    {
        var members = new OrderedDictionary<string, DataNode>();
        while (reader.Read() && reader.TokenType != JsonTokenType.EndObject)
        {
            string name = reader.GetString()!;
            reader.Read();
            var member = Read(ref reader, source);
            if (!members.TryAdd(name, member)) throw member.Fault($"{name} stands here twice.");
        }
        return members;
    }

    // ---- looking inside ----------------------------------------------------------------------------------------------

    public bool IsNothing => value == null;

    public IReadOnlyList<DataNode> Items => value as List<DataNode> ?? throw Fault("a list is expected here.");

    public IReadOnlyDictionary<string, DataNode> Members
        => value as OrderedDictionary<string, DataNode> ?? throw Fault("members in braces are expected here.");

    /// <summary>Nothing if it has no such member.</summary>
    public DataNode? this[string member] => Members.GetValueOrDefault(member) is { IsNothing: false } found ? found : null;

    /// <summary>The same for a member that has to be there.</summary>
    public DataNode Get(string member) => this[member] ?? throw Fault($"{member} is missing.");

    public string Text => value as string ?? throw Fault("a text is expected here.");

    public T As<T>() => (T)As(typeof(T));

    /// <summary>Names of enumerations, vectors as lists of numbers, lists as arrays, members in braces as a new object with public fields.</summary>
    public object As(Type type)
    {
        type = Nullable.GetUnderlyingType(type) ?? type;
        if (type == typeof(string)) return Text;
        if (type == typeof(bool)) return value as bool? ?? throw Fault("true or false is expected here.");
        if (type == typeof(float)) return (float)Number;
        if (type == typeof(int)) return Number % 1 == 0 ? (int)Number : throw Fault("a whole number is expected here.");
        if (type.IsEnum) return Enum.TryParse(type, Text, out object? named) ? named : throw Fault($"there is no {type.Name} called {Text}.");
        if (type == typeof(Vector3)) return new Vector3(Numbers(3));
        if (type == typeof(Quaternion)) return new Quaternion(new Vector3(Numbers(4)[..3]), Numbers(4)[3]);
        if (type.IsArray) return ToArray(type.GetElementType()!);
        object made = Activator.CreateInstance(type)!;
        Fill(made);
        return made;
    }

    /// <param name="takes">Whoever reads may deal with some members in another way, and says so by true.</param>
    public void Fill(object target, Func<string, DataNode, bool>? takes = null)
    {
        foreach (var (name, member) in Members)
            if (!member.IsNothing && takes?.Invoke(name, member) != true) member.WriteInto(target, name, member.As);
    }

    /// <summary>Gives a public field what somebody makes of this.</summary>
    public void WriteInto(object target, string name, Func<Type, object> read)
    {
        var field = target.GetType().GetField(name, BindingFlags.Public | BindingFlags.Instance)
            ?? throw Fault($"{target.GetType().Name} has no {name}.");
        field.SetValue(target, read(field.FieldType));
    }

    public DataFault Fault(string what) => new($"{source.File}, line {Line}: {what}");

    double Number => value as double? ?? throw Fault("a number is expected here.");

    float[] Numbers(int count)
        => Items.Count == count ? [.. Items.Select(static item => (float)item.Number)] : throw Fault($"{count} numbers are expected here.");

    Array ToArray(Type kind)
    {
        var array = Array.CreateInstance(kind, Items.Count);
        for (int i = 0; i < array.Length; i++) array.SetValue(Items[i].As(kind), i);
        return array;
    }

    /// <summary>Lines are asked for from the beginning to the end.</summary>
    sealed record Source(string File, byte[] Letters)
    {
        int seen, line = 1;

        public int LineAt(int place)
        {
            line += Letters.AsSpan(seen, place - seen).Count((byte)'\n');
            seen = place;
            return line;
        }
    }
}
