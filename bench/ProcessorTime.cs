using System.Runtime.InteropServices;

namespace RooftopRedline.Bench;

/// <summary>What a picture costs the processor: steadier than seconds, since other programs want the cores, too.</summary>
readonly record struct ProcessorTime(double All, double Thread)
{
    /// <summary>Milliseconds of all cores and of this thread, so far. Only this system tells those of a thread.</summary>
    static ProcessorTime Now
    {
        get
        {
            double all = Environment.CpuUsage.TotalTime.TotalMilliseconds;
            const int ownThread = 3;
            return !OperatingSystem.IsLinux() || clock_gettime(ownThread, out var time) != 0 ? new(all, double.NaN)
                : new(all, time.Seconds * 1e3 + time.Nanoseconds / 1e6);
        }
    }

    /// <summary>For one time, in the best of some rounds: others disturb it also by taking caches and turns.</summary>
    public static ProcessorTime Of(Action action, int times = 10, int rounds = 15)
    {
        Measure.WarmUp(action);
        var best = new ProcessorTime(double.MaxValue, double.MaxValue);
        for (int round = 0; round < rounds; round++)
        {
            var start = Now;
            for (int i = 0; i < times; i++) action();
            var end = Now;
            best = new(Math.Min(best.All, (end.All - start.All) / times), Math.Min(best.Thread, (end.Thread - start.Thread) / times));
        }
        return best;
    }

    [DllImport("libc")]
    static extern int clock_gettime(int clock, out Moment time);

    readonly record struct Moment(nint Seconds, nint Nanoseconds);
}
