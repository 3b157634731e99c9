using System.Diagnostics;
using System.Runtime.InteropServices;

namespace RooftopRedline.App;

/// <summary>Keeps the display awake while the game runs: whoever watches a long ride presses no key.</summary>
sealed class DisplayWatch : IDisposable
{
    const uint UntilFurtherNotice = 0x80000000, NeedsDisplay = 2;

    readonly Process? guard;

    public DisplayWatch()
    {
        if (OperatingSystem.IsWindows()) SetThreadExecutionState(UntilFurtherNotice | NeedsDisplay);
        else if (OperatingSystem.IsMacOS()) guard = Start("caffeinate", "-d", "-w", $"{Environment.ProcessId}");
        else guard = Start("systemd-inhibit", "--what=idle", "--who=Rooftop Redline", "--why=A game is running", "tail",
            $"--pid={Environment.ProcessId}", "-f", "/dev/null");
    }

    public void Dispose()
    {
        if (OperatingSystem.IsWindows()) SetThreadExecutionState(UntilFurtherNotice);
        if (guard is { HasExited: false }) guard.Kill(entireProcessTree: true);
        guard?.Dispose();
    }

    /// <summary>A system without this tool lets its display sleep; nobody has to hear of it.</summary>
    static Process? Start(string tool, params string[] arguments)
    {
        try
        {
            return Process.Start(new ProcessStartInfo(tool, arguments) { RedirectStandardError = true, RedirectStandardOutput = true });
        }
        catch (System.ComponentModel.Win32Exception)
        {
            return null;
        }
    }

    [DllImport("kernel32.dll")]
    static extern uint SetThreadExecutionState(uint state);
}
