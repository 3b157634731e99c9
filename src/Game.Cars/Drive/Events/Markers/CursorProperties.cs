namespace Game.Cars;

/// <summary>What the map tells of an event.</summary>
public sealed class CursorProperties : Component
{
    public required EventProperties eventProperties;
    public string cursorEventName = "";
}
