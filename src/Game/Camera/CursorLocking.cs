namespace Game.Character.Utils;

/// <summary>Lets the mouse look around: locked and hidden while one plays, free while a panel is open.</summary>
public sealed class CursorLocking : Component
{
    public bool LockCursor;
    public Key LockKey = Key.None, UnlockKey = Key.Escape;

    static readonly PerWorld<CursorLocking?> instance = new();

    bool wasOverlaid;

    public static CursorLocking? Instance => instance.Value.IsAlive ? instance.Value : null;
    public static bool IsLocked => Instance is { World.Input.LocksCursor: true };

    protected override void Created() => instance.Value = this;
    protected override void Disabled() => World.Input.LocksCursor = false;

    protected override void Frame()
    {
        bool isOverlaid = World.Screen.OpenPanels > 0;
        if (World.Input.WentDown(LockKey)) Lock();
        if (World.Input.WentDown(UnlockKey) && !isOverlaid && !wasOverlaid) Unlock();       // else the key opened or closed a panel
        wasOverlaid = isOverlaid;
        World.Input.LocksCursor = LockCursor && !isOverlaid;
    }

    public void Lock() => LockCursor = true;
    public void Unlock() => LockCursor = false;
}
