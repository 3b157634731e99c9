namespace Common.Analytics;

/// <summary>Pictures of one kind, and how long they took.</summary>
public sealed class FPSCounter
{
    public int HitsCount { get; private set; }
    public float SecodsCount { get; private set; }

    /// <summary>Seconds for a picture; 0 without any.</summary>
    public float AverageOfSeconds => HitsCount > 0 ? SecodsCount / HitsCount : 0;

    public int FPS => HitsCount > 0 ? (int)(1 / AverageOfSeconds) : 0;

    public void Count(float sec)
    {
        HitsCount++;
        SecodsCount += sec;
    }
}
