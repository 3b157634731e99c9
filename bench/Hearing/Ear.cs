namespace RooftopRedline.Bench;

/// <summary>Hears a session as a player would, and writes down how loud each thing was and should have been.</summary>
sealed class Ear
{
    const double Near = 3;                  // dB that may be off

    readonly Loudness meter = new();
    readonly Dictionary<string, float> heard = [];          // how far each was turned up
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
        foreach (var playing in world.Audio.Playing)
        {
            // Below zero nothing is heard, and the figure is kept.
            playing.Volume = playing.Kind.Name.Contains(Only, StringComparison.Ordinal) ? MathF.Abs(playing.Volume) : -MathF.Abs(playing.Volume);
            float volume = world.Audio.Hear(playing, world.Graphics.MainCamera?.Transform).Volume;
            if (volume > heard.GetValueOrDefault(playing.Sound.Name)) heard[playing.Sound.Name] = volume;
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
        Lines.Add($"{what,-34} quietest second {meter.Quietest:0}, mean {meter.Mean:0}, peak {meter.Peak:0.00}");
        Lines.AddRange(mutes.Report());
        mutes = null;
    }

    void Begin()
    {
        meter.Begin();
        heard.Clear();
    }

    /// <summary>What is off tells also who was to blame.</summary>
    void Note(string what, double level, float should)
    {
        bool isOff = Math.Abs(level - should) > Near + 0.5;
        Lines.Add($"{what,-34} {level,4:0} {should,6:0}{(isOff ? $"   {level - should:+0;-0}   {string.Join(", ", Loudest().Take(4))}" : "")}");
    }

    IEnumerable<string> Loudest() => from sound in heard orderby sound.Value descending where sound.Value > 0 select $"{Path.GetFileName(sound.Key)} {sound.Value:0.00}";
}
