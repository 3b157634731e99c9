using RooftopRedline.Engine.Ui;

namespace RooftopRedline.Content;

/// <summary>What wins a run, named on the starting line, where one has time to read: nobody looks for these keys while he drives.</summary>
sealed class StartKeys : Element
{
    readonly EventStart start;
    readonly Habit known = new("StartKeys");
    readonly HintLine line = new("Keys", new Hints { { Key.Space, "Handbrake, for tight corners" }, { Key.LeftShift, "Nitro, for straights" } }.In(Palette.Pure));
    bool counts;

    public StartKeys(EventStart start) : base("Start keys")
    {
        this.start = start;
        Add(line.Hidden());
    }

    protected override void Frame()
    {
        if (start.starterWaitParent.IsShown == counts) return;
        counts = !counts;
        line.IsShown = counts && known.IsNew;
        if (counts) known.Practise();
    }
}
