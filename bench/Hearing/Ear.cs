namespace RooftopRedline.Bench;

/// <summary>Hears a session as a player would, and writes down how loud each thing was and should have been.</summary>
sealed class Ear
{
    const double Near = 3;                  // dB that may be off

    readonly Loudness meter = new();
    Mutes? mutes;

    public readonly List<string> Lines = [];

    /// <summary>Whatever this thread opens from now on.</summary>
    public void Listen() => PlaySession.Ears = mix =>
    {
        meter.Add(mix);
        mutes?.Look(World.Current);
    };

    /// <summary>The loudest moment of something that happens.</summary>
    public void Hear(string what, float should, Action happens)
    {
        meter.Begin();
        happens();
        Note(what, meter.Loudest, should);
    }

    /// <summary>The mean of something that goes on.</summary>
    public void HearAll(string what, float should, Action happens)
    {
        meter.Begin();
        happens();
        Note(what + " *", meter.Mean, should);
    }

    /// <summary>A long way: is there always something to hear, never too much, and does all that moves nearby sound?</summary>
    public void HearLong(string what, Action happens)
    {
        mutes = new();
        meter.Begin();
        happens();
        Lines.Add($"{what,-34} quietest second {meter.Quietest:0}, mean {meter.Mean:0}, peak {meter.Peak:0.00}");
        Lines.AddRange(mutes.Report());
        mutes = null;
    }

    void Note(string what, double level, float should)
        => Lines.Add($"{what,-34} {level,4:0} {should,6:0}{(Math.Abs(level - should) > Near + 0.5 ? $"   {level - should:+0;-0}" : "")}");
}
