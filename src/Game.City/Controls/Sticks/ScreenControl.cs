/*
 * Turns a finger held on an element into the values of two named axes. The element's events reach
 * Press and Release, which keep the pointer; a subclass works out a value from it and passes it to
 * Write. Enabled puts the axes in use into the registry, and Disabled lets go before it takes them
 * out.
 */
using RooftopRedline.Engine.Ui;

namespace Game.GlobalComponent;

/// <summary>Moves two named axes from the element that carries it. They exist while it is enabled.</summary>
[Order(BeforeReaders)]
public abstract class ScreenControl : Component
{
    public AxesToUse AxesToUse;
    /// <summary>
    /// Created builds the axes with these names and Disabled removes them by name, so they have to
    /// stay the same in between.
    /// </summary>
    public string HorizontalAxisName = "Horizontal", VerticalAxisName = "Vertical";

    internal const int BeforeReaders = -1000;

    protected Element area = null!;
    protected Pointer? pointer;             // that holds it

    InputAxis horizontal = null!, vertical = null!;

    bool IsAcross => AxesToUse != AxesToUse.OnlyVertical;
    bool IsUp => AxesToUse != AxesToUse.OnlyHorizontal;

    protected override void Created()
    {
        area = Object.Get<Element>();
        area.Catches = true;
        area.Pressed += pressed =>
        {
            // The handlers stay subscribed while the control is off, so a press is checked here.
            if (IsActive) Press(pressed);
        };
        area.Released += _ =>
        {
            if (IsActive) Release();
        };
        (horizontal, vertical) = (new(HorizontalAxisName), new(VerticalAxisName));
    }

    protected override void Enabled()
    {
        if (IsAcross) World.Input.Registry.Add(horizontal);
        if (IsUp) World.Input.Registry.Add(vertical);
    }

    protected override void Disabled()
    {
        Release();
        if (IsAcross) World.Input.Registry.RemoveAxis(HorizontalAxisName);
        if (IsUp) World.Input.Registry.RemoveAxis(VerticalAxisName);
    }

    protected override void AppFocused(bool focused) => Release();

    public virtual void Press(Pointer pointer) => this.pointer = pointer;

    public virtual void Release()
    {
        pointer = null;
        Write(Vector2.Zero);
    }

    protected void Write(Vector2 value) => (horizontal.Value, vertical.Value) = (value.X, value.Y);

    /// <summary>Along an axis that isn't used, everything stays at its rest.</summary>
    protected Vector2 OnAxes(Vector2 point, Vector2 rest) => new(IsAcross ? point.X : rest.X, IsUp ? point.Y : rest.Y);

    /// <summary>
    /// Keeps the direction and cuts the length: (30, 40) within 10 becomes (6, 8). A zero offset
    /// comes back before it could be normalized.
    /// </summary>
    protected static Vector2 Within(Vector2 offset, float length) => offset.Length() > length ? Vector2.Normalize(offset) * length : offset;

    /// <summary>Only the picture moves; the layout stays.</summary>
    protected static void Move(Element? image, Vector2 to) => image?.Shift += to - image.Position;
}
