/*
 * Keeps a text in step with a slider by comparing values each frame, so words is called only when
 * the value has changed.
 */
using RooftopRedline.Engine.Ui;

namespace RooftopRedline.Content;

/// <summary>What a slider stands at.</summary>
public sealed class SliderValue : Text
{
    readonly Slider slider;
    readonly Func<float, string> words;
    /// <summary>
    /// NaN equals nothing, so the first frame writes whatever the slider holds, even 0.
    /// </summary>
    float shown = float.NaN;

    public SliderValue(Slider slider, Func<float, string> words) : base("", new TextStyle(24, Weight.Bold), Palette.AsphaltLight)
        => (this.slider, this.words, Side) = (slider, words, 1);

    protected override void Frame()
    {
        if (slider.Value == shown) return;
        shown = slider.Value;
        Value = words(shown);
    }
}
