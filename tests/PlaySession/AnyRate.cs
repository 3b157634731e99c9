namespace RooftopRedline.Testing;

/// <summary>What a scene comes to: how long something lasts, how far somebody gets.</summary>
public readonly record struct Measured(string What, float Much);

/// <summary>Plays the same scenes as slow computers and fast displays do. A player has to notice nothing of that.</summary>
public static class AnyRate
{
    const int Usual = 60;
    const float Alike = 0.05f;

    /// <summary>What isn't as at 60 pictures a second, a line each.</summary>
    /// <param name="scenes">Each opens its own world, with that many pictures a second.</param>
    public static string Differences(params ReadOnlySpan<Func<int, Measured[]>> scenes)
    {
        var lines = new List<string>();
        foreach (var scene in scenes)
        {
            var usual = scene(Usual);
            foreach (int rate in (int[])[30, 144, 240])
                foreach (var (now, before) in scene(rate).Zip(usual))
                    if (!(MathF.Abs(now.Much - before.Much) <= MathF.Abs(before.Much) * Alike))
                        lines.Add($"{scene.Method.Name}, {now.What}: {before.Much:0.###} at {Usual}, {now.Much:0.###} at {rate}");
        }
        return string.Join('\n', lines);
    }

    /// <summary>Real seconds.</summary>
    public static float TimeUntil(this PlaySession play, Func<bool> condition)
    {
        double began = play.Clock.RealTime;
        play.AdvanceUntil(condition, atMost: 30);
        return (float)(play.Clock.RealTime - began);
    }
}
