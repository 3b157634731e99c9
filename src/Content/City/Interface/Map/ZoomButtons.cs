using RooftopRedline.Engine.Ui;

namespace RooftopRedline.Content;

/// <summary>The full map nearer and farther, for as long as they are held.</summary>
sealed class ZoomButtons : Row
{
    public ZoomButtons() : base(10)
    {
        this.On(Skin.Floating).Padded(14, 12).Named("Zoom");
        Add(new KeyCap(Key.Q), Nearer("minus", -1, Key.Q), Nearer("plus", 1, Key.E), new KeyCap(Key.E));
    }

    static Button Nearer(string sign, float notches, Key key)
    {
        var button = Button.Round(sign, () => MiniMap.Instance?.Zoom(notches));
        button.Key = key;
        button.Add(new ButtonRepeat { m_repeatDelay = 0.4f });
        return button;
    }
}
