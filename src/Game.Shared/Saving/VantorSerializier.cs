using System.Text.Json;

namespace Game.GlobalComponent;

/// <summary>Values as text that names their types, and back.</summary>
public static class VantorSerializier
{
    static readonly Type[] Common =
    [
        typeof(Dictionary<string, bool>),
        typeof(Dictionary<int, int>),
        typeof(Dictionary<string, object>),
        typeof(Dictionary<string, float>),
        typeof(List<object>),
    ];

    static readonly PerWorld<TypedText> text = new(static () => new(Common));

    /// <summary>
    /// What may be built from saved text beside plain values and maps. A game that saves records of its own says so when the world opens.
    /// </summary>
    public static void Know(params ReadOnlySpan<Type> records) => text.Value = new([.. Common, .. records]);

    public static string JSONSerialize(object? value) => text.Value.Write(value);

    /// <summary>Throws a `JsonException` for text that is no JSON; what doesn't fit gives the default.</summary>
    public static T? JSONDeserialize<T>(string json) => text.Value.Read<T>(json);

    internal static bool TryRead(string json, out object? value)
    {
        value = null;
        if (json.Length == 0) return false;
        try
        {
            value = text.Value.Read<object>(json);
            return true;
        }
        catch (JsonException)
        {
            return false;
        }
    }
}
