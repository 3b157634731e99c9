using System.Diagnostics;
using System.Globalization;
using System.Net;
using System.Text;

/// <summary>
/// Stands in for a time service on the network. It tells whoever knows the token the milliseconds since 1970, and never goes back: a computer's
/// clock that is turned forward, for an early income, and back again has to catch up first. One that was wrong by years doesn't.
/// </summary>
public sealed class TimeService : IDisposable
{
    const int Good = 200, Refused = 401;

    readonly HttpListener listener = new();
    readonly TimeSettings settings;
    readonly TimeProvider wall;
    readonly string? memory;
    readonly Lock telling = new();
    readonly long opened = Stopwatch.GetTimestamp();
    readonly long first;                            // milliseconds since 1970, when it began
    long latest;

    /// <param name="memory">A file that keeps the latest time of all runs.</param>
    public TimeService(TimeSettings settings, TimeProvider wall, string? memory = null)
    {
        (this.settings, this.wall, this.memory) = (settings, wall, memory);
        if (long.TryParse(Recall(), CultureInfo.InvariantCulture, out long known)) latest = known;
        if (latest > wall.GetUtcNow().ToUnixTimeMilliseconds() + TimeManager.MostAhead.TotalMilliseconds) latest = 0;
        first = latest;
        var address = new Uri(settings.Url);
        listener.Prefixes.Add($"{address.GetLeftPart(UriPartial.Authority)}/");
        listener.Start();
        _ = Serve(address.AbsolutePath);
    }

    /// <summary>While the wall's clock is behind, time goes on from where it was.</summary>
    public long Now
    {
        get
        {
            lock (telling)
            {
                long sinceFirst = first + (long)Stopwatch.GetElapsedTime(opened).TotalMilliseconds;
                return latest = Math.Max(latest, Math.Max(wall.GetUtcNow().ToUnixTimeMilliseconds(), sinceFirst));
            }
        }
    }

    async Task Serve(string path)
    {
        while (listener.IsListening)
        {
            try
            {
                var call = await listener.GetContextAsync().ConfigureAwait(false);
                bool isGuest = call.Request.Url?.AbsolutePath == path && call.Request.Headers["Auth-Token"] == settings.Token;
                int code = isGuest ? Good : Refused;
                byte[] reply = Encoding.UTF8.GetBytes($$"""{"code": {{code}}, "message": {{(isGuest ? Now : 0)}}}""");
                (call.Response.StatusCode, call.Response.ContentType) = (code, "application/json");
                if (isGuest) Remember();
                call.Response.Close(reply, willBlock: false);
            }
            catch (Exception trouble) when (trouble is HttpListenerException or ObjectDisposedException or InvalidOperationException)
            {
                // One guest has hung up, or the house is closing. Whoever asks next is welcome.
            }
        }
    }

    /// <summary>Nothing where it can't be read: another account may have written it.</summary>
    string? Recall()
    {
        try
        {
            return File.Exists(memory) ? File.ReadAllText(memory) : null;
        }
        catch (Exception trouble) when (trouble is IOException or UnauthorizedAccessException)
        {
            return null;
        }
    }

    /// <summary>Where nothing can be written, the time holds for this run.</summary>
    void Remember()
    {
        try
        {
            if (memory != null) File.WriteAllText(memory, latest.ToString(CultureInfo.InvariantCulture));
        }
        catch (Exception trouble) when (trouble is IOException or UnauthorizedAccessException) { }
    }

    public void Dispose() => listener.Close();
}
