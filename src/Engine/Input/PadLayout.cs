using System.Collections;
using RooftopRedline.Engine.Ui;

namespace RooftopRedline.Engine;

/// <summary>
/// Which keys the buttons of a gamepad press. Where a button has several, it is the first that something on the screen carries just then, so one
/// layout serves whoever walks, drives and flies.
/// </summary>
public sealed class PadLayout : IEnumerable<(PadButtons Button, Key[] Keys)>
{
    /// <summary>Menus want a stick and two buttons; the others are short cuts.</summary>
    public static readonly PadLayout Menu = new()
    {
        { PadButtons.South, Key.Enter, Key.Space }, { PadButtons.East, Key.Escape },
        { PadButtons.West, Key.B, Key.G, Key.R, Key.P, Key.Tab }, { PadButtons.North, Key.F, Key.U, Key.L, Key.I, Key.Y, Key.F12 },
        { PadButtons.LeftShoulder, Key.Q }, { PadButtons.RightShoulder, Key.E },
        { PadButtons.LeftTrigger, Key.X, Key.C }, { PadButtons.RightTrigger, Key.V },
        { PadButtons.Up, Key.Up }, { PadButtons.Down, Key.Down }, { PadButtons.Left, Key.Left }, { PadButtons.Right, Key.Right },
        { PadButtons.Start, Key.Escape }, { PadButtons.Back, Key.M, Key.O }, { PadButtons.LeftStick, Key.L }, { PadButtons.RightStick, Key.R },
    };

    readonly List<(PadButtons Button, Key[] Keys)> buttons = [];

    public void Add(PadButtons button, params Key[] keys) => buttons.Add((button, keys));

    /// <summary>None if only the board has this key.</summary>
    public PadButtons ButtonOf(Key key)
    {
        foreach (var (button, keys) in buttons)
            if (Array.IndexOf(keys, key) >= 0) return button;
        return PadButtons.None;
    }

    /// <summary>The one that would press this key now: of its keys it takes the first that something carries.</summary>
    public PadButtons ButtonOf(Key key, VirtualScreen screen)
        => FreeButtonOf(key, screen) is var free and not PadButtons.None ? free : Gamepad.WayOf(key) == Vector2.Zero ? ButtonOf(key) : PadButtons.None;

    /// <summary>None while whatever could press this key does something else.</summary>
    public PadButtons FreeButtonOf(Key key, VirtualScreen screen)
    {
        foreach (var (button, keys) in buttons)
            if (Array.IndexOf(keys, key) >= 0 && Array.Find(keys, screen.Carries) is var first && (first == key || first == Key.None)) return button;
        return PadButtons.None;
    }

    internal int Count => buttons.Count;
    internal (PadButtons Button, Key[] Keys) this[int index] => buttons[index];

    public IEnumerator<(PadButtons Button, Key[] Keys)> GetEnumerator() => buttons.GetEnumerator();
    IEnumerator IEnumerable.GetEnumerator() => buttons.GetEnumerator();
}
