using System.Text.Json;

namespace RooftopRedline.Bench;

/// <summary>Hears a session as a player would, and writes down how loud each thing was and should have been.</summary>
sealed class Ear
{
    const double Near = 3;                  // dB that may be off

    readonly Loudness meter = new();
    readonly Dictionary<string, float> heard = [];          // the squares of how far each was turned up, in all pictures
    int pictures;
    Mutes? mutes;

    public readonly List<string> Lines = [];

    /// <summary>If set, a part of the names of those that are heard. All others only wait.</summary>
    public string Only = "";

    /// <summary>Whatever this thread opens from now on.</summary>
    public void Listen() => PlaySession.Ears = mix =>
    {
        meter.Add(mix);
        mutes?.Look(World.Current);
        var world = World.Current;
        pictures++;
        foreach (var playing in world.Audio.Playing)
        {
            // Below zero nothing is heard, and the figure is kept.
            playing.Volume = playing.Kind.Name.Contains(Only, StringComparison.Ordinal) ? MathF.Abs(playing.Volume) : -MathF.Abs(playing.Volume);
            float volume = world.Audio.Hear(playing, world.Graphics.MainCamera?.Transform).Volume;
            if (volume > 0) heard[playing.Kind.Name] = heard.GetValueOrDefault(playing.Kind.Name) + volume * volume;
        }
    };

    /// <summary>The loudest moment of something that happens.</summary>
    public void Hear(string what, float should, Action happens)
    {
        Begin();
        happens();
        Note(what, meter.Loudest, should);
    }

    /// <summary>The mean of something that goes on.</summary>
    public void HearAll(string what, float should, Action happens)
    {
        Begin();
        happens();
        Note(what + " *", meter.Mean, should);
    }

    /// <summary>A long way: is there always something to hear, never too much, and does all that moves nearby sound?</summary>
    public void HearLong(string what, Action happens)
    {
        mutes = new();
        Begin();
        happens();
        var (quietest, at) = meter.Quietest;
        Lines.Add($"{what,-34} quietest second {quietest:0} (after {at:0} s), mean {meter.Mean:0}, peak {meter.Peak:0.00}");
        Lines.AddRange(mutes.Report());
        mutes = null;
    }

    void Begin()
    {
        meter.Begin();
        heard.Clear();
        pictures = 0;
    }

    /// <summary>What is off tells also who was to blame.</summary>
    void Note(string what, double level, float should)
    {
        bool isOff = Math.Abs(level - should) > Near + 0.5;
        Lines.Add($"{what,-34} {level,4:0} {should,6:0}{(isOff ? $"   {level - should:+0;-0}   {string.Join(", ", Loudest().Take(4))}" : "")}");
    }

    IEnumerable<string> Loudest()
    {
        using var files = JsonDocument.Parse(World.Current.Assets.Get<string>("Sounds/sounds"));
        return [.. from sound in heard
            let name = Path.GetFileName(sound.Key)
            let entry = files.RootElement.TryGetProperty(name, out var one) || files.RootElement.TryGetProperty(name[..name.LastIndexOf('_')], out one) ? one : default
            where entry.ValueKind == JsonValueKind.Object
            let level = entry.GetProperty("loudness").GetSingle() + 10 * MathF.Log10(sound.Value / pictures)
            orderby level descending
            select $"{name} {level:0}"];
    }
}
