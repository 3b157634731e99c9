using RooftopRedline.Engine.Ui;

namespace RooftopRedline.Content;

/// <summary>What the keys do. On the game's own buttons they stand as well.</summary>
public sealed class KeysPage : Row
{
    public KeysPage() : base(96)
    {
        Aside = 0;
        Add(new Column(6)
        {
            Heading("On foot"),
            Line("Walk", Key.W, Key.A, Key.S, Key.D), Line("Look around", "Mouse"), Line("Sprint, stroll", Key.LeftShift, Key.LeftControl), Line("Jump, climb", Key.Space),
            Line("Crouch", Key.C), Line("Rope", Key.R), Line("Super-kick", Key.F), Line("Fly", Key.V),
            Line("Aim", Key.MouseRight), Line("Strike, shoot", Key.MouseLeft),
            Line("Next weapon, or by number", Key.Q, Key.One, Key.Two, Key.Three), Line("All weapons", Key.Tab),
        }.Growing());
        Add(new Column(6)
        {
            Heading("Driving"),
            Line("Get in and out", Key.E), Line("Gas, brake", Key.W, Key.S), Line("Steer", Key.A, Key.D), Line("Radio", Key.Z, Key.X),
            Line("Lean back, forwards", Key.LeftControl, Key.LeftShift), Line("Robot to car, and back", Key.T),
            new Space(40),
            Heading("Always"),
            Line("Map", Key.M), Line("Pause, back", Key.Escape), Line("Choose", Key.Enter), Line("Turn the page", Key.Q, Key.E),
        }.Growing());
    }

    static Column Heading(string words) => new() { new Text(words, TextStyle.Heading), new Space(14) };

    static Row Line(string action, params ReadOnlySpan<Key> keys)
    {
        var line = Line(action);
        foreach (var key in keys) line.Add(new KeyCap(key, 36));
        return line;
    }

    static Row Line(string action, string words)
    {
        var line = Line(action);
        line.Add(new Element { new Text(words, TextStyle.SmallStrong).Centre() }.On(Skin.Key).Padded(new(12, 0, 12, 2)).High(36));
        return line;
    }

    static Row Line(string action) => new Row(8) { new Text(action, TextStyle.Body).Growing() }.High(56);
}
