/*
 * Ties the settings slider of this world to the pedestrian and vehicle counts: moving it writes
 * both, while a refresh reads back the pedestrian count alone.
 */
using RooftopRedline.Engine.Ui;

namespace Game.Traffic;

/// <summary>How many cars and people there are at most, in the settings.</summary>
public sealed class TrafficSlider : Component
{
    static readonly PerWorld<Slider?> densitySlider = new();

    protected override void Created()
    {
        var slider = densitySlider.Value = Object.Get<Slider>();
        slider.Changed += ChangeDensity;
    }

    protected override void Started() => UpdteValue();

    public static void UpdteValue()
    {
        if (densitySlider.Value.IsAlive) densitySlider.Value.Show(QualityManager.CountPedestrians);
    }

    public void ChangeDensity(float density)
    {
        // The cast cuts off the fraction, so 7.9 sets both counts to 7.
        QualityManager.SetCountPedestrians((int)density);
        QualityManager.SetCountVehicles((int)density);
    }
}
