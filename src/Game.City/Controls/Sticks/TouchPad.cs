using Game.Character.Utils;
using RooftopRedline.Engine.Ui;

namespace Game.GlobalComponent;

/// <summary>Looks around. A click of the mouse locks it, and from then on it needs no button.</summary>
public sealed class TouchPad : LookControl
{
    public float Sensitivity = 1;
    public PadControlStyle ControlType = PadControlStyle.Look;

    public override void Press(Pointer pointer)
    {
        base.Press(pointer);
        if (pointer.Id == Pointer.Mouse) CursorLocking.Instance?.Lock();
    }

    protected override void Sense()
    {
        if (pointer != null || IsByMouse) Write(Read(ControlType, Track()) * Sensitivity);
    }
}
