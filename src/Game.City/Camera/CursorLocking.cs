namespace Game.Character.Utils;

/// <summary>Lets the mouse look around while its object is active: locked and hidden. Screens that need a pointer free it meanwhile.</summary>
public sealed class CursorLocking : Component
{
    public bool LockCursor;
    public Key LockKey, UnlockKey;

    static readonly PerWorld<CursorLocking?> instance = new();

    public static CursorLocking? Instance => instance.Living;
    public static bool IsLocked => World.Current.Input.LocksCursor;

    protected override void Created() => instance.Value = this;
    protected override void Enabled() => World.Input.LocksCursor = LockCursor;
    protected override void Disabled() => World.Input.LocksCursor = false;

    protected override void Frame()
    {
        if (World.Input.WentDown(LockKey)) Lock();
        if (World.Input.WentDown(UnlockKey)) Unlock();
    }

    public void Lock() => World.Input.LocksCursor = LockCursor = true;
    public void Unlock() => World.Input.LocksCursor = LockCursor = false;
}
