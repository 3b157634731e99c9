using RooftopRedline.Engine.Ui;

namespace RooftopRedline.Content;

/// <summary>
/// Beside the small map, straight on the picture: what there is to do, how far it is, and how much time is left. Before the first job and between
/// two it leads to the Line. Pressed, it opens the list.
/// </summary>
sealed class QuestSign : Column
{
    const float Broad = 480, Haze = 9;

    readonly Text title = new("", TextStyle.SmallHeading) { Haze = Haze }, task = new("") { IsParagraph = true, Haze = Haze };
    readonly Text time = new("", TextStyle.Strong) { Haze = Haze }, progress = new("", TextStyle.Strong) { Haze = Haze };
    readonly Text others = new("", TextStyle.Small) { Haze = Haze };
    readonly Row clock;

    public QuestSign(Action open) : base(2)
    {
        clock = new Row(8) { new Icon("timer", 24) { Rim = 1 }, time };
        Add(new Row(18)
        {
            title, new DistanceText(TextStyle.Strong, static () => QuestGoal.Place) { Haze = Haze, Ink = Palette.Amber }, progress, clock, others,
            new TaughtKey(Key.J),
        }, task);
        this.Padded(8, 4).Clickable(open, Key.J);
        MostWide = Broad;
        Timer = new() { TimerText = time };
    }

    /// <summary>A soft shade without an edge: it may stand before a pale sky or a white house.</summary>
    protected override void Draw(Quads quads)
    {
        quads.Box(Whole, Palette.Black.Fade(0.55f), 24, soft: 20);
        base.Draw(quads);
    }

    /// <summary>Hangs above the display, which is off in menus.</summary>
    public QwestTimerManager Timer { get; }

    protected override void Frame()
    {
        var runner = GameEventManager.Instance;
        bool hasNews = runner.availableQwests.Count > 0;
        Alpha = runner.MarkedQwest != null || hasNews ? 1 : 0;
        if (runner.MarkedQwest is { } quest)
        {
            title.Value = quest.QwestTitle;
            task.Value = quest.currentTask.Says;
        }
        else if (hasNews)
        {
            title.Value = "The Line";
            task.Value = runner.availableQwests.Exists(static quest => quest is { CanBegin: true, IsGivenUp: false }) ? "A letter hangs on the Line in Saffron Square"
                : runner.availableQwests.Exists(static quest => quest.CanBegin) ? "The letter that you gave back still hangs on the Line"
                : "The letter on the Line is for you alone: be yourself again";
        }
        clock.IsShown = Timer.countdown && Timer.currentTimerValue > LastSeconds.Large;
        others.IsShown = runner.ActiveQwests.Count > 1;
        if (others.IsShown) others.Write($"{runner.ActiveQwests.Count} jobs");
        ShowProgress(runner.MarkedQwest?.currentTask);
    }

    void ShowProgress(BaseTask? task)
    {
        var (done, all, left, unit) = task?.Progress ?? default;
        progress.IsShown = all > 0;
        if (left > 0) progress.Write($"{done} of {all}{unit}, {left:0} s left");
        else if (all > 0) progress.Write($"{done} of {all}{unit}");
    }
}
