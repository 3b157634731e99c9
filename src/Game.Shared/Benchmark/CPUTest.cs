using System.Diagnostics;
using System.Text.RegularExpressions;

namespace Game.GlobalComponent;

/// <summary>How fast the processor cleans a text, by the clock on the wall.</summary>
public sealed partial class CPUTest : PerformanceTest
{
    public int count = 100;                 // size of a batch
    public string Text = "";

    const float point = 0.27f;              // rounds for each
    const double MaxLeadTime = 50;          // milliseconds of a batch that scores 0

    double sumOfTimes;
    int batches;
    float timer;
    bool isInit;

    public override void Init() => (sumOfTimes, batches, timer, isInit) = (0, 0, DetectingTime, true);

    protected override void Step()
    {
        if (!isInit || IsEnd) return;
        long start = Stopwatch.GetTimestamp();
        for (int round = (int)(count * point); round > 0; round--) Work();
        sumOfTimes += Stopwatch.GetElapsedTime(start).TotalMilliseconds;
        batches++;
        timer -= Clock.StepLength;
        if (timer > 0) return;
        isInit = false;
        EndTesting();
    }

    void Work()
    {
        _ = LineEnds().Replace(Text, "").Length;
        _ = Variants.variantsCopy();
    }

    public override void EndTesting()
    {
        Result = ScoreOf(sumOfTimes / batches);
        World.Log.Message($"{Result}", Object);
        CallEndTestingEvent(Result, this);
    }

    /// <summary>Of the mean time of a batch, in milliseconds.</summary>
    public static float ScoreOf(double meanTime) => (float)(100 - 100 * meanTime / MaxLeadTime);

    [GeneratedRegex(">.*\n|\n")]
    private static partial Regex LineEnds();
}
