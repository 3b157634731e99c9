using RooftopRedline.Engine.Ui;

namespace Game.GlobalComponent;

/// <summary>A pad that tells how a finger moves on it. While the mouse is locked it counts as one, also under a key that holds the pad.</summary>
public abstract class LookControl : ScreenControl
{
    public float MouseSensitivity = 0.6f;           // a hand is quicker than a thumb

    protected Vector2 onDownPosition, previous;

    Vector2 at;

    protected bool IsByMouse => World.Input.LocksCursor && pointer is not { Id: > Pointer.Mouse };

    public override void Press(Pointer pointer)
    {
        base.Press(pointer);
        at = previous = onDownPosition = pointer.Position;
    }

    /// <summary>Where the finger is now.</summary>
    protected Vector2 Track()
    {
        if (IsByMouse) at += World.Input.MouseWay * MouseSensitivity;
        else if (pointer != null) at = pointer.Position;
        return at;
    }

    /// <summary>What that means.</summary>
    protected Vector2 Read(PadControlStyle style, Vector2 touch)
    {
        var way = touch - (style is PadControlStyle.Swipe or PadControlStyle.Look ? previous : onDownPosition);
        previous = touch;
        if (style == PadControlStyle.Look) return way / MathF.Max(World.Screen.Size.X, World.Screen.Size.Y);
        return way == Vector2.Zero ? way : Vector2.Normalize(way);
    }
}
