namespace RooftopRedline.App;

/// <summary>
/// Two games that save into one folder would overwrite each other's progress, so only one may. Another one can ask it to save and to close.
/// </summary>
sealed class Seat(string folder) : IDisposable
{
    const int TakenOnLinux = 11, TakenOnMac = 35, TakenOnWindows = unchecked((int)0x80070020);
    const int LooksEvery = 500;                     // milliseconds

    readonly string place = Path.Combine(folder, "playing"), wish = Path.Combine(folder, "wanted");

    FileStream? held;
    long looksAt;
    bool hasAsked;

    public bool IsTaken => held != null;

    /// <summary>False as long as another game has it. The system gives it back when that one ends, in whatever way.</summary>
    public bool Take()
    {
        if (held != null) return true;
        try
        {
            Directory.CreateDirectory(folder);
            held = new FileStream(place, FileMode.OpenOrCreate, FileAccess.ReadWrite, FileShare.None);
            File.Delete(wish);
            return true;
        }
        catch (IOException taken) when (taken.HResult is TakenOnLinux or TakenOnMac or TakenOnWindows)
        {
            return false;
        }
        catch (Exception trouble) when (trouble is IOException or UnauthorizedAccessException)
        {
            return true;                            // where nothing can be written, nobody is in the way
        }
    }

    /// <summary>The other game looks for this file.</summary>
    public void AskForIt()
    {
        try
        {
            File.WriteAllBytes(wish, []);
            hasAsked = true;
        }
        catch (Exception trouble) when (trouble is IOException or UnauthorizedAccessException)
        {
            // It belongs to somebody else, who won't answer, and the player hears that.
        }
    }

    public bool IsWanted
    {
        get
        {
            if (held == null || Environment.TickCount64 < looksAt) return false;
            looksAt = Environment.TickCount64 + LooksEvery;
            return File.Exists(wish);
        }
    }

    /// <summary>A question that was given up must not close the other game later.</summary>
    public void Dispose()
    {
        held?.Dispose();
        if (hasAsked && held == null) Withdraw();
    }

    void Withdraw()
    {
        try
        {
            File.Delete(wish);
        }
        catch (Exception trouble) when (trouble is IOException or UnauthorizedAccessException) { }
    }
}
