using RooftopRedline.Engine.Ui;

namespace Game.Cars;

/// <summary>Lets the car on show stand as two sliders say, as long as they are there.</summary>
public sealed class TuningStanceSetter : Component
{
    public Slider heightSlider = null!, camberSlider = null!;
    public float camberMultiplier = 15;     // degrees at the end of the slider

    const float Lowest = CarAssembly.LowestStance, Range = CarAssembly.HighestStance - Lowest;            // metres

    public float Camber => camberSlider.Value * camberMultiplier;
    public float Height => Lowest + heightSlider.Value * Range;

    public void Show(float camber, float height)
    {
        camberSlider.Show(camber / camberMultiplier);
        heightSlider.Show((height - Lowest) / Range);
    }

    protected override void Frame() => CarAssembly.SetSuspension(Camber, Height);
}
