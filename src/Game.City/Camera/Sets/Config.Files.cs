using System.Text.Json;

namespace Game.Character;

// A file holds sets by name, each with its parameters by key, and the seconds that each set takes to come.
public abstract partial class Config
{
    const string TransitionsMember = "Transitions";

    /// <summary>Changes and adds what the file names. Without one, the game's own text of that name counts.</summary>
    public void Deserialize(string path)
    {
        string? text = File.Exists(path) ? File.ReadAllText(path) : World.Assets.Find<string>(ResourceDirRel + GetType().Name);
        if (string.IsNullOrEmpty(text)) return;
        try
        {
            if (VantorSerializier.JSONDeserialize<Dictionary<string, object?>>(text) is not { } members) return;
            foreach (var (name, member) in members) Take(name, member);
        }
        catch (Exception failure) when (failure is JsonException or ArgumentException or FormatException or InvalidCastException)
        {
            World.Log.Error($"The numbers of {GetType().Name} can't be read: {failure.Message}", Object);    // the rest keeps its usual values
        }
    }

    void Take(string name, object? member)
    {
        if (name == TransitionsMember && member is Dictionary<string, float> times)
        {
            foreach (var (set, seconds) in times) Transitions[set] = seconds;
        }
        else if (member is Dictionary<string, object?> values)
        {
            if (!Params.TryGetValue(name, out var set)) Params.Add(name, set = []);
            foreach (var (key, value) in values)
            {
                var data = (List<object?>)value!;
                var param = Make(Enum.Parse<ConfigValue>((string)data[0]!));
                param.Deserialize(data);
                set[key] = param;
            }
        }
    }

    public void Serialize(string path)
    {
        var members = new Dictionary<string, object?>();
        foreach (var (name, values) in Params)
            members.Add(name, values.ToDictionary(static pair => pair.Key, static object? (pair) => pair.Value.Serialize()));
        if (Params.Count > 1) members.Add(TransitionsMember, Transitions);
        File.WriteAllText(path, VantorSerializier.JSONSerialize(members));
    }
}
