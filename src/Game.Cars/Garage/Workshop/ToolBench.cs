using RooftopRedline.Engine.Ui;

namespace Game.Cars;

/// <summary>The tools that changes share. Each change names those that it needs, and they are there while it is open.</summary>
public sealed class ToolBench
{
    public Element colorSetterParent = null!;           // with the mixer
    public TuningColorSetter tuningColorSetter = null!;
    public Element metalSelectorParent = null!;
    public Slider softnessSlider = null!, tintSlider = null!, brightnessSlider = null!;
    public Element tuningStanceParent = null!;
    public TuningStanceSetter tuningStanceSetter = null!;
}
