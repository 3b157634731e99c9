namespace RooftopRedline.Engine;

/// <summary>What the game asks of the system around it. Without one, nothing happens.</summary>
public sealed class Outside
{
    /// <summary>Opens a page in the player's browser.</summary>
    public Action<string>? OpenPage { get; init; }

    /// <summary>Where the player's photographs go.</summary>
    public string? Album { get; init; }

    /// <summary>Takes down that something has happened, for those who want to know how the game is played.</summary>
    public Action<string>? Report { get; init; }

    /// <summary>Whether nobody else lives in this process, so that the game may halt all of it to clean its memory.</summary>
    public bool IsAlone { get; init; }
}
