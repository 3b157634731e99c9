namespace RooftopRedline.Content;

/// <summary>Gives the player his pointer back while a screen is shown, or another one that it has opened.</summary>
public sealed class FreeCursor : Component
{
    static readonly PerWorld<int> shown = new();
    static readonly PerWorld<bool> wasLocked = new();

    protected override void Enabled()
    {
        if (shown.Value++ == 0) wasLocked.Value = World.Input.LocksCursor;
        World.Input.LocksCursor = false;
    }

    protected override void Disabled()
    {
        if (--shown.Value == 0) World.Input.LocksCursor = wasLocked.Value;
    }
}
