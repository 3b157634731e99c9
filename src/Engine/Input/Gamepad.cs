namespace RooftopRedline.Engine;

/// <summary>A gamepad presses the keys of the board, so whatever has a key can be done with it. In menus its buttons mean others.</summary>
public sealed class Gamepad
{
    const float Leans = 0.35f, Aside = 0.45f;           // of a stick's way; and of the other way, so that steering doesn't brake
    const float Pulled = -0.4f;                         // of a trigger's way
    const float LookSpeed = 900;                        // pixels per second

    static readonly (PadButtons Button, Key Playing, Key Choosing)[] buttons =
    [
        (PadButtons.South, Key.Space, Key.Enter), (PadButtons.East, Key.LeftShift, Key.Escape), (PadButtons.West, Key.R, Key.None),
        (PadButtons.North, Key.E, Key.None), (PadButtons.LeftShoulder, Key.Q, Key.Q), (PadButtons.RightShoulder, Key.Enter, Key.E),
        (PadButtons.Up, Key.L, Key.Up), (PadButtons.Down, Key.B, Key.Down), (PadButtons.Left, Key.X, Key.Left),
        (PadButtons.Right, Key.V, Key.Right), (PadButtons.Start, Key.Escape, Key.Escape), (PadButtons.Back, Key.M, Key.M),
    ];

    readonly Key[] held = new Key[buttons.Length];
    readonly Dictionary<Key, bool> leaning = new() { [Key.W] = false, [Key.A] = false, [Key.S] = false, [Key.D] = false };

    /// <param name="pointer">Where the mouse is, in pixels of the window.</param>
    /// <param name="time">Seconds since the last report.</param>
    public void Report(World world, PadState state, Vector2 pointer, float time)
    {
        var input = world.Input;
        bool isChoosing = !input.LocksCursor && world.Screen.Focused != null;
        for (int i = 0; i < buttons.Length; i++)
        {
            var (button, playing, choosing) = buttons[i];
            bool isDown = state.Held.HasFlag(button);
            // What was pressed is let go, whatever it would mean by now.
            if (isDown && held[i] == Key.None && (held[i] = isChoosing ? choosing : playing) != Key.None) input.Report(held[i], true);
            if (isDown || held[i] == Key.None) continue;
            input.Report(held[i], false);
            held[i] = Key.None;
        }
        var (x, y) = (state.Move.X, state.Move.Y);
        Lean(input, Key.A, Leant(-x, y));
        Lean(input, Key.D, Leant(x, y));
        Lean(input, Key.W, IsPulled(state.Gas) || Leant(-y, x));
        Lean(input, Key.S, IsPulled(state.Brake) || Leant(y, x));
        if (input.LocksCursor && state.Look.Length() > Leans / 2) input.ReportMouse(pointer, state.Look * (LookSpeed * time));
    }

    static bool Leant(float way, float other) => way > Leans && way > Aside * MathF.Abs(other);

    static bool IsPulled(float trigger) => trigger is > Pulled and not 0;

    void Lean(Input input, Key key, bool isLeaning)
    {
        if (leaning[key] == isLeaning) return;
        leaning[key] = isLeaning;
        input.Report(key, isLeaning);
    }
}
