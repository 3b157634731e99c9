using RooftopRedline.Engine.Ui;

namespace RooftopRedline.Content;

/// <summary>A key that can be moved: pressed, it waits for another one.</summary>
sealed class KeyButton : Element
{
    readonly KeyCap cap;
    readonly Text waits = new Text("Press a key", TextStyle.SmallStrong, Palette.Red).Hidden();

    public KeyButton(Key key, float height, PadLayout layout, Action<KeyButton> ask) : base(key.ToString())
    {
        Means = key;
        (Catches, IsFocusable, Clicked) = (true, true, _ => ask(this));
        cap = new(key, height) { Layout = layout };
        Add(new Row(0) { cap, waits });
    }

    /// <summary>To the game.</summary>
    public Key Means { get; }

    public bool IsWaiting
    {
        set => (cap.IsShown, waits.IsShown) = (!value, value);
    }
}
