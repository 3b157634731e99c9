namespace RooftopRedline.Engine;

/// <summary>A gamepad presses the keys of the board, so whatever has a key can be done with it. In menus its buttons mean others.</summary>
public sealed class Gamepad
{
    const float Leans = 0.35f, Aside = 0.45f;           // of a stick's way; and of the other way, so that steering doesn't brake
    const float Rest = 0.2f, Full = 0.95f;              // of a stick's way: no stick comes back to its very middle, or reaches each corner
    const float Pulled = -0.4f;                         // of a trigger's way
    const float LookSpeed = 0.7f;                       // widths of the window per second
    const float Fineness = 1.6f;                        // power of the right stick's lean: a little of it is for taking aim
    const float ScrollSpeed = 14;                       // turns of the wheel per second

    static readonly (Key Walks, Key Steers)[] ways = [(Key.A, Key.Left), (Key.D, Key.Right), (Key.W, Key.Up), (Key.S, Key.Down)];

    readonly Dictionary<PadButtons, Key> held = [];     // what each of them presses, if anything
    readonly Key[] leaning = new Key[ways.Length];

    /// <param name="pointer">Where the mouse is, in pixels of the window.</param>
    /// <param name="time">Seconds since the last report.</param>
    public void Report(World world, PadState state, Vector2 pointer, float time)
    {
        var down = state.Held | (IsPulled(state.Gas) ? PadButtons.RightTrigger : 0) | (IsPulled(state.Brake) ? PadButtons.LeftTrigger : 0);
        var layout = world.Input.LayoutOf(world.Screen);
        for (int i = 0; i < layout.Count; i++)
        {
            var (button, keys) = layout[i];
            if (down.HasFlag(button) && !held.ContainsKey(button)) held[button] = Press(world, keys);
        }
        // What was pressed is let go, whatever it would mean by now.
        foreach (var (button, key) in held)
        {
            if (down.HasFlag(button))
            {
                GoOn(world, layout, button, key);
                continue;
            }
            held.Remove(button);
            LetGo(world, key);
        }
        var (left, right) = (Leaning(state.Move), Leaning(state.Look));
        if (right == Vector2.Zero) world.Input.HasPointed = false;
        else if (world.Input.HasPointed) right = Vector2.Zero;
        if ((left, right) != (world.Input.Stick, world.Input.LookStick)) world.Input.ReportSticks(left, right);
        var (x, y) = (state.Move.X, state.Move.Y);
        Lean(world, 0, Leant(-x, y));
        Lean(world, 1, Leant(x, y));
        Lean(world, 2, Leant(-y, x));
        Lean(world, 3, Leant(y, x));
        if (right == Vector2.Zero) return;
        float speed = MathF.Pow(right.Length(), Fineness - 1) * LookSpeed * world.Screen.Window.Width;
        if (world.Input.LocksCursor) world.Input.ReportMouse(pointer, new Vector2(right.X, -right.Y) * (speed * time));
        else if (layout == PadLayout.Menu) world.Input.ReportWheel(-state.Look.Y * ScrollSpeed * time);
    }

    /// <summary>
    /// Whoever has pulled the trigger on his way into a car means the gas. Whoever still pulls it as he gets out doesn't mean to run on: there it would
    /// press another key, and that one waits for a new press.
    /// </summary>
    void GoOn(World world, PadLayout layout, PadButtons button, Key key)
    {
        if (key != Key.None && world.Screen.Carries(key))
        {
            var now = Means(world, layout, button);
            if (now == Key.None || now == key) return;
            held[button] = Key.None;
            LetGo(world, key);
            key = Key.None;
        }
        for (int i = 0; i < layout.Count; i++)
            if (layout[i] is var (other, keys) && other == button && Array.Find(keys, world.Screen.TakesOver) is not Key.None and var next)
            {
                held[button] = next;
                LetGo(world, key);
                world.Input.ReportPad(next, true);
            }
    }

    /// <summary>What it would press now, if anything carries that.</summary>
    static Key Means(World world, PadLayout layout, PadButtons button)
    {
        for (int i = 0; i < layout.Count; i++)
            if (layout[i] is var (other, keys) && other == button && Array.Find(keys, world.Screen.Carries) is not Key.None and var key) return key;
        return Key.None;
    }

    static Key Press(World world, Key[] keys)
    {
        var key = Array.Find(keys, world.Screen.Carries);
        if (key == Key.None) key = keys[0];             // some are heard by others than a control
        world.Input.ReportPad(key, true);
        return key;
    }

    static Vector2 Leaning(Vector2 stick)
    {
        float way = stick.Length();
        return way < Rest ? Vector2.Zero : new Vector2(stick.X, -stick.Y) * (Math.Min((way - Rest) / (Full - Rest), 1) / way);
    }

    /// <summary>Which way the left stick leans to press this key; zero if it doesn't.</summary>
    public static Vector2 WayOf(Key key) => Array.FindIndex(ways, way => way.Walks == key || way.Steers == key) switch
    {
        0 => -Vector2.UnitX, 1 => Vector2.UnitX, 2 => Vector2.UnitY, 3 => -Vector2.UnitY, _ => Vector2.Zero,
    };

    static bool Leant(float way, float other) => way > Leans && way > Aside * MathF.Abs(other);

    static bool IsPulled(float trigger) => trigger is > Pulled and not 0;

    /// <summary>A stick walks and drives where something can, as on the map; elsewhere it goes from one control to the next.</summary>
    void Lean(World world, int way, bool isLeaning)
    {
        if (isLeaning == (leaning[way] != Key.None)) return;
        var (walks, steers) = ways[way];
        if (isLeaning)
        {
            leaning[way] = world.Screen.Carries(walks) ? walks : steers;
            world.Input.ReportPad(leaning[way], true);
            return;
        }
        var key = leaning[way];
        leaning[way] = Key.None;
        LetGo(world, key);
    }

    /// <summary>Stick and trigger may hold the same key: who has walked on his way into a car lets go of the stick, not of the gas.</summary>
    void LetGo(World world, Key key)
    {
        if (key != Key.None && !held.ContainsValue(key) && Array.IndexOf(leaning, key) < 0) world.Input.ReportPad(key, false);
    }
}
