using RooftopRedline.Engine.Ui;

namespace Game.GlobalComponent;

/// <summary>A pad and a stick in one: a finger that moves swipes, one that rests pushes.</summary>
public sealed class JoyPad : LookControl
{
    public int MovementRange = 100;                 // units of the screen to the full value
    public Element? Thumb, Base;
    public PadControlStyle PadControlStyle = PadControlStyle.Swipe;
    public bool UseJoy = true, UsePad = true;
    public float JoySensitivity = 1;
    public float JoySensitivityLimit;               // share of the range in which the stick does nothing yet
    public float Multipler = 1;

    Vector2 centre;                                 // of the stick; the finger drags it along

    protected override void Started() => onDownPosition = previous = area.ScreenRect.Centre;

    public override void Press(Pointer pointer)
    {
        var start = onDownPosition;
        base.Press(pointer);
        if (PadControlStyle == PadControlStyle.Absolute) onDownPosition = start;
        centre = pointer.Position;
        Move(Thumb, centre);
        Move(Base, centre);
    }

    public override void Release()
    {
        base.Release();
        ResetJoypadPosition();
    }

    public void ResetJoypadPosition()
    {
        Thumb?.Shift = Vector2.Zero;
        Base?.Shift = Vector2.Zero;
    }

    protected override void Sense()
    {
        if (pointer == null || !(UseJoy || UsePad)) return;
        var touch = Track();
        var thumb = OnAxes(touch, centre);
        var offset = thumb - centre;
        centre = Vector2.Clamp(thumb - Within(offset, MovementRange), new(MovementRange), World.Screen.Size - new Vector2(MovementRange));
        Move(Thumb, thumb);
        Move(Base, centre);

        var value = UsePad ? Read(PadControlStyle, touch) : Vector2.Zero;
        if (UseJoy && value == Vector2.Zero) value = new Vector2(Pushed(offset.X), Pushed(offset.Y)) * JoySensitivity;
        Write(value * Multipler);
    }

    float Pushed(float offset) => ClampTwoSided(offset, MovementRange, JoySensitivityLimit) / MovementRange;

    /// <summary>Nothing up to the limit, a share of the value, and from there evenly to the whole value.</summary>
    static float ClampTwoSided(float subject, float maxVal, float minLimit)
    {
        if (minLimit is >= 1 or < 0 || maxVal <= 0) return 0;
        float beyond = float.Clamp(MathF.Abs(subject) - maxVal * minLimit, 0, (1 - minLimit) * maxVal);
        return MathF.CopySign(beyond / (1 - minLimit), subject);
    }
}
