using RooftopRedline.Engine.Ui;

namespace Game.Cars;

/// <summary>Empties a gauge.</summary>
public sealed class SliderDecreaseValueOverTime : Component
{
    public required Gauge slider;
    public float time = 1;              // seconds from full to empty

    protected override void Frame() => slider.Share = MathF.Max(0, slider.Share - Clock.FrameTime / time);
}
