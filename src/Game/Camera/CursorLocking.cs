namespace Game.Character.Utils;

/// <summary>Lets the mouse look around: locked and hidden while one plays, free for menus.</summary>
public sealed class CursorLocking : Component
{
    public bool LockCursor;
    public Key LockKey = Key.MouseLeft, UnlockKey = Key.Escape;

    static readonly PerWorld<CursorLocking?> instance = new();

    public static bool IsLocked => instance.Value.IsAlive && instance.Value.World.Input.LocksCursor;

    protected override void Created() => instance.Value = this;
    protected override void Disabled() => World.Input.LocksCursor = false;

    protected override void Frame()
    {
        if (World.Input.WentDown(LockKey)) Lock();
        if (World.Input.WentDown(UnlockKey)) Unlock();
        World.Input.LocksCursor = LockCursor;
    }

    public void Lock() => LockCursor = true;
    public void Unlock() => LockCursor = false;
}
