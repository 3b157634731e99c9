using Raylib_cs;

namespace RooftopRedline.Engine.Desktop;

/// <summary>A gamepad presses the keys of the board, so whatever has a key can be done with it. In menus its buttons mean others.</summary>
sealed class Gamepad
{
    const int First = 0;                    // of those that are connected
    const float Leans = 0.35f, Aside = 0.45f;           // of a stick's way; and of the other way, so that steering doesn't brake
    const float Pulled = -0.4f;             // a trigger rests at -1
    const float LookSpeed = 900;            // pixels per second

    static readonly (GamepadButton Button, Key Playing, Key Choosing)[] buttons =
    [
        (GamepadButton.RightFaceDown, Key.Space, Key.Enter), (GamepadButton.RightFaceRight, Key.LeftShift, Key.Escape),
        (GamepadButton.RightFaceLeft, Key.R, Key.None), (GamepadButton.RightFaceUp, Key.E, Key.None),
        (GamepadButton.LeftTrigger1, Key.Q, Key.Q), (GamepadButton.RightTrigger1, Key.Enter, Key.E),
        (GamepadButton.LeftFaceUp, Key.L, Key.Up), (GamepadButton.LeftFaceDown, Key.B, Key.Down),
        (GamepadButton.LeftFaceLeft, Key.X, Key.Left), (GamepadButton.LeftFaceRight, Key.V, Key.Right),
        (GamepadButton.MiddleRight, Key.Escape, Key.Escape), (GamepadButton.MiddleLeft, Key.M, Key.M),
    ];

    readonly Key[] held = new Key[buttons.Length];
    readonly Dictionary<Key, bool> leaning = new() { [Key.W] = false, [Key.A] = false, [Key.S] = false, [Key.D] = false };

    public void Report(World world)
    {
        var input = world.Input;
        bool isChoosing = !input.LocksCursor && world.Screen.Focused != null;
        bool isThere = Raylib.IsGamepadAvailable(First);
        for (int i = 0; i < buttons.Length; i++)
        {
            var (button, playing, choosing) = buttons[i];
            bool isDown = isThere && Raylib.IsGamepadButtonDown(First, button);
            // What was pressed is let go, whatever it would mean by now.
            if (isDown && held[i] == Key.None && (held[i] = isChoosing ? choosing : playing) != Key.None) input.Report(held[i], true);
            if (isDown || held[i] == Key.None) continue;
            input.Report(held[i], false);
            held[i] = Key.None;
        }
        float x = isThere ? Raylib.GetGamepadAxisMovement(First, GamepadAxis.LeftX) : 0,
            y = isThere ? Raylib.GetGamepadAxisMovement(First, GamepadAxis.LeftY) : 0;
        bool gas = isThere && Trigger(GamepadAxis.RightTrigger), brake = isThere && Trigger(GamepadAxis.LeftTrigger);
        Lean(input, Key.A, Leant(-x, y));
        Lean(input, Key.D, Leant(x, y));
        Lean(input, Key.W, gas || Leant(-y, x));
        Lean(input, Key.S, brake || Leant(y, x));
        if (isThere && input.LocksCursor) LookAround(input);
    }

    static bool Leant(float way, float other) => way > Leans && way > Aside * MathF.Abs(other);

    /// <summary>Some tell 0 until it is pulled for the first time.</summary>
    static bool Trigger(GamepadAxis axis) => Raylib.GetGamepadAxisMovement(First, axis) is > Pulled and not 0;

    void Lean(Input input, Key key, bool isLeaning)
    {
        if (leaning[key] == isLeaning) return;
        leaning[key] = isLeaning;
        input.Report(key, isLeaning);
    }

    static void LookAround(Input input)
    {
        var way = new Vector2(Raylib.GetGamepadAxisMovement(First, GamepadAxis.RightX), Raylib.GetGamepadAxisMovement(First, GamepadAxis.RightY));
        if (way.Length() > Leans / 2) input.ReportMouse(Raylib.GetMousePosition(), way * (LookSpeed * Raylib.GetFrameTime()));
    }
}
