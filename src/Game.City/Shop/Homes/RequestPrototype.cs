using System.Text.Json;

/// <summary>What the time service answers.</summary>
/// <param name="code">From 400 on something is wrong.</param>
/// <param name="message">Milliseconds since 1970, in UTC.</param>
public sealed record RequestPrototype(int code, long message)
{
    const int FirstError = 400, Patience = 10;      // seconds

    static readonly HttpClient client = new() { Timeout = TimeSpan.FromSeconds(Patience) };

    /// <summary>Asks beside the game. Nothing, if there is no sound answer: one without a time would make all rents due at once.</summary>
    public static async Task<DateTime?> Ask(TimeSettings settings)
    {
        try
        {
            using var request = new HttpRequestMessage(HttpMethod.Get, settings.Url) { Headers = { { "Auth-Token", settings.Token } } };
            using var reply = await client.SendAsync(request).ConfigureAwait(false);
            if (!reply.IsSuccessStatusCode) return null;
            var told = JsonSerializer.Deserialize<RequestPrototype>(await reply.Content.ReadAsStringAsync().ConfigureAwait(false));
            return told is { code: < FirstError, message: > 0 } ? DateTimeOffset.FromUnixTimeMilliseconds(told.message).LocalDateTime : null;
        }
        catch (Exception trouble) when (trouble is HttpRequestException or OperationCanceledException or JsonException or ArgumentOutOfRangeException)
        {
            return null;
        }
    }
}
