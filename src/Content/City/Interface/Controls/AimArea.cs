using RooftopRedline.Engine.Ui;

namespace RooftopRedline.Content;

/// <summary>Fires, aims and looks around with one finger.</summary>
public static class AimArea
{
    /// <summary>While it is held its pad looks as the big one does, which it replaces.</summary>
    public static (TouchButton Button, JoyPad Pad) Build(LookPad look, params string[] buttons)
    {
        var pad = new JoyPad
        {
            HorizontalAxisName = "Horizontal_R", VerticalAxisName = "Vertical_R",
            PadControlStyle = PadControlStyle.Look, UseJoy = false, IsOn = false,
        };
        var switcher = new LookControlsSwitcher { LookPad = look.Pad, AimPad = pad, InputButtons = buttons };
        var button = new TouchButton("Fire", "fire", 156, Key.MouseLeft) { pad, new ButtonHandler(), switcher }.BottomRight(8, 8);
        return (button, pad);
    }
}
