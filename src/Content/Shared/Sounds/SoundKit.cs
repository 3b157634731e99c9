using System.Text.Json;

namespace RooftopRedline.Content;

/// <summary>The sounds by their names without a number, as loud as the mix wants them.</summary>
public static class SoundKit
{
    sealed record Entry(int Variations, bool Loop, float Volume);

    static readonly JsonSerializerOptions names = new(JsonSerializerDefaults.Web);
    static readonly PerWorld<Dictionary<string, Entry>> list = new(static ()
        => JsonSerializer.Deserialize<Dictionary<string, Entry>>(World.Current.Assets.Get<string>("Sounds/sounds"), names)!);

    /// <summary>Its place in the mix, from 0 to 1.</summary>
    public static float VolumeOf(string name) => list.Value[name].Volume;

    /// <summary>One after the other for what happens often, so that it never sounds like a machine.</summary>
    public static Sound[] All(string name)
    {
        int variations = list.Value[name].Variations;
        return variations == 1 ? [One(name)] : [.. Enumerable.Range(1, variations).Select(number => One($"{name}_{number}"))];
    }

    static Sound One(string name) => World.Current.Assets.Find<Sound>("Sounds/" + name) ?? World.Current.Assets.Get<Sound>("Music/" + name);
}
