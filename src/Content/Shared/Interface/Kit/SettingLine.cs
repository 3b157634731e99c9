using RooftopRedline.Engine.Ui;

namespace RooftopRedline.Content;

/// <summary>One line of the settings: what it is, the controls, and perhaps the value in words.</summary>
public sealed class SettingLine : Row
{
    static readonly TextStyle words = new(24, Weight.Bold);

    public SettingLine(string name, params ReadOnlySpan<Element> controls) : base(0)
    {
        this.Named(name).High(92);
        Add(new Text(name, words).Wide(330));
        Add(controls);
    }

    /// <summary>A slider with its value beside it, and a switch before it if there is one.</summary>
    public static SettingLine Sliding(string name, Slider slider, Func<float, string> shown, Toggle? toggle = null)
    {
        var value = new SliderValue(slider, shown).Wide(110);
        return toggle == null ? new(name, slider.Growing(), value) : new(name, toggle, new Space(40), slider.Growing(), value);
    }
}
