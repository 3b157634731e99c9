using RooftopRedline.Engine.Ui;

namespace RooftopRedline.Content;

/// <summary>A developer's window with a column of buttons. A key opens and closes it; the mouse is free meanwhile.</summary>
/// <param name="fill">Asks for each button whether it was pressed, in every frame.</param>
sealed class ButtonWindow(string title, Key key, Vector2 corner, Action<ButtonWindow> fill) : Component
{
    const float Width = 300, Title = 24, Line = 30, Gap = 6;

    DebugPanel panel = null!;
    Rect place = new(corner.X, corner.Y, Width, Title), line;

    protected override void Created()
    {
        panel = new DebugPanel(Show) { IsShown = false };
        panel.Add(new FreeCursor());
        Object.Add(panel);
    }

    protected override void Frame()
    {
        if (World.Input.WentDown(key)) panel.IsShown ^= true;
    }

    void Show(DebugPanel panel)
    {
        place = panel.Window(place, title, room =>
        {
            line = new(room.X + Gap, room.Y + Gap, room.Width - 2 * Gap, Line);
            fill(this);
        });
        place = place with { Height = line.Y - place.Y };
    }

    public bool Button(string words)
    {
        bool isPressed = panel.Button(line, words);
        line = line with { Y = line.Y + Line + Gap };
        return isPressed;
    }
}
