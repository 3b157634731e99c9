namespace RooftopRedline.Engine;

/// <summary>
/// Keys that do what others do, for whoever has no mouse or wants the arrows: where the mouse looks around, they do, and right Ctrl and Shift are
/// its buttons; where one drives, they are the pedals and the wheel.
/// </summary>
sealed class StandIns(World world)
{
    const float Slow = 250, Fast = 1100, GrowsIn = 0.4f;        // units per second; seconds. A short tap turns a little

    static readonly (Key Arrow, Vector2 Way, Key Drives)[] arrows = [(Key.Left, -Vector2.UnitX, Key.A), (Key.Right, Vector2.UnitX, Key.D),
        (Key.Up, Vector2.UnitY, Key.W), (Key.Down, -Vector2.UnitY, Key.S)];

    readonly Dictionary<Key, (Key Meant, Key Is)> held = [];    // by the key on the board: what it is until it is let go; nothing, if it looks
    float since;

    /// <summary>Whoever gives a key another meaning while he holds it lets go of what it has pressed: that would stay down for good.</summary>
    public Key MeaningOf(Key onBoard, bool isDown)
    {
        var meant = world.Input.Keys.MeaningOf(onBoard);
        if (!isDown) return held.Remove(onBoard, out var was) ? was.Is : meant;
        if (!held.ContainsKey(onBoard)) held.Add(onBoard, (meant, Now(meant) ?? meant));
        return held[onBoard].Is;
    }

    Key? Now(Key key)
    {
        bool looks = world.Input.LocksCursor;
        if (looks && key == Key.RightControl) return Key.MouseLeft;
        if (looks && key == Key.RightShift) return Key.MouseRight;
        int arrow = Array.FindIndex(arrows, known => known.Arrow == key);
        if (arrow < 0 || world.Screen.Carries(key)) return null;
        if (looks && !world.Input.ArrowsDrive) return Key.None;
        return world.Input.Playing != null && !world.Screen.HasPanel ? arrows[arrow].Drives : null;
    }

    /// <summary>How far the mouse would have gone.</summary>
    public Vector2 Look(float time)
    {
        var way = Vector2.Zero;
        foreach (var (arrow, push, _) in arrows)
            if (held.ContainsValue((arrow, Key.None))) way += push;
        since = way == Vector2.Zero ? 0 : since + time;
        return way * (Blend.Linear(Slow, Fast, Math.Min(since / GrowsIn, 1)) * time);
    }

    public void ReleaseAll() => held.Clear();
}
