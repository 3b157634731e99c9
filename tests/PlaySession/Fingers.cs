/*
 * Makes random key presses and clicks for a session, drawing from the caller's Random, so the same
 * seed gives the same input. Press remembers the keys it leaves down, and LetGo releases them at
 * the end.
 */
using RooftopRedline.Engine.Ui;

namespace RooftopRedline.Testing;

/// <summary>Of somebody who can't keep them still.</summary>
public sealed class Fingers(PlaySession play, Random chance, Action<string> tell)
{
    readonly HashSet<Key> held = [];

    /// <summary>One of these keys: for a moment, or until he presses it once more.</summary>
    public void Press(Key[] keys)
    {
        var key = keys[chance.Next(keys.Length)];
        bool goesOn = chance.Next(3) == 0;
        tell(goesOn ? $"{key}..." : $"{key}");
        // Add fails for a key that is already down, so that one goes on to Remove and is released,
        // whatever was drawn.
        if (goesOn && held.Add(key)) play.Hold(key);
        else if (held.Remove(key)) play.Release(key);
        else play.Tap(key);
    }

    /// <summary>Mostly on something.</summary>
    public void Click()
    {
        var (input, screen) = (play.World.Input, play.World.Screen);
        screen.Arrange();
        var controls = screen.Reachable();
        var place = screen.Size * new Vector2(chance.NextSingle(), chance.NextSingle());
        // Seven clicks in eight hit the middle of a control; the rest, or all if there is none,
        // land anywhere.
        if (controls.Count > 0 && chance.Next(8) > 0)
        {
            var control = controls[chance.Next(controls.Count)];
            tell($"click {control.Object}");
            place = control.ScreenRect.Centre;
        }
        input.ReportMouse(screen.ToWindow(place), Vector2.Zero);
        input.Report(Key.MouseLeft, true);
        // Time must pass between down and up, so that the game sees both.
        play.Advance(0.04f);
        input.Report(Key.MouseLeft, false);
        play.Advance(0.04f);
    }

    public void LetGo()
    {
        foreach (var key in held) play.Release(key);
        held.Clear();
    }
}
