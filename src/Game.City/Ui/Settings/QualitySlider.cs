/*
 * Keeps a slider and the viewing distance in step: a change of quality moves the slider, and the
 * slider writes the distance.
 */
using RooftopRedline.Engine.Ui;

namespace Game.GlobalComponent.Quality;

/// <summary>How far one sees, in metres.</summary>
public sealed class QualitySlider : Component
{
    public bool ApplyNow;

    Slider slider = null!;

    protected override void Created()
    {
        slider = Object.FindBelow<Slider>(alsoInactive: true)!;
        slider.SetRange(QualityManager.MinFarClipPlane, QualityManager.MaxFarClipPlane);
        UpdateSlider();
        // Hooked last, so nothing during the setup reaches ChangeValue.
        slider.Changed += ChangeValue;
        QualityManager.updateQuality += UpdateSlider;
    }

    /// <summary>
    /// The event is static and would otherwise go on calling a destroyed slider.
    /// </summary>
    protected override void Destroyed() => QualityManager.updateQuality -= UpdateSlider;

    protected override void Enabled() => UpdateSlider();

    public void UpdateSlider() => slider.Show(QualityManager.FarClipPlane);

    public void ChangeValue(float value)
    {
        // The cast cuts the fraction: 350.9 is kept as 350.
        if (ApplyNow) QualityManager.Instance.ChangeCameraCliping(value);
        else QualityManager.FarClipPlane = (int)value;
    }
}
