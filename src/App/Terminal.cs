namespace RooftopRedline.App;

/// <summary>Prints what the game tells. A call that fails in every frame is told once, or nobody would find anything else.</summary>
sealed class Terminal
{
    readonly HashSet<string> failures = [];

    public void Write(LogLine line)
    {
        if (line.Failure != null && !failures.Add(line.Text)) return;
        (line.Level == LogLevel.Error ? Console.Error : Console.Out).WriteLine(line);
    }
}
