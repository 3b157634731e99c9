/*
 * Ties a toggle to the volume of one type. The toggle writes the volume, and the sound manager's
 * callback sets the toggle again, whoever changed it.
 */
using RooftopRedline.Engine.Ui;

namespace Game.UI;

/// <summary>Switches sound or music off and on. It is on while there is anything to hear.</summary>
public sealed class SoundButtonToggle : Component
{
    public Slider? ValueSlider;             // of the same volume
    public SoundManager.SoundType Type;

    const float VolumeAfterSilence = 0.5f;

    Toggle toggle = null!;

    protected override void Created()
    {
        toggle = Object.Get<Toggle>();
        toggle.Changed += ToggleAction;
        SoundManager.instance.AddValueChangeByType(Type, ValueChanged);
    }

    protected override void Destroyed() => SoundManager.instance.RemoveValueChangeByType(Type, ValueChanged);

    protected override void Started() => ValueChanged(SoundManager.instance.GetValueByType(Type));

    public void ValueChanged(float value) => toggle.Show(value > 0);

    public void ToggleAction(bool isChecked)
    {
        // Off gives 0. On keeps a volume of 0.8 as it is, but turns 0 into 0.5, or the toggle
        // would be on in silence.
        float known = SoundManager.instance.GetValueByType(Type), value = !isChecked ? 0 : known > 0 ? known : VolumeAfterSilence;
        SoundManager.instance.SetValueByType(value, Type);
        // Moves the slider only if it contradicts the toggle: one at 0.8 stays when switched on.
        if (ValueSlider is { } slider && (isChecked ? slider.Value == 0 : slider.Value > 0)) slider.Value = value;
    }
}
