/// <summary>Where one asks what time it is, and the token that opens the door.</summary>
public sealed record TimeSettings(string Url, string Token)
{
    /// <summary>The game has to start the service itself, and needs no network for it.</summary>
    public bool IsOwn => new Uri(Url).IsLoopback;
}
