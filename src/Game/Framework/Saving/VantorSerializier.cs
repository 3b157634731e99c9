using System.Text.Json;

namespace Game.GlobalComponent;

/// <summary>Values as text that names their types, and back.</summary>
public static class VantorSerializier
{
    /// <summary>What may be built from saved text. Whoever saves a record, an enumeration or a map of his own lists it here.</summary>
    static readonly TypedText text = new(
        typeof(SuicideAchievment.DethType),
        typeof(Achievement.SaveLoadAchievmentStruct),
        typeof(VehicleList),
        typeof(Loadout),
        typeof(Dictionary<string, bool>),
        typeof(Dictionary<int, int>),
        typeof(Dictionary<string, object>),
        typeof(Dictionary<string, float>),
        typeof(List<object>));

    public static string JSONSerialize(object? value) => text.Write(value);

    /// <summary>Throws a `JsonException` for text that is no JSON; what doesn't fit gives the default.</summary>
    public static T? JSONDeserialize<T>(string json) => text.Read<T>(json);

    internal static bool TryRead(string json, out object? value)
    {
        value = null;
        if (json.Length == 0) return false;
        try
        {
            value = text.Read<object>(json);
            return true;
        }
        catch (JsonException)
        {
            return false;
        }
    }
}
