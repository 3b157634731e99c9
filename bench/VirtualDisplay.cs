using System.Diagnostics;

namespace RooftopRedline.Bench;

/// <summary>Pictures can only be measured on a display. Without one the program starts itself again on a virtual one.</summary>
static class VirtualDisplay
{
    public static bool IsWanted => OperatingSystem.IsLinux() && string.IsNullOrEmpty(Environment.GetEnvironmentVariable("DISPLAY"));

    public static int RunAgain(string[] words)
    {
        using var display = Process.Start(new ProcessStartInfo("Xvfb",
            "-displayfd 1 -screen 0 1920x1080x24 -nolisten tcp -noreset") { RedirectStandardOutput = true, RedirectStandardError = true })!;
        try
        {
            var self = new ProcessStartInfo(Environment.ProcessPath!, words);
            self.Environment["DISPLAY"] = ":" + display.StandardOutput.ReadLine();
            using var again = Process.Start(self)!;
            again.WaitForExit();
            return again.ExitCode;
        }
        finally
        {
            display.Kill();
        }
    }
}
