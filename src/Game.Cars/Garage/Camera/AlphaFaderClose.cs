/*
 * Makes its element invisible on creation, then raises its alpha frame by frame until it reaches
 * 1.
 */
using RooftopRedline.Engine.Ui;

namespace Game.Cars;

/// <summary>Fades its element in, once in its life.</summary>
public sealed class AlphaFaderClose : Component
{
    public Element widget = null!;
    public float value;
    public float duration = 0.3f;           // seconds

    protected override void Created()
    {
        widget = Object.Get<Element>();
        widget.Alpha = value = 0;
    }

    protected override void Frame()
    {
        // At 0.3 seconds, a frame of 0.03 adds a tenth; Min ends the last step at exactly 1.
        if (value < 1) widget.Alpha = value = MathF.Min(1, value + Clock.FrameTime / duration);
    }
}
