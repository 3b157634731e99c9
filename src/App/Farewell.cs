using System.Runtime.InteropServices;

namespace RooftopRedline.App;

/// <summary>Ctrl-C, a logout or a shutdown ends the game like a click on the window's cross: everything is saved.</summary>
sealed class Farewell : IDisposable
{
    const int Patience = 5000;                      // milliseconds; longer no system waits

    readonly ManualResetEventSlim isOver = new();
    readonly PosixSignalRegistration[] signals;
    volatile bool isWanted;

    public Farewell()
        => signals = [.. new[] { PosixSignal.SIGINT, PosixSignal.SIGTERM, PosixSignal.SIGHUP }.Select(kind => PosixSignalRegistration.Create(kind, Hear))];

    public bool IsWanted => isWanted;

    /// <summary>Who asks a second time doesn't want to wait.</summary>
    void Hear(PosixSignalContext signal)
    {
        if (isWanted) return;
        signal.Cancel = isWanted = true;
        if (OperatingSystem.IsWindows()) isOver.Wait(Patience);         // there the process ends with this call
    }

    public void Dispose()
    {
        isOver.Set();
        foreach (var signal in signals) signal.Dispose();
    }
}
