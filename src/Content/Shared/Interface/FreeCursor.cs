namespace RooftopRedline.Content;

/// <summary>Gives the player his pointer back while a screen is shown.</summary>
public sealed class FreeCursor : Component
{
    bool wasLocked;

    protected override void Enabled() => (wasLocked, World.Input.LocksCursor) = (World.Input.LocksCursor, false);

    protected override void Disabled() => World.Input.LocksCursor = wasLocked;
}
