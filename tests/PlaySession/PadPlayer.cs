/*
 * Plays a session through a gamepad alone. Hold reports the pad's state frame by frame, and
 * everything else is built on it: Rest reports an idle pad, Press pushes and rests, Choose goes to
 * a control and presses South. GoTo looks after each push where the focus is and picks the next
 * direction from there.
 */
using RooftopRedline.Engine.Ui;

namespace RooftopRedline.Testing;

/// <summary>Plays with nothing but a gamepad. In menus he leans the stick towards what he wants, as somebody does who sees where he stands.</summary>
public sealed class PadPlayer(PlaySession play)
{
    const int Patience = 40;                // steps from one control to another
    const float FrameTime = 1 / 60f, Push = 0.1f, Pause = 0.3f;

    static readonly Vector2[] ways = [new(0, -1), new(0, 1), new(-1, 0), new(1, 0)];

    readonly Gamepad pad = new();

    public void Hold(PadButtons buttons = PadButtons.None, Vector2 move = default, Vector2 look = default, float gas = -1, float brake = -1,
        float seconds = Push)
    {
        // The half frame taken off keeps rounding from adding one: 0.1 seconds are six frames. The
        // state is reported anew before each frame.
        for (double end = play.Clock.RealTime + seconds - FrameTime / 2; play.Clock.RealTime < end; play.Advance(FrameTime))
            pad.Report(play.World, new(buttons, move, look, gas, brake), Vector2.Zero, FrameTime);
    }

    public void Rest(float seconds) => Hold(seconds: seconds);

    public void Press(PadButtons button, float wait = Pause)
    {
        Hold(button);
        Rest(wait);
    }

    /// <summary>Goes to the control of this name and presses it.</summary>
    public void Choose(string name, float wait = Pause)
    {
        GoTo(name);
        Press(PadButtons.South, wait);
    }

    public void GoTo(string name)
    {
        play.World.Screen.Arrange();
        var tried = new HashSet<(Element, Vector2)>();
        for (int steps = 0; steps < Patience; steps++)
        {
            var at = play.World.Screen.Focused;
            var goal = Goal(name);
            if (at == goal && play.World.Screen.FocusByKeys) return;
            // With nothing in focus, or on the goal but not by keys, any push will do to bring the
            // focus under the stick.
            var way = at == null || at == goal ? ways[1] : Untried(at, goal.ScreenRect.Centre - at.ScreenRect.Centre);
            // Remembered for each control, so that coming back to one tries another way than
            // before.
            if (at != null) tried.Add((at, way));
            Hold(move: way, seconds: 0.05f);
            Rest(0.05f);
        }
        throw new InvalidOperationException($"No stick leads to {name}. Last it stood on {play.World.Screen.Focused?.Object}, of {Names}.");

        Vector2 Untried(Element at, Vector2 away)
        {
            // The stick's Y runs against the screen's, hence the -1. For a goal 100 to the right
            // and 10 along Y the order is (1, 0), (0, -1), (0, 1), (-1, 0).
            var direct = ways.OrderByDescending(way => Vector2.Dot(way * new Vector2(1, -1), away)).ToArray();
            // If all four have been tried from here, the most direct one is taken again.
            return direct.Where(way => !tried.Contains((at, way))).DefaultIfEmpty(direct[0]).First();
        }
    }

    Element Goal(string name)
    {
        // The first match wins, so a name that several controls end with needs more of its path.
        foreach (var control in play.World.Screen.Reachable())
            if ($"{control.Object}".EndsWith(name, StringComparison.Ordinal) || control.Object.Name == name) return control;
        throw new InvalidOperationException($"There is no {name} to press, but {Names}.");
    }

    string Names
    {
        get
        {
            var names = new List<string>();
            foreach (var control in play.World.Screen.Reachable()) names.Add(control.Object.Name);
            return string.Join(", ", names);
        }
    }
}
