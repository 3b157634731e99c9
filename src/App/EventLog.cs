namespace RooftopRedline.App;

/// <summary>A file with what has happened in play, a line each. When it is full, a new one begins, and the one before is kept.</summary>
sealed class EventLog(string file)
{
    const long Longest = 1_000_000;         // bytes

    public void Write(string line)
    {
        try
        {
            if (new FileInfo(file) is { Exists: true, Length: > Longest }) File.Move(file, file + ".old", overwrite: true);
            File.AppendAllText(file, $"{DateTime.UtcNow:O} {line}\n");
        }
        catch (Exception failure) when (failure is IOException or UnauthorizedAccessException)
        {
            // Nobody misses a line of this so much that a game should suffer.
        }
    }
}
