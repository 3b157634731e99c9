using RooftopRedline.Engine.Ui;

namespace RooftopRedline.Testing;

/// <summary>Walks through a screen by stick or arrow keys, from where they stand at first, and tells what they never come to.</summary>
public static class StickWalk
{
    /// <summary>Controls that neither a way nor a gamepad's button of their own leads to.</summary>
    public static List<string> Missed(PlaySession play)
    {
        var screen = play.World.Screen;
        screen.Arrange();
        var all = new List<Element>();
        foreach (var control in screen.Reachable())
            if (control.CanBeUsed) all.Add(control);
        var seen = new HashSet<Element>();
        var next = new Queue<Element>();
        if (screen.Focused is { IsActive: true } start && all.Contains(start)) Note(start);
        else if (all.Count > 0) Note(all[0]);
        while (next.TryDequeue(out var from))
            foreach (var direction in Enum.GetValues<Direction>())
            {
                screen.FocusOn(null);
                screen.FocusOn(from);
                screen.Steer(direction);
                play.Advance(1 / 60f);
                if (screen.Focused is { } to) Note(to);
            }
        return [.. all.Where(control => !seen.Contains(control) && PadLayout.Menu.ButtonOf(control.Key) == PadButtons.None).Select(static control => $"{control.Object}")];

        void Note(Element control)
        {
            if (seen.Add(control)) next.Enqueue(control);
        }
    }
}
