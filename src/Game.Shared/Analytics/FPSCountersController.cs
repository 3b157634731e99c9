namespace Common.Analytics;

/// <summary>Measures for a while how many pictures a second there are, and how much slower the slow ones.</summary>
public sealed class FPSCountersController
{
    const float TimeThresholdToStopCountFPS = 40;       // seconds
    const float UpperScale = 1.4f, LowerScale = 0.6f;   // around the mean lies what is normal

    public readonly FPSCounter NormalFPS = new(), SpikeFPS = new();

    int frameCount;
    float movingAverageSec, upperBound;

    /// <summary>Runs after each picture.</summary>
    public IEnumerator<Wait> StartCount(Clock clock, Action callback)
    {
        for (double end = clock.SceneTime + TimeThresholdToStopCountFPS; clock.SceneTime <= end; AddFrame(clock.RealFrameTime))
            yield return Wait.EndOfFrame;
        callback();
    }

    public void AddFrame(float deltaTime)
    {
        frameCount++;
        movingAverageSec += (deltaTime - movingAverageSec) / frameCount;
        upperBound = movingAverageSec * UpperScale;
        if (deltaTime > upperBound) SpikeFPS.Count(deltaTime);
        else if (deltaTime >= movingAverageSec * LowerScale) NormalFPS.Count(deltaTime);
    }

    /// <summary>By how many percent a slow picture takes longer than the longest normal one.</summary>
    public int GetPercentageFPSAtUpperBound() => upperBound > 0 ? (int)(SpikeFPS.AverageOfSeconds * 100 / upperBound) - 100 : -100;
}
