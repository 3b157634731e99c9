/*
 * Shows the stored volume of its type once, when created, and from then on passes each change of
 * the slider to the sound manager.
 */
using RooftopRedline.Engine.Ui;

namespace Game.UI;

/// <summary>Sets how loud sound or music is.</summary>
public sealed class SoundSliderController : Component
{
    public SoundManager.SoundType SoundType;

    protected override void Created()
    {
        var slider = Object.Get<Slider>();
        slider.Show(SoundManager.instance.GetValueByType(SoundType));
        slider.Changed += value => SoundManager.instance.SetValueByType(value, SoundType);
    }
}
