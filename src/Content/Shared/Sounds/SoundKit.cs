using System.Text.Json;

namespace RooftopRedline.Content;

/// <summary>The sounds by their names without a number, each as loud as the mix wants it.</summary>
public static class SoundKit
{
    /// <param name="Loudness">Of the file as it is played at full volume, in LUFS.</param>
    sealed record Entry(int Variations, bool Loop, float Loudness);

    static readonly JsonSerializerOptions names = new(JsonSerializerDefaults.Web);
    static readonly PerWorld<Dictionary<string, Entry>> list = new(static () => Read<Entry>("Sounds/sounds"));

    /// <summary>How loud each should arrive at somebody who stands beside it, in LUFS.</summary>
    static readonly PerWorld<Dictionary<string, float>> mix = new(static () => Read<float>("Sounds/mix"));

    /// <summary>Those that are played one after the other; of all others any will do.</summary>
    static readonly string[] melodies = ["drift_tick", "murmur", "organ_note"];

    /// <summary>From the smallest to the largest feast.</summary>
    static readonly string[] fanfares = ["reward_open", "achievement", "level_up", "quest_done", "mission_won", "chapter_done"];

    static Dictionary<string, T> Read<T>(string file) => JsonSerializer.Deserialize<Dictionary<string, T>>(World.Current.Assets.Get<string>(file), names)!;

    /// <summary>Puts a sound that was just read into its place: nobody who plays it has to know how loud it is, or how many there are of it.</summary>
    public static void Place(Sound sound)
    {
        var (folder, name) = (Path.GetDirectoryName(sound.Name), Path.GetFileName(sound.Name));
        string kind = list.Value.ContainsKey(name) ? name : UpToLastWord(name);
        if (!list.Value.TryGetValue(kind, out var entry)) return;
        sound.Level = MathF.Pow(10, (PlaceOf(kind) - entry.Loudness) / 20);
        sound.Feast = 1 + Array.IndexOf(fanfares, kind);
        if (entry.Loop || melodies.Any(melody => kind.StartsWith(melody, StringComparison.Ordinal)) || folder == "Music") return;
        if (entry.Variations > 1 && name.EndsWith("_1", StringComparison.Ordinal)) sound.Variations = new(() => All(kind));
        sound.Wavers = entry.Variations > 1 || folder == "Weapons";
    }

    /// <summary>Its own, that of its family (`step` for `step_sand`), or that of all with the same last word (`_reload`).</summary>
    internal static float PlaceOf(string kind)
    {
        for (string family = kind; family != ""; family = UpToLastWord(family))
            if (mix.Value.TryGetValue(family, out float place)) return place;
        return mix.Value[kind[kind.LastIndexOf('_')..]];
    }

    static string UpToLastWord(string name) => name[..Math.Max(0, name.LastIndexOf('_'))];

    /// <summary>For whoever plays them in an order of his own.</summary>
    public static Sound[] All(string name)
    {
        int variations = list.Value[name].Variations;
        return variations == 1 ? [One(name)] : [.. Enumerable.Range(1, variations).Select(number => One($"{name}_{number}"))];
    }

    /// <summary>The first one stands for all that sound like it.</summary>
    public static Sound Any(string name) => One(list.Value[name].Variations == 1 ? name : name + "_1");

    static Sound One(string name) => World.Current.Assets.Find<Sound>("Sounds/" + name) ?? World.Current.Assets.Get<Sound>("Music/" + name);
}
