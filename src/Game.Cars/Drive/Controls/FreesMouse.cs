namespace Game.Cars;

/// <summary>While keys steer, the mouse looks around: its cursor is away as long as there is nothing to click. The arrows go on steering.</summary>
public sealed class FreesMouse : Component
{
    protected override void Frame() => (World.Input.LocksCursor, World.Input.ArrowsDrive) = (!World.Screen.HasPanel, true);

    protected override void Disabled() => World.Input.LocksCursor = World.Input.ArrowsDrive = false;
}
