/*
 * Lowers an element's opacity from 1 to 0 and then destroys the object.
 */
using RooftopRedline.Engine.Ui;

namespace Game.Cars;

/// <summary>Lets its element fade out and go.</summary>
public sealed class StartAlphaFaderUpdate : Component
{
    public float duration = 1;          // seconds
    public float value;                 // its opacity
    public Element widget = null!;

    protected override void Created() => (widget, value) = (Object.Get<Element>(), 1);

    protected override void Frame()
    {
        value -= Clock.FrameTime / duration;
        widget.Alpha = MathF.Max(0, value);
        // Tests the unclipped value, since Alpha stops at 0 and would never fall below it.
        if (value < 0) Object.Destroy();
    }
}
