using RooftopRedline.Engine.Ui;

namespace RooftopRedline.Content;

/// <summary>What wins a run or a race, named on the starting line, where one has time to read: nobody looks for these keys while he drives.</summary>
/// <param name="waits">Whether he stands there.</param>
/// <param name="name">Keeps how often he has read it.</param>
sealed class StartKeys(Func<bool> waits, string name = "StartKeys") : Element("Start keys")
{
    readonly Habit known = new(name);
    readonly HintLine line = new("Keys", new Hints { { Key.Space, "Handbrake, for tight corners" }, { Key.LeftShift, "Nitro, for straights" } }.In(Palette.Pure));
    bool counts;

    protected override void Started() => Add(line.Hidden());

    protected override void Frame()
    {
        if (waits() == counts) return;
        counts = !counts;
        line.IsShown = counts && known.IsNew;
        if (counts) known.Practise();
    }
}
