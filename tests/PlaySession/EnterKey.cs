using RooftopRedline.Engine.Ui;

namespace RooftopRedline.Testing;

/// <summary>A button that shows Enter is pressed by Enter, whatever else its panel offers and whenever that was decided.</summary>
public static class EnterKey
{
    /// <summary>Opens each panel of a scene with keys in hand, once for each of its buttons that carries Enter, and names those that don't hear it.</summary>
    /// <param name="except">Panels that can't be shown without anything to tell.</param>
    public static List<string> Deaf(PlaySession play, params ReadOnlySpan<string> except)
    {
        var deaf = new List<string>();
        List<Panel> panels = [];
        foreach (var canvas in play.FindAll<Canvas>()) canvas.Object.FindAllBelow(panels, alsoInactive: true);
        foreach (var panel in panels)
        {
            if (except.Contains(panel.Object.Name)) continue;
            List<Button> buttons = [];
            panel.Object.FindAllBelow(buttons, alsoInactive: true);
            buttons.RemoveAll(button => button.Key != Key.Enter || PanelOf(button) != panel);
            foreach (var button in buttons)
            {
                play.Tap(Key.Down);
                bool isPressed = false;
                foreach (var other in buttons) other.IsShown = false;
                panel.IsShown = true;
                button.IsShown = button.IsUsable = true;
                button.Clicked = _ => isPressed = true;
                play.Advance(0.1f + panel.Unasked);
                play.Tap(Key.Enter);
                if (!isPressed && button is { IsActive: true, CanBeUsed: true }) deaf.Add($"{panel.Object.Name}/{button.Object.Name}");
                panel.IsShown = false;
            }
        }
        return deaf;
    }

    static Panel? PanelOf(Element at)
    {
        var above = at.Parent;
        while (above is not (null or Panel)) above = above.Parent;
        return above as Panel;
    }
}
