using RooftopRedline.Engine.Ui;

namespace Game.GlobalComponent;

/// <summary>A stick for walking and steering. It appears under the thumb. Keys push it, too, and a gamepad's stick moves it in any direction.</summary>
public sealed class Joystick : ScreenControl
{
    public int MovementRange = 100;                 // units of the screen to the full value
    public Element Thumb = null!, Base = null!;
    public bool StaticPosition;                     // stays where it is, so that a press beside its middle counts at once
    public Func<float, float> InputModefaer = static value => value;            // from 0 to 1, for both sides
    public Key Left = Key.A, Right = Key.D, Down = Key.S, Up = Key.W;
    public float KeySpeed = 8;                      // full values in a second

    Element left = null!, right = null!, down = null!, up = null!;
    Vector2 pushed;

    protected override void Created()
    {
        base.Created();
        (left, right, down, up) = (Carrier(Left), Carrier(Right), Carrier(Down), Carrier(Up));
        if (AxesToUse != AxesToUse.OnlyVertical) area.Add(left, right);
        if (AxesToUse != AxesToUse.OnlyHorizontal) area.Add(down, up);
    }

    static Element Carrier(Key key) => new Element(key.ToString()) { Key = key }.Sized(0);

    public override void Press(Pointer pointer)
    {
        base.Press(pointer);
        if (StaticPosition) return;
        Move(Thumb, pointer.Position);
        Move(Base, pointer.Position);
    }

    public override void Release()
    {
        base.Release();
        Thumb.Shift = Base.Shift = pushed = Vector2.Zero;
    }

    protected override void Sense()
    {
        if (pointer != null) Write(Shaped(CalcInput(pointer.Position) / MovementRange));
        else PushByKeys();
    }

    /// <summary>The value reaches into the corners; only the thumb's picture keeps to the ring.</summary>
    Vector2 CalcInput(Vector2 touch)
    {
        var rest = Base.Position;
        var offset = OnAxes(touch, rest) - rest;
        Move(Thumb, rest + Within(offset, MovementRange));
        return Vector2.Clamp(offset, new(-MovementRange), new(MovementRange));
    }

    Vector2 Shaped(Vector2 value) => new(Shaped(value.X), Shaped(value.Y));
    float Shaped(float value) => MathF.CopySign(InputModefaer(MathF.Abs(value)), value);

    void PushByKeys()
    {
        var lean = World.Screen.StickOver(AxesToUse == AxesToUse.OnlyVertical ? up : right);
        var wish = OnAxes(lean != Vector2.Zero ? lean : new(Side(left, right), Side(down, up)), Vector2.Zero);
        pushed = lean != Vector2.Zero ? Straightened(wish) : new(Push(pushed.X, wish.X), Push(pushed.Y, wish.Y));
        Write(pushed);
        Thumb.Shift = Within(pushed, 1) * MovementRange / 2;
    }

    /// <summary>Nobody's thumb leans quite ahead, and whoever runs on would be led in a curve.</summary>
    static Vector2 Straightened(Vector2 lean)
    {
        const float narrow = 0.2f, wide = 0.35f;            // of the other side: none of it, and all
        return new(Off(lean.X, lean.Y), Off(lean.Y, lean.X));

        static float Off(float value, float other)
            => value * Math.Clamp((MathF.Abs(value) - narrow * MathF.Abs(other)) / MathF.Max((wide - narrow) * MathF.Abs(other), float.Epsilon), 0, 1);
    }

    float Side(Element less, Element more) => (World.Screen.IsHeldByKey(more) ? 1 : 0) - (World.Screen.IsHeldByKey(less) ? 1 : 0);

    /// <summary>Softly to one side, at once back.</summary>
    float Push(float value, float wish) => Blend.Towards(value * wish > 0 ? value : 0, wish, KeySpeed * Clock.FrameTime);
}
